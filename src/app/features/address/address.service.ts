import { Injectable, inject, signal } from '@angular/core';
import { SettingsService } from '../../core/config/settings.service';
import { SETTINGS_KEYS } from '../../core/config/settings-keys';
import type { CustomerAddress, LatLng } from '../../core/session/customer.records';
import { DbService, SECOND_DB } from '../../core/storage/db.service';
import { STORAGE_KEYS } from '../../core/storage/storage-keys';
import { readPath } from '../../core/text/records';
import type { Address, AddressFormData, PremiseDetails, WorkingAddress } from './address.records';
import { AddressType, type AddressOrigin } from './constants/address';
import { INITIAL_WORKING_ADDRESS } from './constants/address-templates';

type FormDataKey = 'individualHouseFormData' | 'apartmentFormData';

/**
 * What the address flow carries from page to page: the address being entered, where the flow began
 * and whether it makes a first address. Reading it in a template or an effect follows its changes.
 * What is worked out from it stands in files of its own: `address-form.service`,
 * `address-request`, `address-texts`, `geocode-answers`, `address-redirect.service`.
 */
@Injectable({ providedIn: 'root' })
export class AddressService {
  private readonly settingsService = inject(SettingsService);
  private readonly dbService = inject(DbService);
  private readonly flowStorage = inject(SECOND_DB);

  private readonly addressData = signal(structuredClone(INITIAL_WORKING_ADDRESS));
  private readonly saAddressContext = signal<'create' | 'update'>('create');
  private readonly searchLocation = signal<LatLng | undefined>(undefined);
  private readonly collectDoorImagePostCheckout = signal<boolean | null>(null);

  /** The customer typed a society that no list holds. */
  readonly isNewSociety = signal(false);
  readonly showLandmarkField = signal(false);
  readonly showInstructionsTextField = signal(false);

  setAddressData(value: WorkingAddress): void;
  setAddressData<Key extends keyof WorkingAddress>(value: WorkingAddress[Key], key: Key): void;
  setAddressData(value: unknown, key?: keyof WorkingAddress): void {
    this.addressData.update((data) =>
      key ? { ...data, [key]: value } : (value as WorkingAddress),
    );
  }

  getAddressData(): WorkingAddress;
  /** Nothing for a key that was removed. */
  getAddressData<Key extends keyof WorkingAddress>(key: Key): WorkingAddress[Key] | undefined;
  getAddressData(path: string): unknown;
  getAddressData(path?: string): unknown {
    const data = this.addressData();
    return path ? readPath(data, path, 'Empty name in path') : data;
  }

  resetAddressData(key?: keyof WorkingAddress): void {
    const fresh = structuredClone(INITIAL_WORKING_ADDRESS);
    this.addressData.update((data) => (key ? { ...data, [key]: fresh[key] } : fresh));
  }

  removeAddressDataKey(key: keyof WorkingAddress): void {
    this.addressData.update(({ [key]: _removed, ...rest }) => rest as WorkingAddress);
  }

  /** Starts from an address as the server knows it; `setInitialFormData` follows for the forms. */
  setInitialAddressData(savedAddress: Address): void {
    const { placeId, location, searchTerm, searchResults, reverseGeocode } =
      structuredClone(INITIAL_WORKING_ADDRESS);
    this.addressData.update((data) => ({
      ...data,
      placeId,
      location,
      searchTerm,
      savedAddress,
      searchResults,
      reverseGeocode,
      formattedAddress: null,
      societySearchTerm: '',
      societySearchResults: [],
    }));
  }

  /** A kind of address that was chosen since the start wins over the saved one's. */
  setInitialFormData(address?: Address | null): void {
    const type = this.getAddressData('formAddressType') || address?.type;
    for (const key of [
      'individualHouseFormData',
      'apartmentFormData',
      'deliveryInstructionsForm',
    ] as const) {
      this.resetAddressData(key);
    }
    this.setAddressData(type, 'formAddressType');
    const isSociety = type !== AddressType.SKIP && type !== AddressType.INDIVIDUAL_HOUSE;
    this.setAddressData(isSociety ? type : AddressType.KNOWN_SOCIETY, 'apartmentType');
    const latLong = address?.location?.latLong;
    if (latLong) this.setAddressData({ lat: latLong.latitude, lng: latLong.longitude }, 'location');
    this.setAddressData(
      address ? (structuredClone(address) as AddressFormData) : null,
      this.getFormDataTypeKey(type),
    );
  }

  getFormDataTypeKey(type?: string | null): FormDataKey {
    return type === AddressType.INDIVIDUAL_HOUSE ? 'individualHouseFormData' : 'apartmentFormData';
  }

  getFormData(type?: string | null): AddressFormData | null | undefined {
    const data = this.getAddressData(this.getFormDataTypeKey(type));
    return type === AddressType.SKIP
      ? data || this.getAddressData('individualHouseFormData')
      : data;
  }

  /** A listed society without towers is filled in like one that isn't listed. */
  setUnknownSocietyTypeOnEmptyBuildingPremiseData(premise?: Partial<PremiseDetails> | null): void {
    if (premise?.buildings?.length) return;
    this.setAddressData(AddressType.UNKNOWN_SOCIETY, 'formAddressType');
    this.setAddressData(AddressType.UNKNOWN_SOCIETY, 'apartmentType');
  }

  // How the flow runs

  updateAddressContext(): void {
    this.saAddressContext.set('update');
  }

  getAddressContext(): 'create' | 'update' {
    return this.saAddressContext();
  }

  setRedirectFlag(origin?: AddressOrigin): void {
    this.flowStorage.setLocalData(STORAGE_KEYS.ADDRESS_REDIRECTION, origin);
  }

  getRedirectFlag(): AddressOrigin | undefined {
    return this.flowStorage.getLocalData(STORAGE_KEYS.ADDRESS_REDIRECTION);
  }

  setIsNewSociety(isNew: boolean): void {
    this.isNewSociety.set(isNew);
  }

  setShowLandmarkField(shown: boolean): void {
    this.showLandmarkField.set(shown);
  }

  setShowInstructionsTextField(shown: boolean): void {
    this.showInstructionsTextField.set(shown);
  }

  /** The places search prefers what lies near it. */
  setLocationForSearch(location?: LatLng): void {
    this.searchLocation.set(location);
  }

  getLocationForSearch(): LatLng | undefined {
    return this.searchLocation();
  }

  /** Whether orders ask for a photo of the door; outlives a restart. */
  setDoorImageCollectionInDB(collects: boolean): void {
    void this.dbService.setData(STORAGE_KEYS.SHOULD_COLLECT_DOOR_IMAGE, collects);
    this.collectDoorImagePostCheckout.set(collects);
  }

  async getDoorImageCollectionFromDB(): Promise<boolean | null> {
    return (
      this.collectDoorImagePostCheckout() ??
      this.dbService.getData<boolean>(STORAGE_KEYS.SHOULD_COLLECT_DOOR_IMAGE)
    );
  }

  getAddressRevampM1ExperimentIsEnabled(): boolean {
    return this.settingsService.isExperimentOn(SETTINGS_KEYS.ADDRESS_REVAMP_M1);
  }

  getAddressRevampM2ExperimentIsEnabled(): boolean {
    return this.settingsService.isExperimentOn(SETTINGS_KEYS.ADDRESS_REVAMP_M2);
  }

  shouldCollectAddressLatlong(address?: CustomerAddress): boolean {
    return address?.enableInitialLatLngCollection ?? false;
  }
}
