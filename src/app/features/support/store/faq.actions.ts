/*
 * Defines the store actions that carry FAQ nodes, header texts and the last clicked node. NgRx
 * tells actions apart by their type string alone, so each string has to stay unique. One of them
 * leads to another: SelfServeEffects answers setExitPathFaqData with setChatSupportPageHeaderText.
 */
import { createAction, props } from '@ngrx/store';
import type { SupportNode } from '../support.records';

/**
 * Has the fields by which chatHeaderTexts chooses, where pageName is compared with L1, L2 and L3.
 */
export interface FaqPlace {
  pageName: string;
  faqName: string;
  pageType?: string;
}

export const resetSelfServeFaqDataAction = createAction('[SELF-SERVE] Reset self serve faq data');
export const setFaqL1Nodes = createAction(
  '[SELF-SERVE] set faq l1 nodes',
  props<{ data: SupportNode | null }>(),
);
export const setFaqPageL1HeaderText = createAction(
  '[SELF-SERVE] set faq page l1 header text',
  props<{ name: string }>(),
);
/**
 * The payload fits the place argument of chatHeaderTexts, which uses title and subtitle just for
 * the search and articles page types.
 */
export const setChatSupportPageHeaderText = createAction(
  '[SERL-SERVE] set chat support page header text',
  props<FaqPlace & { title?: string; subtitle?: string }>(),
);
/**
 * With showFaqExitState true, the effect takes the chat title from the node's parent_node_name and
 * the subtitle from its name. With false it does nothing.
 */
export const setExitPathFaqData = createAction(
  '[SELF-SERVE] set exit path faq data',
  props<FaqPlace & { faqData: SupportNode; showFaqExitState: boolean }>(),
);
export const setFaqListL2 = createAction(
  '[SELF-SERVE] set faq list l2',
  props<{ faqData: SupportNode[] }>(),
);
export const setFaqSearchPageTitleText = createAction(
  '[SELF-SERVE] set faq search page title text',
  props<{ headerText: string }>(),
);
export const setFaqPageL2HeaderText = createAction(
  '[SELF-SERVE] set faq page l2 header text',
  props<{ headerText: string }>(),
);
export const setFaqById = createAction(
  '[SELF-SERVE] set faq by id',
  props<{ faqData: SupportNode[] }>(),
);
export const setLastNodeIdClicked = createAction(
  '[SELF-SERVE] set last node id clicked',
  props<{ id: number }>(),
);
export const setFaqListL4 = createAction(
  '[SELF-SERVE] set faq list l4',
  props<{ faqData?: SupportNode }>(),
);
export const setFaqListCloseAccount = createAction(
  '[SELF-SERVE] set faq list close account',
  props<{ faqData?: SupportNode }>(),
);
