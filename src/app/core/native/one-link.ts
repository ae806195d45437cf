import { environment } from '../../../environments/environment';
import { APP_LOGO_URL } from '../constants/media-assets';

/** What is shared. Further members go into the link as they are. */
export interface ShareOptions {
  /** The page to link to: a path of the app, with its query. */
  url?: string;
  message?: string;
  subject?: string;
  chooserTitle?: string;
  /** The first one is the picture of the link's preview. */
  files?: readonly string[];
  [member: string]: unknown;
}

const TITLE_LENGTH = 39;
const DESCRIPTION_LENGTH = 299;

/** Asks for a short link that opens a page of the app, with a preview of its own. */
export function oneLinkRequest(options: ShareOptions, title = '', customerId?: number) {
  const { url, subject = '', files } = options;
  return {
    brand_domain: environment.appsFlyer.oneLinkDomains[0] ?? '',
    data: {
      af_dp: 'vexaapp://home',
      is_retargeting: true,
      pid: 'media_source_social_share',
      utm_source: customerId,
      utm_medium: 'social_platforms',
      utm_campaign: 'user_driven_social_self_share',
      utm_term: url,
      utm_content: url,
      af_og_title: title.slice(0, TITLE_LENGTH),
      af_og_description: subject.slice(0, DESCRIPTION_LENGTH),
      af_og_image: files?.[0] || APP_LOGO_URL,
      ...options,
    },
  };
}

/** Leads to the same page on the website, when no short link can be made. */
export function plainLink(url = ''): string {
  const website = environment.links.website.replace(/\/$/, '');
  return `${website}/app/${getBaseURL(url).replace(/^\//, '')}`;
}

export function getBaseURL(url: string): string {
  return url.split('?')[0] ?? '';
}

/** Only what would end the text early or read as something else is encoded. */
export function whatsappUrl(text: string): string {
  return `whatsapp://send?text=${text.replace(/[%&#+\r\n]/g, encodeURIComponent)}`;
}
