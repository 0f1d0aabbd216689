/*
 * Holds the system settings and the outcome of loading them. A failed request keeps the previous
 * settings and their time.
 */
import { type Action, FETCH_SYSTEM_SETTINGS_ERROR, FETCH_SYSTEM_SETTINGS_SUCCESS } from '../action-types';
import type { ApiError } from '../api-error';
import type { SystemSetting, Time } from '../records';

export interface SystemSettingState {
  systemSettings: SystemSetting[];
  error: ApiError | null | undefined;
  updatedAt: Time | null;
}

const initialState: SystemSettingState = { systemSettings: [], error: null, updatedAt: null };

export function systemSetting(state: SystemSettingState = initialState, action: Action): SystemSettingState {
  switch (action.type) {
    case FETCH_SYSTEM_SETTINGS_SUCCESS:
      // `useSubscribeToSettings` selects `updatedAt`, so its components notice new settings only
      // if this value changes.
      return { ...state, systemSettings: action.payload, updatedAt: action.updatedAt ?? null };
    case FETCH_SYSTEM_SETTINGS_ERROR:
      return { ...state, error: action.error };
    default:
      return state;
  }
}
