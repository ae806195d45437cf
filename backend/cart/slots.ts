/** Times of the next morning's round. */
export const slots = [
  { slotId: 1, title: '5 AM – 7 AM', subtitle: 'On your doorstep when you wake up' },
  { slotId: 2, title: '7 AM – 9 AM', subtitle: 'In time for a late breakfast' },
];

/**
 * Derived from the list, so a field added to the slots is part of the type at once.
 */
export type Slot = (typeof slots)[number];

/** Customers who may choose have none until they did. */
export function slotOf(id: unknown, canChoose: boolean): Slot | undefined {
  // The text "2" finds the second slot. A missing id becomes NaN and null becomes 0, which match
  // none. Customers without a choice get the first slot, whatever id they send.
  return canChoose ? slots.find(({ slotId }) => slotId === Number(id)) : slots[0];
}

/**
 * The promise takes the end of the slot's title: "5 AM – 7 AM" becomes "Delivery by 7 AM". Each
 * title therefore needs the long dash followed by a space.
 */
export function slotConfig(slot: Slot | undefined, canChoose: boolean) {
  return {
    selectionType: canChoose ? 'multi_slot' : 'slot_preselected',
    heading: 'When shall we come?',
    ...(slot && {
      selectedSlot: {
        title: `Delivery by ${slot.title.split('– ')[1]}`,
        subtitle: slot.subtitle,
        bottomsheetInfo: {
          title: 'Know more about our delivery',
          notes: [
            'We leave your order at the door.',
            'Nobody rings and nobody calls: sleep on.',
            'You can change your order until 11 PM.',
          ],
        },
      },
    }),
    slotSelectionOptions: slots.map((one) => ({
      ...one,
      heading: 'Tomorrow',
      isDisabled: false,
      defaultSelected: one.slotId === 1,
    })),
  };
}
