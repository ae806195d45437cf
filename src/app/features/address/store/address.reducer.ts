/*
 * Keeps the address state: what is being waited for, the lists found and the saved address. The
 * address requests and the society searches share one currentState, so the latest request decides
 * what is waited for. Small helpers build the transitions: one starts a wait, one ends it
 * outright, and one ends it only if the state still names that search. Reverse geocoding and the
 * location status have waiting states of their own and do not touch the shared one.
 */
import { createReducer, on } from '@ngrx/store';
import { AddressCurrentState, ReverseGeocodeState, type AddressState } from '../address.records';
import * as actions from './address.actions';

/**
 * The places of the maps service and the reverse geocode data have no entry here and are undefined
 * until their first answer. A selectedAddress of null means no address was fetched or created yet;
 * after an empty answer it is an empty object.
 */
export const initialAddressState: AddressState = {
  currentState: AddressCurrentState.NO_ACTION,
  saves: { sent: 0, answered: 0, isAccepted: false },
  currentReverseGeocodeState: ReverseGeocodeState.NO_ACTION,
  currentLocationStatusState: ReverseGeocodeState.NO_ACTION,
  error: null,
  selectedAddress: null,
  premise: [],
  popularPremise: [],
  premiseAddress: null,
  showAddressRetroModal: false,
};

/**
 * Names just the idle state of the address requests; ReverseGeocodeState has a NO_ACTION of its
 * own, written out in full below.
 */
const { NO_ACTION } = AddressCurrentState;

/**
 * Starts a wait and clears the last error. It overrides whatever was waited for: a society search
 * after one for popular societies leaves SEARCHING_SOCIETIES. Being curried, it can be given to on
 * directly or called with a state where more has to change.
 */
const asking =
  (currentState: AddressCurrentState) =>
  (state: AddressState): AddressState => ({ ...state, currentState, error: null });

/**
 * Counts the end of a save, accepted or not. From sent 1 and answered 0, a failure gives answered
 * 1 with isAccepted false. It returns just the saves part, to be spread into a change; sent is
 * raised by the request action.
 */
const answered = ({ saves }: AddressState, isAccepted: boolean) => ({
  saves: { ...saves, answered: saves.answered + 1, isAccepted },
});

/**
 * Ends the wait whatever the state names. The change is spread last and so wins over the defaults:
 * a created address brings its own next state in place of NO_ACTION, and a failed save puts its
 * error in place of null.
 */
const done = (state: AddressState, change: Partial<AddressState> = {}): AddressState => ({
  ...state,
  currentState: NO_ACTION,
  error: null,
  ...change,
});

/** Searches run side by side: the end of one is not that of another, or of a save. */
const found = (
  state: AddressState,
  search: AddressCurrentState,
  change: Partial<AddressState> = {},
): AddressState => ({
  ...state,
  ...change,
  currentState: state.currentState === search ? NO_ACTION : state.currentState,
});

/**
 * A search's end goes through found: if popular societies arrive while the state is
 * SEARCHING_SOCIETIES, the list is stored and the wait goes on. A failed search changes no list. A
 * fetched address is merged into the selected one, while a created address replaces it. For failed
 * saves and delivery instructions, the stored error is the whole action, its type included. NgRx
 * expects new objects here, so each change is spread into a copy.
 */
export const addressReducer = createReducer(
  initialAddressState,

  on(actions.fetchAddressRequestAction, asking(AddressCurrentState.FETCHING_ADDRESS)),
  on(actions.createAddressRequestAction, (state) => ({
    ...asking(AddressCurrentState.CREATING_ADDRESS)(state),
    saves: { ...state.saves, sent: state.saves.sent + 1 },
  })),
  on(
    actions.createDeliveryInstructionRequestAction,
    asking(AddressCurrentState.CREATING_DELIVERY_INSTRUCTION),
  ),
  on(actions.searchPremiseRequestAction, asking(AddressCurrentState.SEARCHING_SOCIETIES)),
  on(
    actions.searchPopularPremiseRequestAction,
    asking(AddressCurrentState.SEARCHING_POPULAR_SOCIETIES),
  ),
  on(actions.searchPremiseAddressRequestAction, (state) => ({
    ...asking(AddressCurrentState.SEARCHING_SOCIETY_DETAILS)(state),
    // The towers of another society must not be offered for this one.
    premiseAddress: null,
  })),
  on(
    actions.searchGooglePremiseRequestAction,
    asking(AddressCurrentState.SEARCHING_GOOGLE_SOCIETIES),
  ),

  on(actions.fetchAddressRequestSuccessAction, (state, { payload }) => ({
    ...state,
    currentState: NO_ACTION,
    selectedAddress: { ...state.selectedAddress, ...payload },
  })),
  on(actions.createAddressRequestSuccessAction, (state, { payload }) =>
    done(state, {
      currentState: payload.state,
      selectedAddress: payload.address,
      ...answered(state, true),
    }),
  ),
  on(actions.createDeliveryInstructionRequestSuccessAction, (state, { payload }) =>
    done(state, { currentState: payload.state }),
  ),
  on(actions.searchPremiseRequestSuccessAction, (state, { payload }) =>
    found(state, AddressCurrentState.SEARCHING_SOCIETIES, { premise: payload }),
  ),
  on(actions.searchPremiseRequestFailureAction, (state) =>
    found(state, AddressCurrentState.SEARCHING_SOCIETIES),
  ),
  on(actions.searchPopularPremiseRequestSuccessAction, (state, { payload }) =>
    found(state, AddressCurrentState.SEARCHING_POPULAR_SOCIETIES, { popularPremise: payload }),
  ),
  on(actions.searchPopularPremiseRequestFailureAction, (state) =>
    found(state, AddressCurrentState.SEARCHING_POPULAR_SOCIETIES),
  ),
  on(actions.searchPremiseAddressRequestSuccessAction, (state, { payload }) =>
    found(state, AddressCurrentState.SEARCHING_SOCIETY_DETAILS, { premiseAddress: payload }),
  ),
  on(actions.searchPremiseAddressRequestFailureAction, (state) =>
    found(state, AddressCurrentState.SEARCHING_SOCIETY_DETAILS),
  ),
  on(actions.searchGooglePremiseRequestSuccessAction, (state, { payload }) =>
    found(state, AddressCurrentState.SEARCHING_GOOGLE_SOCIETIES, { googlePremise: payload }),
  ),
  on(actions.searchGooglePremiseRequestFailureAction, (state) =>
    found(state, AddressCurrentState.SEARCHING_GOOGLE_SOCIETIES),
  ),

  on(actions.createAddressRequestFailureAction, (state, error) =>
    done(state, { error, ...answered(state, false) }),
  ),
  on(actions.createDeliveryInstructionRequestFailureAction, (state, error) =>
    done(state, { error }),
  ),
  on(
    actions.fetchAddressRequestFailureAction,
    actions.refreshDataAfterCreateAddressDone,
    (state) => ({ ...state, currentState: NO_ACTION }),
  ),
  on(actions.refreshSkuAfterCreateAddress, (state) => ({
    ...state,
    currentState: AddressCurrentState.REFRESHING_ON_HUB_CHANGE,
  })),

  on(actions.fetchReverseGeocode, (state) => ({
    ...state,
    currentReverseGeocodeState: ReverseGeocodeState.FETCHING_API,
  })),
  on(actions.fetchReverseGeocodeSuccessAction, (state, { payload }) => ({
    ...state,
    currentReverseGeocodeState: ReverseGeocodeState.NO_ACTION,
    reverseGeocodeData: payload,
  })),
  on(actions.fetchReverseGeocodeFailureAction, (state) => ({
    ...state,
    currentReverseGeocodeState: ReverseGeocodeState.NO_ACTION,
  })),
  on(actions.fetchLocationStatus, (state) => ({
    ...state,
    currentLocationStatusState: ReverseGeocodeState.FETCHING_API,
  })),
  on(
    actions.fetchLocationStatusSuccessAction,
    actions.fetchLocationStatusFailureAction,
    (state) => ({ ...state, currentLocationStatusState: ReverseGeocodeState.NO_ACTION }),
  ),

  on(actions.showAddressRetroModal, (state) => ({ ...state, showAddressRetroModal: true })),
  on(actions.hideAddressRetroModal, (state) => ({ ...state, showAddressRetroModal: false })),
);
