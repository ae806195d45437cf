import type { Widget } from '../home/widget.records';

export interface SearchExploreState {
  widgets: Widget[];
  loadingWidgets: boolean;
}
