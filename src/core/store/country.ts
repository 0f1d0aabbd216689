/*
 * Stores the country list together with the default country derived from it, so both change in the
 * same step. A failed fetch records its error and keeps the earlier list.
 */
import { type Action, COUNTRY_LIST_LOADED, FETCH_COUNTRIES_ERROR } from '../action-types';
import type { ApiError } from '../api-error';
import type { Country } from '../records';

export interface CountryState {
  countries: Country[];
  defaultCountry: Country | null;
  error: ApiError | null | undefined;
}

const initialState: CountryState = { countries: [], defaultCountry: null, error: null };

export function country(state: CountryState = initialState, action: Action): CountryState {
  switch (action.type) {
    case COUNTRY_LIST_LOADED:
      return {
        ...state,
        countries: action.countries,
        defaultCountry: action.countries.find((entry) => entry.default === true) ?? null,
      };
    case FETCH_COUNTRIES_ERROR:
      return { ...state, error: action.error };
    default:
      return state;
  }
}
