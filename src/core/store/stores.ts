/*
 * Holds the list of stores and the outcome of loading it. A failed request keeps the previous list
 * and its time, so the app can go on using them.
 */
import { type Action, FETCH_STORES_ERROR, FETCH_STORES_SUCCESS } from '../action-types';
import type { ApiError } from '../api-error';
import type { Store, Time } from '../records';

export interface StoresState {
  stores: Store[];
  error: ApiError | null | undefined;
  updatedAt: Time | null;
}

const initialState: StoresState = { stores: [], error: null, updatedAt: null };

export function stores(state: StoresState = initialState, action: Action): StoresState {
  switch (action.type) {
    case FETCH_STORES_SUCCESS:
      // A success without a time sets `updatedAt` to `null`.
      return { ...state, stores: action.payload, updatedAt: action.updatedAt ?? null };
    case FETCH_STORES_ERROR:
      return { ...state, error: action.error };
    default:
      return state;
  }
}
