/*
 * Keeps the loaded brands, the time of that load and the last error in the Redux store. A load
 * replaces the whole list, while a failure leaves the earlier brands and their time available.
 */
import { type Action, BRANDS_ERROR, BRANDS_LOADED } from '../action-types';
import type { ApiError } from '../api-error';
import type { Brand, Time } from '../records';

export interface BrandState {
  brands: Brand[];
  errors: ApiError | readonly [] | null | undefined;
  updatedAt: Time | null;
}

const initialState: BrandState = { brands: [], errors: [], updatedAt: null };

export function brand(state: BrandState = initialState, action: Action): BrandState {
  switch (action.type) {
    case BRANDS_LOADED:
      return { ...state, brands: action.brands, updatedAt: action.updatedAt ?? null };
    case BRANDS_ERROR:
      return { ...state, errors: action.error };
    default:
      return state;
  }
}
