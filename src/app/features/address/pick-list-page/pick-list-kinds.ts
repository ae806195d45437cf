/*
 * Ties each form field to the list that fills it, and to the modal, input type and object name
 * used there.
 */
import { MODAL_NAMES } from '../../../core/constants/modals';
import { ADDRESS_INPUT_TYPES } from '../constants/address-flow';

/** By the form field that the list fills. */
export const PICK_LIST_KINDS = {
  buildingName: {
    kind: 'tower',
    modalName: MODAL_NAMES.UPDATE_BLOCK,
    inputType: ADDRESS_INPUT_TYPES.TEXT,
    objectName: 'add_my_tower_block',
  },
  doorNumber: {
    kind: 'flat',
    modalName: MODAL_NAMES.UPDATE_FLAT_NO,
    inputType: ADDRESS_INPUT_TYPES.TEXT,
    objectName: 'add_my_flat',
  },
  floorNumber: {
    kind: 'floor',
    modalName: MODAL_NAMES.UPDATE_FLOOR_NO,
    inputType: ADDRESS_INPUT_TYPES.NUMBER,
    objectName: 'add_my_floor',
  },
} as const;

/**
 * Taken from the keys above, so a new entry widens the type by itself.
 */
export type PickListField = keyof typeof PICK_LIST_KINDS;
