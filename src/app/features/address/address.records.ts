import type { LocationFix } from '../../core/native/location.records';
import type { LatLng } from '../../core/session/customer.records';
import type { AddressType } from './constants/address';

/** As the server sends it (`signed_url`) or as a page holds it (`url`). */
export interface InstructionMedia {
  signed_url?: string;
  url?: string;
  reference_path: string;
}

/** `Media` is a record while a page holds it, and the reference path alone in a request. */
export interface AddressInstruction<Media = InstructionMedia> {
  textInstruction: string | null;
  voiceInstruction: Media | null;
  preferredDeliveryPlace: string | null;
  doorImage1: Media | null;
  doorImage2: Media | null;
}

export interface AddressCity {
  id: number;
  name: string;
}

export interface AddressLandmark {
  name: string;
  placeId: string;
  deviation: number;
  placeCoordinates: LatLng;
}

/** The map place that stands for an unlisted society; a deviation of -1 is unknown. */
export interface AddressPlaces {
  placeId: string;
  deviation: number;
  placeCoordinates: LatLng;
  types: string[];
}

/** As the map page stores it: fixed decimals, as texts. */
export interface GpsReading {
  lat: number | string | null;
  lng: number | string | null;
  accuracy: number | string | null;
  staleness: number | null;
  isGPSOn: boolean | null;
}

export interface GeocodeResult {
  formatted_address: string;
  address_components: { long_name: string; short_name: string; types: string[] }[];
  geometry: { location: LatLng; location_type?: string; viewport?: unknown };
  place_id: string;
  types: string[];
}

export interface Address extends Partial<AddressInstruction> {
  id?: number;
  customerId?: number;
  /** Empty or absent: the customer has no address yet. */
  type?: AddressType | '';
  floorNumber?: string;
  societyName?: string;
  buildingName?: string;
  doorNumber?: string;
  streetAddress?: string;
  location?: {
    latLong?: { latitude: number; longitude: number };
    accuracy?: number | null;
    staleness?: number | null;
    isGPSOn?: boolean | null;
    reverseGeocode?: GeocodeResult[] | null;
  };
  premiseId?: number;
  societyId?: number;
  buildingId?: number;
  doorId?: number;
  city?: AddressCity;
  hub?: { id: number };
  instructions?: string;
  instruction?: AddressInstruction;
  landmark?: AddressLandmark;
  places?: AddressPlaces;
  gps?: GpsReading;
  from?: string;
}

/** What the forms fill; a `premiseId` of -1 marks a society that the customer named. */
export type AddressFormData = Omit<Address, 'landmark'> & {
  /** Without a `placeId` the customer typed it. */
  landmark?: (Partial<AddressLandmark> & { name: string }) | '';
};

export interface FormattedAddress {
  addressText?: string;
  firstAddressComponent?: string;
  city?: AddressCity;
  state?: string;
}

/** Where the delivery goes; the rest is there when it came from a fix. */
export type DeliveryLocation = LatLng & Partial<LocationFix>;

/** Everything that the address flow carries from page to page. */
export interface WorkingAddress {
  /** Picked in the places search; the map page takes it once and empties it. */
  placeId: string;
  searchTerm: string;
  location: DeliveryLocation | null;
  societyId: number | null;
  apartmentType: AddressType | '' | undefined;
  searchResults: unknown[];
  savedAddress: Address | null;
  formAddressType: AddressType | '' | null | undefined;
  formattedAddress: FormattedAddress | null;
  societySearchTerm: string;
  apartmentFormData: AddressFormData | null;
  societySearchResults: unknown[];
  individualHouseFormData: AddressFormData | null;
  reverseGeocode: GeocodeResult[] | null;
  landmarkSearchTerm: string;
  gps: GpsReading;
  deliveryInstructionsForm: { instruction: AddressInstruction | null };
}

export interface GpsLocationData {
  latitude: number | string;
  longitude: number | string;
  accuracy: number | string;
  staleness: number | null;
  isGPSOn: boolean | null;
}

/** The body of a save; each type of address has its own members. */
export interface AddressRequestBody {
  type: AddressType;
  gps?: GpsLocationData;
  [member: string]: unknown;
}

export interface LocationStatusResponse {
  city?: AddressCity;
  /** Not empty: the place isn't served. */
  unServiceableMessage?: string;
}

export interface ReverseGeocodeResponse {
  results: GeocodeResult[];
  locationDetails?: { googleAddress?: string };
}

export interface GeoCodeInput {
  /** Latitude and longitude joined by a comma. */
  latlng?: string;
  place_id?: string;
  address?: string;
}

export interface PremiseSearchResult {
  id: number;
  name: string;
  streetAddress: string;
  /** Metres from the point of the search. */
  distance: number;
}

export interface PremiseDetails {
  buildings: { id: number; name: string; doors: { id: number; name: string }[] }[];
}

export interface ApartmentSuggestion {
  description: string;
  place_id: string;
  structured_formatting: {
    main_text: string;
    secondary_text: string;
    main_text_matched_substrings?: { offset: number; length: number }[];
  };
  distance_meters: number;
  types: string[];
}

export const AddressCurrentState = {
  NO_ACTION: '0',
  FETCHING_ADDRESS: '1',
  CREATING_ADDRESS: '2',
  SEARCHING_SOCIETIES: '3',
  SEARCHING_SOCIETY_DETAILS: '4',
  REFRESHING_ON_HUB_CHANGE: '5',
  SEARCHING_POPULAR_SOCIETIES: '6',
  SEARCHING_GOOGLE_SOCIETIES: '7',
  CREATING_DELIVERY_INSTRUCTION: '8',
} as const;
export type AddressCurrentState = (typeof AddressCurrentState)[keyof typeof AddressCurrentState];

export const ReverseGeocodeState = { NO_ACTION: '0', FETCHING_API: '1' } as const;
export type ReverseGeocodeState = (typeof ReverseGeocodeState)[keyof typeof ReverseGeocodeState];

/** Saves are answered in the order in which they were sent. */
export interface AddressSaves {
  sent: number;
  answered: number;
  /** How the last answered one went. */
  isAccepted: boolean;
}

export interface AddressState {
  currentState: AddressCurrentState;
  saves: AddressSaves;
  currentReverseGeocodeState: ReverseGeocodeState;
  currentLocationStatusState: ReverseGeocodeState;
  error: unknown;
  selectedAddress: Address | null;
  premise: PremiseSearchResult[];
  popularPremise: PremiseSearchResult[];
  premiseAddress: PremiseDetails | null;
  googlePremise?: ApartmentSuggestion[];
  reverseGeocodeData?: ReverseGeocodeResponse;
  showAddressRetroModal: boolean;
}
