import { type Action, META_DEFINITIONS_ERROR, META_DEFINITIONS_LOADED } from '../action-types';
import type { ApiError } from '../api-error';
import type { MetaDefinition, Time } from '../records';

export interface MetaDefinitionsState {
  metaDefinitions: MetaDefinition[];
  errors: ApiError | readonly [] | null | undefined;
  updatedAt: Time | null;
}

const initialState: MetaDefinitionsState = { metaDefinitions: [], errors: [], updatedAt: null };

export function metaDefinitions(
  state: MetaDefinitionsState = initialState,
  action: Action,
): MetaDefinitionsState {
  switch (action.type) {
    case META_DEFINITIONS_LOADED:
      return { ...state, metaDefinitions: action.payload, updatedAt: action.updatedAt ?? null };
    case META_DEFINITIONS_ERROR:
      return { ...state, errors: action.error };
    default:
      return state;
  }
}
