import type { LatLng } from '../../core/session/customer.records';
import type { AddressType } from './constants/address';

/** As the server sends it (`signed_url`) or as a page holds it (`url`). */
export interface InstructionMedia {
  signed_url?: string;
  url?: string;
  reference_path: string;
}

export interface AddressInstruction {
  textInstruction: string | null;
  voiceInstruction: InstructionMedia | null;
  preferredDeliveryPlace: string | null;
  doorImage1: InstructionMedia | null;
  doorImage2: InstructionMedia | null;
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
  city?: { id: number; name: string };
  hub?: { id: number };
  instructions?: string;
  instruction?: AddressInstruction;
  landmark?: { name: string; placeId: string; deviation: number; placeCoordinates: LatLng };
  places?: { placeId: string; deviation: number; placeCoordinates: LatLng; types: string[] };
  gps?: {
    lat: number | string | null;
    lng: number | string | null;
    accuracy: number | string | null;
    staleness: number | null;
    isGPSOn: boolean | null;
  };
  from?: string;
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

export interface AddressState {
  currentState: AddressCurrentState;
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
