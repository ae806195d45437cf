/*
 * Lets the customer pick a tower, flat or floor, or enter one that isn't listed, and writes it
 * into the address form. The query parameter settles the kind once, when the page is created, and
 * texts, options and the form to fill follow from it. Towers and flats come from the society in
 * the store, floors from the texts. A choice or an own entry is written first, and then the page
 * leaves; the exit guard lets this happen once.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { queryParam } from '../../../core/navigation/route-params';
import { SETTINGS_DEFAULTS } from '../../../core/config/settings-defaults';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { RouterService } from '../../../core/navigation/router.service';
import { AddressFlowParams } from '../address-flow-params';
import { AddressPageAdapter } from '../address-page.adapter';
import {
  type AddressSearchItem,
  formatBuildingsSearchResult,
  formatFlatsSearchResult,
  getBuildingsFromPremiseDetails,
  getFlatsFromPremiseDetails,
} from '../address-search-items';
import { AddressCurrentState, type AddressFormData } from '../address.records';
import { AddressService } from '../address.service';
import { AddressType } from '../constants/address';
import { leaveOnce } from '../search/leave-once';
import { injectSearchTexts } from '../search/search-texts';
import { PICK_LIST_KINDS, type PickListField } from './pick-list-kinds';
import { PickListLayout } from './pick-list-layout';

/** Towers, flats or floors, by the form field that is being filled. */
@Component({
  selector: 'pick-list-page',
  imports: [PickListLayout],
  template: `
    <pick-list-layout
      [searchTerm]="term()"
      [placeholder]="texts.addressSearchPlaceholder[kind]"
      [isLoading]="isLoading()"
      [options]="options()"
      [canAdd]="canAdd"
      [addTexts]="addTexts"
      [entryTexts]="entryTexts"
      [inputType]="inputType"
      [maxLength]="texts.searchInputMaxLength"
      [objectName]="objectName"
      [modalName]="modalName"
      [isNaming]="isNaming()"
      [flow]="flow()"
      (changeTerm)="term.set($event.trimStart())"
      (choose)="choose($event)"
      (add)="add()"
      (confirmName)="takeOwn($event)"
      (closeNaming)="closeNaming()"
    />
  `,
})
export class PickListPage {
  private readonly adapter = inject(AddressPageAdapter);
  private readonly addressService = inject(AddressService);
  private readonly routerService = inject(RouterService);
  private readonly settingsService = inject(SettingsService);
  private readonly exit = leaveOnce();

  /**
   * The fields below are built from this one, and initializers run from top to bottom, so it has
   * to stay above them.
   */
  private readonly field = fieldOf(queryParam('type'));
  protected readonly kind = PICK_LIST_KINDS[this.field].kind;
  protected readonly modalName = PICK_LIST_KINDS[this.field].modalName;
  protected readonly inputType = PICK_LIST_KINDS[this.field].inputType;
  protected readonly objectName = PICK_LIST_KINDS[this.field].objectName;

  protected readonly texts = injectSearchTexts();
  /**
   * Where both have the same key, the second spread wins; without customInfoTitle the first one
   * stands alone.
   */
  protected readonly addTexts = {
    ...this.texts.customInfo[this.kind],
    ...this.texts.customInfoTitle?.[this.kind],
  };
  /**
   * A kind that is in the settings replaces the default texts of that kind as a whole; they are
   * not merged key by key.
   */
  protected readonly entryTexts = {
    ...SETTINGS_DEFAULTS.cantFindModalTexts,
    ...this.settingsService.getSettingsValue(SETTINGS_KEYS.CANT_FIND_MODAL_TEXTS),
  }[this.kind];
  /**
   * Towers and flats can be added in any case, floors only if the setting allows it.
   */
  protected readonly canAdd =
    this.kind !== 'floor' ||
    this.settingsService.getSettingsValue(SETTINGS_KEYS.ADD_FLAT_NUMBER_ENABLED);

  private readonly premise = toSignal(this.adapter.premiseAddress$);
  private readonly state = toSignal(this.adapter.addressState$);
  private readonly hasAddress = toSignal(this.adapter.hasAddress$);
  protected readonly flow = computed(() => new AddressFlowParams(!!this.hasAddress()));

  protected readonly term = signal('');
  protected readonly isNaming = signal(false);
  /**
   * The floors are in the texts already, so their list has nothing to wait for.
   */
  protected readonly isLoading = computed(
    () => this.kind !== 'floor' && this.state() === AddressCurrentState.SEARCHING_SOCIETY_DETAILS,
  );
  /**
   * Matches the term anywhere in the title, whatever the case: "b" finds "Tower B". An empty term
   * keeps the full list. It can use allOptions, declared below, because a computed runs only when
   * it is read.
   */
  protected readonly options = computed(() => {
    const term = this.term().toLowerCase();
    return this.allOptions().filter(({ title }) => title.toLowerCase().includes(term));
  });
  private readonly allOptions = computed<AddressSearchItem[]>(() => {
    if (this.kind === 'floor') return this.texts.floorNo;
    const premise = this.premise();
    if (this.kind === 'tower') {
      return formatBuildingsSearchResult(getBuildingsFromPremiseDetails(premise));
    }
    // Of the tower that the form shows.
    const { buildingId: id, buildingName: name } =
      this.addressService.getAddressData('apartmentFormData') ?? {};
    // Without an id or a name no tower is known, so the list is empty instead of mixing the flats
    // of several towers. A name alone is enough: "A" without an id still finds its flats.
    return formatFlatsSearchResult(
      id || name ? getFlatsFromPremiseDetails(premise, { id, name }) : [],
    );
  });

  constructor() {
    // They come with the society, unless the connection was lost on the way.
    const { premiseId = 0 } = this.addressService.getAddressData('apartmentFormData') ?? {};
    // Asks only if the society is neither here nor on its way. A form without a premiseId counts
    // as 0, and there is nothing to ask for then.
    if (this.kind === 'floor' || this.premise() || this.isLoading() || premiseId <= 0) return;
    this.adapter.searchPremiseAddress(premiseId);
  }

  protected choose({ id, title }: AddressSearchItem): void {
    // A second tap while the page is leaving must not change the form again.
    if (this.exit.hasLeft()) return;
    if (this.kind === 'floor') this.fillFloor(String(id));
    if (this.kind === 'tower') {
      // The flat belonged to the tower before, so its number is emptied along with the new choice.
      this.fillApartment(AddressType.KNOWN_SOCIETY, {
        buildingId: Number(id),
        doorNumber: '',
        buildingName: title,
      });
    }
    if (this.kind === 'flat') {
      this.fillApartment(AddressType.KNOWN_SOCIETY, { doorId: Number(id), doorNumber: title });
    }
    this.exit.leave();
  }

  protected add(): void {
    // A typed term is taken as the entry at once; only with an empty search field does the modal
    // ask for one.
    if (this.term()) this.takeOwn(this.term());
    else this.isNaming.set(true);
  }

  protected takeOwn(name: string): void {
    if (this.exit.hasLeft()) return;
    if (this.kind === 'floor') this.fillFloor(name);
    else {
      // An entry that isn't in the list makes the society an unknown one. A tower empties the flat
      // number here too, while a flat leaves the tower as it is.
      this.fillApartment(
        AddressType.UNKNOWN_SOCIETY,
        this.kind === 'tower' ? { doorNumber: '', buildingName: name } : { doorNumber: name },
      );
    }
    // With the sheet open this closes the sheet, which then leads back.
    this.exit.leave();
  }

  /** Without an entry there is nothing more to do here either. */
  protected closeNaming(): void {
    this.isNaming.set(false);
    void this.routerService.goBack();
  }

  private fillFloor(floorNumber: string): void {
    // The floor belongs to the form of an individual house, not to that of an apartment. The
    // spread keeps what else was filled in there.
    const data = this.addressService.getAddressData('individualHouseFormData');
    this.addressService.setAddressData({ ...data, floorNumber }, 'individualHouseFormData');
  }

  private fillApartment(type: AddressType, change: AddressFormData): void {
    const data = this.addressService.getAddressData('apartmentFormData');
    // The change comes last, so it wins over the old values, and fields that it doesn't name stay.
    this.addressService.setAddressData({ ...data, ...change }, 'apartmentFormData');
    // Both keys get the same type, so that the form shown and the apartment's own type agree.
    this.addressService.setAddressData(type, 'formAddressType');
    this.addressService.setAddressData(type, 'apartmentType');
  }
}

function fieldOf(type: unknown): PickListField {
  // Checks own keys only, so "toString" is not taken for a field. A missing or unknown type falls
  // back to the floors.
  return Object.hasOwn(PICK_LIST_KINDS, String(type)) ? (type as PickListField) : 'floorNumber';
}
