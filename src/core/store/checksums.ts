/*
 * Remembers the latest checksums from the server and whether any have arrived since the state was
 * last reset.
 */
import { type Action, CACHE_CHECKSUM_CHANGED, CLEAR_STORE_STATE } from '../action-types';

export interface ChecksumsState {
  isLoaded: boolean;
  /** Checksums by dataset key, such as "storesValue". Also contains `catalogUpdatedAt`. */
  cacheChecksum: Record<string, string | null | undefined>;
}

const initialState: ChecksumsState = { isLoaded: false, cacheChecksum: {} };

export function checksums(state: ChecksumsState = initialState, action: Action): ChecksumsState {
  switch (action.type) {
    case CACHE_CHECKSUM_CHANGED:
      // Merge, so that a partial update keeps the other keys. A key sent as null still overwrites
      // its old value.
      return { isLoaded: true, cacheChecksum: { ...state.cacheChecksum, ...action.cacheChecksum } };
    case CLEAR_STORE_STATE:
      return initialState;
    default:
      return state;
  }
}
