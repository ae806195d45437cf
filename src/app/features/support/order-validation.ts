import { isEmpty } from '../../core/text/records';
import type { ItemErrors, SelfServeEntry, SelfServeIssueItem } from './support.records';

type Reasons = Record<string, boolean> | undefined;

/** Whether the item offers reasons and none is ticked. */
export const validateParams = (
  chosen: Reasons,
  offered: readonly string[] | undefined,
  isOrderDetails: boolean | undefined,
): boolean => !!isOrderDetails && !!offered?.length && !Object.values(chosen ?? {}).some(Boolean);

/** Whether the quantity stops the complaint. */
export const validateQuantity = (quantity = 0, maxQuantity = 0): boolean =>
  !quantity || quantity > maxQuantity;

/** Whether "Other" is told in words. */
export const validateFeedbackParamsComment = (
  comment: string | undefined,
  chosen: Reasons,
): boolean => !chosen?.['Other'] || !!comment;

/** The items that stop the complaint, and why. Reasons that are missing alone don't. */
export function findFailingItems(
  items: readonly SelfServeIssueItem[],
  issueType: Partial<SelfServeEntry> | null | undefined,
): { failing: SelfServeIssueItem[]; errors: Record<number, ItemErrors> } {
  const errors: Record<number, ItemErrors> = {};
  const failing = items.filter((item) => {
    const { feedbackParamsObject: chosen, feedbackParamsComment: comment } = item;
    const isQuantityIssue = validateQuantity(item.quantity, item.maxQuantity);
    const isCommentFine = validateFeedbackParamsComment(comment, chosen);
    if (!isEmpty(issueType) && isCommentFine && !isQuantityIssue) return false;
    errors[item.order_id ?? 0] = {
      isParams: validateParams(chosen, item.feedbackParams, item.isOrderDetails),
      isQuantityIssue,
      feedbackParamsComment: !isCommentFine,
    };
    return true;
  });
  return { failing, errors };
}
