/*
 * Checks how the customer's choices become a request body and a message for the agent. One input
 * is the base, and the later tests override only the fields they are about. The cases are a full
 * complaint, one with nearly nothing chosen, and orders that never came, in the current and in the
 * older flow.
 */
import { expect, test } from 'vitest';
import { type ComplaintInput, buildComplaintRequest } from './complaint-request';

/**
 * The keys of orderRelatedIssues are order ids, and the section ids 11, 12 and 13 come back as
 * field names of the body. Order 8 is not selected and must not appear in a result.
 */
const input: ComplaintInput = {
  orderData: { id: 11, ond_template: { id: 90, description: 'Nothing came' } },
  serviceData: { id: 12 },
  notesData: { id: 13, expand_template: [{ id: 14 }] },
  notes: 'Crushed box',
  orderRelatedIssues: {
    42: { selected: true, id: 1, quantity: 1, maxQuantity: 3, sku_name: 'Milk', sku_item_id: 5 },
    7: {
      selected: true,
      id: 2,
      quantity: 2,
      sku_name: 'Bread',
      disabled: true,
      feedbackParamsObject: { Damaged: true, Other: true, Late: false },
      feedbackParamsComment: 'Wet',
    },
    8: { selected: false },
  },
  selectedServiceIssues: [{ name: 'Rude' }, { name: 'Late' }],
  date: '2024-05-03',
  slot: 'REGULAR',
  interaction_id: 'abc',
  uploadedImages: ['a.jpg', 'b.jpg'],
  isRefundApplicable: false,
  selectedIssueType: { id: 77, name: 'Damaged item' },
  parentNodeId: 66,
};

// Order 7 comes before 42 although it is written after it, and Late is missing from
// feedback_params because its value is false.
test('sends the chosen items in order, and tells the agent the same', () => {
  const { requestBody, agentMessage } = buildComplaintRequest(input);
  expect(requestBody).toMatchObject({
    node_id: 77,
    complaint_images: ['a.jpg', 'b.jpg'],
    is_refund_applicable: false,
    11: [
      {
        order_id: 7,
        complaint_id: 77,
        complaint_name: 'Damaged item',
        quantity: 2,
        feedback_params: ['Damaged', 'Other'],
        feedbackParamsComment: 'Wet',
      },
      { order_id: 42, quantity: 1, item_id: 5, feedback_params: [], feedbackParamsComment: '' },
    ],
    12: [{ name: 'Rude' }, { name: 'Late' }],
    13: [{ complaint_id: 14, notes: 'Crushed box' }],
  });
  // Splitting at the line breaks pins the indentation too, and the comma and blank after the last
  // service issue.
  expect(agentMessage.split('\n')).toEqual([
    'Order Date : 2024-05-03,',
    '        Delivery slot type: REGULAR,',
    '                Complaint type : Damaged item, Order ID: 7, Sku name: Bread, Quantity with issues: 2',
    '                Complaint type : Damaged item, Order ID: 42, Sku name: Milk, Quantity with issues: 1',
    '        Service related issues: "Rude", "Late", ',
    '        Additional notes: "Crushed box"',
    '        Uploaded Images: "a.jpg,b.jpg"',
  ]);
});

test('leaves out what was not chosen', () => {
  const { requestBody, agentMessage } = buildComplaintRequest({
    ...input,
    orderRelatedIssues: {},
    selectedServiceIssues: [],
    notes: '',
    uploadedImages: [],
    isRefundApplicable: null,
    selectedIssueType: {},
  });
  // An empty issue type makes the node id fall back to parentNodeId, 66. toEqual fails on further
  // defined fields, so this also proves that the sections and the refund flag are absent.
  expect(requestBody).toEqual({
    order_date: '2024-05-03',
    time_slot: 'REGULAR',
    node_id: 66,
    interaction_id: 'abc',
    complaint_images: [],
  });
  expect(agentMessage.split('\n')).toHaveLength(2);
});

test('an order that never came counts whole', () => {
  // Order 42 rises from 1 to its maximum of 3. Order 7 has neither a maximum nor a delivered
  // quantity and keeps its 2.
  const current = buildComplaintRequest({ ...input, isOndSelected: true });
  expect(current.requestBody[11]).toMatchObject([
    { quantity: 2 },
    { quantity: 3, complaint_id: 77 },
  ]);

  // The older flow drops order 7 because it is disabled, and takes the complaint's id and name
  // from ond_template.
  const older = buildComplaintRequest({ ...input, isOndSelected: true, isSelfServeV3: false });
  expect(older.requestBody.node_id).toBe(1);
  expect(older.requestBody[11]).toMatchObject([
    { order_id: 42, complaint_id: 90, complaint_name: 'Nothing came', quantity: 3 },
  ]);
});
