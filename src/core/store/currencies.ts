import { type Action, CURRENCIES_ERROR, CURRENCIES_LOADED } from '../action-types';
import type { ApiError } from '../api-error';
import type { Currency, Time } from '../records';

export interface CurrenciesState {
  currencies: Currency[];
  errors: ApiError | readonly [] | null | undefined;
  updatedAt: Time | null;
}

const initialState: CurrenciesState = { currencies: [], errors: [], updatedAt: null };

export function currencies(state: CurrenciesState = initialState, action: Action): CurrenciesState {
  switch (action.type) {
    case CURRENCIES_LOADED:
      return { ...state, currencies: action.payload, updatedAt: action.updatedAt ?? null };
    case CURRENCIES_ERROR:
      return { ...state, errors: action.error };
    default:
      return state;
  }
}
