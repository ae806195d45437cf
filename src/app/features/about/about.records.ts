/**
 * Describes the about page's data as the API answers it and as the store keeps it. An answer may
 * lack its banner or widgets, while the state has both at all times, so whoever stores an answer
 * must fill the gaps.
 */
export const AboutCurrentState = { NO_ACTION: 0, FETCHING_DATA: 1, IDLE: 2 } as const;
/**
 * Shares its name with the constant above and allows just its values: 0, 1 or 2.
 */
export type AboutCurrentState = (typeof AboutCurrentState)[keyof typeof AboutCurrentState];

/** Which members an item has depends on its widget. */
export interface AboutItem {
  id?: string;
  title?: string;
  subtitle?: string;
  image?: string;
  banner?: string;
  /**
   * One text or several, so readers have to tell the two apart.
   */
  body?: string | string[];
  label?: { texts?: { text?: string }[] }[];
  data?: { title?: string; sentences?: string[] }[];
  cta?: { text?: string; action?: string };
  /** Of a question: closed when true. */
  collapse?: boolean;
}

export interface AboutWidgetData {
  title?: string;
  items?: AboutItem[];
}

export interface AboutWidget {
  widgetType: string;
  widgetData?: AboutWidgetData;
}

export interface AboutPageData {
  bannerImage?: string;
  widgets?: AboutWidget[];
}

export interface AboutState {
  currentState: AboutCurrentState;
  bannerImage: string;
  widgets: AboutWidget[];
  error?: unknown;
}
