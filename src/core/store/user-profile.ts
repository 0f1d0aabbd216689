/*
 * Holds what is known about the current customer: profile, addresses and loyalty data. Each part
 * arrives through its own action and leaves the others alone, so one can be loaded while another
 * still has its initial value. A sign-out resets all of them together.
 */
import {
  type Action,
  CLEAR_STORE_STATE,
  USER_ADDRESSES_ADD_ITEM,
  USER_ADDRESSES_CHANGED,
  USER_ADDRESSES_REMOVE_ITEM,
  USER_LOYALTY_INFORMATION_CHANGED,
  USER_LOYALTY_POINT_TRANSACTIONS_CHANGED,
  USER_PROFILE_CHANGED,
  USER_PROFILE_FETCH,
} from '../action-types';
import { deepMerge } from '../json';
import type { DeliveryAddress, LoyaltyInformation, LoyaltyPointTransaction, User } from '../records';

export interface UserProfileState {
  user: Partial<User> & { isLoaded: boolean; isLoading?: boolean; isLoggedIn: boolean };
  deliveryAddresses: DeliveryAddress[];
  /** While this is false, `deliveryAddresses` can be empty even if the customer has saved addresses. */
  areAddressesLoaded: boolean;
  loyaltyInformation: LoyaltyInformation;
  /** The points that expire next come first. */
  loyaltyPointTransactions: LoyaltyPointTransaction[];
}

const initialState: UserProfileState = {
  user: { isLoaded: false, isLoading: false, isLoggedIn: false },
  deliveryAddresses: [],
  areAddressesLoaded: false,
  loyaltyInformation: {},
  loyaltyPointTransactions: [],
};

/**
 * Returns a new list even if no address has this ID.
 */
const removeAddress = (addresses: DeliveryAddress[], removedAddress: { id: number }) =>
  addresses.filter(({ id }) => id !== removedAddress.id);

export function userProfile(state: UserProfileState = initialState, action: Action): UserProfileState {
  switch (action.type) {
    case USER_PROFILE_FETCH:
      // Keeps the known user fields during a reload. `isLoading` is set only if the action asks
      // for a spinner.
      return { ...state, user: { ...state.user, isLoaded: false, isLoading: action.isShowLoadSpinner } };
    case USER_PROFILE_CHANGED:
      // Fields that the new profile lacks keep their previous values. The flags come last, so they
      // win over fields of the same name in `action.user`.
      return {
        ...state,
        user: {
          ...state.user,
          ...deepMerge({}, action.user),
          isLoaded: true,
          isLoading: false,
          // Only guests have an `isGuest` field, so customers without it are members.
          isLoggedIn: !action.user.isGuest,
        },
      };
    case USER_ADDRESSES_CHANGED:
      return { ...state, deliveryAddresses: action.deliveryAddresses, areAddressesLoaded: true };
    case USER_ADDRESSES_ADD_ITEM:
      // Also serves as an update: adding address 2 to 1, 2, 3 gives 2, 1, 3 without a duplicate.
      return {
        ...state,
        deliveryAddresses: [action.address, ...removeAddress(state.deliveryAddresses, action.address)],
      };
    case USER_ADDRESSES_REMOVE_ITEM:
      return { ...state, deliveryAddresses: removeAddress(state.deliveryAddresses, action.address) };
    case USER_LOYALTY_INFORMATION_CHANGED:
      return { ...state, loyaltyInformation: action.loyaltyInformation };
    case USER_LOYALTY_POINT_TRANSACTIONS_CHANGED:
      return { ...state, loyaltyPointTransactions: action.loyaltyPointTransactions };
    case CLEAR_STORE_STATE:
      return initialState;
    default:
      return state;
  }
}
