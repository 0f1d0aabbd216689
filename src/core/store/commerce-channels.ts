/*
 * Holds the commerce channels and the time they were loaded. Each successful fetch replaces the
 * list, and a fetch without a time resets `updatedAt` to null instead of keeping the old one.
 */
import { type Action, FETCH_COMMERCE_CHANNELS_SUCCESS } from '../action-types';
import type { CommerceChannel, Time } from '../records';

export interface CommerceChannelsState {
  commerceChannels: CommerceChannel[];
  updatedAt: Time | null;
}

const initialState: CommerceChannelsState = { commerceChannels: [], updatedAt: null };

export function commerceChannels(
  state: CommerceChannelsState = initialState,
  action: Action,
): CommerceChannelsState {
  switch (action.type) {
    case FETCH_COMMERCE_CHANNELS_SUCCESS:
      return { ...state, commerceChannels: action.payload, updatedAt: action.updatedAt ?? null };
    default:
      return state;
  }
}
