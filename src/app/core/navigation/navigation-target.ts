export { UrlNavigationType } from '../constants/navigation-kinds';

/** Where the server wants a tap to lead. */
export interface NavigationTarget {
  type?: string;
  label?: string;
  data?: {
    targetId?: number | string | null;
    subTargetId?: number | string;
    queryParams?: Record<string, string>;
    replaceUrl?: boolean;
  };
}
