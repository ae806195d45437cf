/*
 * Chooses the chat title and subtitle from the page the customer came from. L1 and L2 also return
 * their own name as a header text, which the next level reads from the state as its title, so the
 * levels build on each other in order. Unknown page names yield no fields.
 */
import { SUPPORT_TEXTS } from '../constants/support';
import type { SelfServeState } from '../support.records';

interface Place {
  pageName: string;
  faqName: string;
  pageType?: string;
  title?: string;
  subtitle?: string;
}

/** What stands over the chat when the questions end in one: the way that led there. */
export function chatHeaderTexts(state: SelfServeState, place: Place): Partial<SelfServeState> {
  const { faqName, pageType, title = '', subtitle = '' } = place;
  const { SEARCH, ARTICLES } = SUPPORT_TEXTS.TYPE;
  // Tested before the level, so these page types use the given title whatever pageName says and
  // leave the stored level headers alone.
  if (pageType === SEARCH || pageType === ARTICLES) {
    return { chatSupportPageTitleText: title, chatSupportPageSubtitleText: subtitle };
  }
  switch (place.pageName) {
    case 'L1':
      return { chatSupportPageTitleText: faqName, faqL1HeaderText: faqName };
    case 'L2':
      // An empty search title falls through to the L1 header, because || skips empty strings as
      // well as undefined.
      return {
        chatSupportPageTitleText: state.faqSearchTitleText || state.faqL1HeaderText,
        chatSupportPageSubtitleText: faqName,
        faqL2HeaderText: faqName,
      };
    case 'L3':
      return {
        chatSupportPageTitleText: state.faqSearchSubtitleText || state.faqL2HeaderText,
        chatSupportPageSubtitleText: faqName,
      };
    default:
      return {};
  }
}
