/*
 * Puts the application's root state together: its shape, the reducer behind each slice, the
 * meta-reducer around them and the classes that hold the effects. A dispatched action first passes
 * `logActionTypes`, then the combined reducers, each of which gets its own slice and returns the
 * next one. A slice needs both a field in `AppState` and a reducer under the same key, while
 * effects are listed apart and aren't tied to a key.
 */
import type { Type } from '@angular/core';
import { routerReducer, type RouterReducerState } from '@ngrx/router-store';
import type { ActionReducer, ActionReducerMap, MetaReducer } from '@ngrx/store';
import type { AboutState } from '../features/about/about.records';
import { aboutReducer } from '../features/about/store/about.reducer';
import type { AccountState } from '../features/account/account.records';
import { AccountEffects } from '../features/account/store/account.effects';
import { accountReducer } from '../features/account/store/account.reducer';
import type { AddressState } from '../features/address/address.records';
import { addressReducer } from '../features/address/store/address.reducer';
import { ReverseGeocodeEffects } from '../features/address/store/reverse-geocode.effects';
import type { CartState } from '../features/cart/cart.records';
import { CartValidationEffects } from '../features/cart/store/cart-validation.effects';
import { CartEffects } from '../features/cart/store/cart.effects';
import { cartReducer } from '../features/cart/store/cart.reducer';
import type {
  CategoryDetailsState,
  CategoryListState,
  CollectionState,
} from '../features/catalogue/catalogue.records';
import { categoryDetailsReducer } from '../features/catalogue/store/category-details.reducer';
import { categoryListReducer } from '../features/catalogue/store/category-list.reducer';
import { collectionReducer } from '../features/catalogue/store/collection.reducer';
import type { ComplaintState } from '../features/complaints/complaints.records';
import { complaintReducer } from '../features/complaints/store/complaint.reducer';
import type { DeliveryProofState } from '../features/delivery-proof/delivery-proof.records';
import { deliveryProofReducer } from '../features/delivery-proof/store/delivery-proof.reducer';
import type { DummyState, HomeState } from '../features/home/home.records';
import { dummyReducer } from '../features/home/store/dummy.reducer';
import { HomeEffects } from '../features/home/store/home.effects';
import { homeReducer } from '../features/home/store/home.reducer';
import type { OffersState } from '../features/offers/offers.records';
import { offersReducer } from '../features/offers/store/offers.reducer';
import type { OrdersState } from '../features/orders/orders.records';
import { OrdersEffects } from '../features/orders/store/orders.effects';
import { ordersReducer } from '../features/orders/store/orders.reducer';
import type { ProductDetailsState } from '../features/product/product-details.records';
import type { ProductState } from '../features/goods/goods.records';
import { productDetailsReducer } from '../features/product/store/product-details.reducer';
import { ProductEffects } from '../features/goods/store/product.effects';
import { productReducer } from '../features/goods/store/product.reducer';
import type { ReferState } from '../features/refer/refer.records';
import { ReferEffects } from '../features/refer/store/refer.effects';
import { referReducer } from '../features/refer/store/refer.reducer';
import type { SearchExploreState } from '../features/search/search.records';
import { searchExploreReducer } from '../features/search/store/search-explore.reducer';
import type { AuthState } from '../features/sign-in/sign-in.records';
import { AuthEffects } from '../features/sign-in/store/auth.effects';
import { authReducer } from '../features/sign-in/store/auth.reducer';
import { selfServeReducer } from '../features/support/store/self-serve.reducer';
import { SupportHomeEffects } from '../features/support/store/support-home.effects';
import type { SelfServeState } from '../features/support/support.records';
import { userReducer } from '../features/user/store/user.reducer';
import type { UserState } from '../features/user/user.records';
import { WalletEffects } from '../features/wallet/store/wallet.effects';
import { walletReducer } from '../features/wallet/store/wallet.reducer';
import type { WalletState } from '../features/wallet/wallet.records';
import type { MiscellaneousState } from '../core/config/config.records';
import { miscellaneousReducer } from '../core/config/store/miscellaneous.reducer';
import type { SerializedRouterState } from '../core/navigation/router-state';
import { MiscellaneousEffects } from './miscellaneous.effects';

/**
 * One field per slice of the root state; the key is also the name under which the state is read,
 * as in `state.wallet.balanceAmount`. Renaming a key here forces the same change in
 * `ROOT_REDUCERS`, because its type is mapped over this interface.
 */
export interface AppState {
  dummy: DummyState;
  /**
   * Its type comes from `features/product`, while `product` below takes its type from
   * `features/goods`; the two are separate slices with separate reducers.
   */
  productDetails: ProductDetailsState;
  home: HomeState;
  searchExplore: SearchExploreState;
  collection: CollectionState;
  categoryDetails: CategoryDetailsState;
  categoryList: CategoryListState;
  product: ProductState;
  wallet: WalletState;
  account: AccountState;
  user: UserState;
  miscellaneous: MiscellaneousState;
  auth: AuthState;
  orders: OrdersState;
  address: AddressState;
  /**
   * Filled by the reducer of the router-store package, not by one of this application. The type
   * argument replaces the package's default snapshot with the app's serialized form, so the
   * serializer registered with the router store has to produce that form.
   */
  router: RouterReducerState<SerializedRouterState>;
  cart: CartState;
  offers: OffersState;
  selfServe: SelfServeState;
  complaint: ComplaintState;
  deliveryProof: DeliveryProofState;
  refer: ReferState;
  about: AboutState;
  /**
   * Has the type of `dummy` and the same reducer, but its own place in the state.
   */
  sku: DummyState;
}

/**
 * The mapped type makes the compiler reject a missing or misspelt key and a reducer whose state
 * doesn't fit its field. NgRx combines the map into one reducer that calls each entry with its
 * slice for every action, so an exception in one of them breaks off the whole reduction.
 * `dummyReducer` stands here twice and runs twice per action, once for `dummy` and once for `sku`,
 * so the two slices change in step.
 */
export const ROOT_REDUCERS: ActionReducerMap<AppState> = {
  dummy: dummyReducer,
  productDetails: productDetailsReducer,
  home: homeReducer,
  searchExplore: searchExploreReducer,
  collection: collectionReducer,
  categoryDetails: categoryDetailsReducer,
  categoryList: categoryListReducer,
  product: productReducer,
  wallet: walletReducer,
  account: accountReducer,
  user: userReducer,
  miscellaneous: miscellaneousReducer,
  auth: authReducer,
  orders: ordersReducer,
  address: addressReducer,
  router: routerReducer,
  cart: cartReducer,
  offers: offersReducer,
  selfServe: selfServeReducer,
  complaint: complaintReducer,
  deliveryProof: deliveryProofReducer,
  refer: referReducer,
  about: aboutReducer,
  sku: dummyReducer,
};

/** The type alone: payloads may hold tokens and addresses. */
export function logActionTypes(reducer: ActionReducer<AppState>): ActionReducer<AppState> {
  // As a meta-reducer this wraps the combined reducer, not the single slices, so an action gives
  // one line although 24 entries see it. State and action are passed on unchanged.
  return (state, action) => {
    // Logged before reducing, so that an action whose reducer throws still leaves its line.
    console.log(action.type);
    return reducer(state, action);
  };
}

/**
 * NgRx composes this list with the first entry outermost: a meta-reducer added behind this one is
 * entered later, and its result passes back through this one.
 */
export const META_REDUCERS: MetaReducer<AppState>[] = [logActionTypes];

/**
 * Classes, not instances: Angular's injector creates them when the effects are registered.
 * `Type<unknown>` accepts any class and nothing links this list to `AppState`, so the compiler
 * notices neither a forgotten entry nor a class without effects.
 */
export const ROOT_EFFECTS: Type<unknown>[] = [
  AccountEffects,
  AuthEffects,
  CartEffects,
  CartValidationEffects,
  HomeEffects,
  MiscellaneousEffects,
  OrdersEffects,
  ProductEffects,
  ReferEffects,
  ReverseGeocodeEffects,
  SupportHomeEffects,
  WalletEffects,
];
