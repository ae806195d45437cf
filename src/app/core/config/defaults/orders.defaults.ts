/**
 * Default order settings: slot names by delivery type, switches that start off, and one label.
 */
export const ORDERS_DEFAULTS = {
  timelineSlotMap: { REGULAR_DELIVERY: 'morning_slot', ALTERNATE_DELIVERY: 'day_slot' },
  deliveryProofGetHelpOnHome: false,
  showInstantRefundInfo: false,
  customRedirectionForInstantRefund: false,
  deliveryInfoV2ViewDetailsCta: false,
  deliveriesCancelled: 'Deliveries Cancelled',
};
