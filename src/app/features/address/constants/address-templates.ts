import type { WorkingAddress } from '../address.records';

/** What the address being entered starts from; copied before it is filled. */
export const INITIAL_WORKING_ADDRESS: Readonly<WorkingAddress> = {
  placeId: '',
  searchTerm: '',
  location: null,
  societyId: null,
  apartmentType: '',
  searchResults: [],
  savedAddress: null,
  formAddressType: null,
  formattedAddress: null,
  societySearchTerm: '',
  apartmentFormData: null,
  societySearchResults: [],
  individualHouseFormData: null,
  reverseGeocode: null,
  landmarkSearchTerm: '',
  gps: { lat: '', lng: '', staleness: null, accuracy: '', isGPSOn: false },
  deliveryInstructionsForm: { instruction: null },
};

/** Where the address builder starts. Reaches no request: their fields stand in `address-request`. */
export const ADDRESS_TEMPLATE = {
  id: 0,
  type: '',
  floorNumber: '',
  societyName: '',
  buildingName: '',
  doorNumber: '',
  streetAddress: '',
  premiseId: 0,
  city: { id: 0, name: '' },
  instructions: '',
  instruction: {
    textInstruction: null,
    voiceInstruction: null,
    preferredDeliveryPlace: null,
    doorImage1: null,
    doorImage2: null,
  },
  societyId: 0,
  buildingId: 0,
  doorId: 0,
  from: '',
  places: { placeId: '', deviation: -1, placeCoordinates: { lat: 0, lng: 0 }, types: [] },
  gps: { lat: null, lng: null, accuracy: null, staleness: null, isGPSOn: null },
  landmark: { name: '', placeId: '', deviation: 0, placeCoordinates: { lat: 0, lng: 0 } },
} as const;
