export const AboutCurrentState = { NO_ACTION: 0, FETCHING_DATA: 1, IDLE: 2 } as const;
export type AboutCurrentState = (typeof AboutCurrentState)[keyof typeof AboutCurrentState];

export interface AboutWidget {
  widgetType: string;
  widgetData: { title?: string; items?: Record<string, unknown>[] };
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
