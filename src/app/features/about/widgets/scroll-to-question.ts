export const SCROLL_CONTENT_ID = 'aboutScrollContent';

/** Of a question's header; that much is left above it. */
const TITLE_HEIGHT = 60;

/** The questions are drawn anew when one is opened, so this has to wait for them. */
export function scrollToQuestion(document: Document, id: string): void {
  const content = document.getElementById(SCROLL_CONTENT_ID);
  const line = document.getElementById(id);
  if (!content || !line) return;
  const offset = line.getBoundingClientRect().top - content.getBoundingClientRect().top;
  content.scrollTop += offset - TITLE_HEIGHT;
}
