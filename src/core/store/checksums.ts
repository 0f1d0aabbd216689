import { type Action, CACHE_CHECKSUM_CHANGED, CLEAR_STORE_STATE } from '../action-types';

export interface ChecksumsState {
  isLoaded: boolean;
  /** By dataset key ("storesValue"), and `catalogUpdatedAt`. */
  cacheChecksum: Record<string, string | null | undefined>;
}

const initial: ChecksumsState = { isLoaded: false, cacheChecksum: {} };

export function checksums(state: ChecksumsState = initial, action: Action): ChecksumsState {
  switch (action.type) {
    case CACHE_CHECKSUM_CHANGED:
      return { isLoaded: true, cacheChecksum: { ...state.cacheChecksum, ...action.cacheChecksum } };
    case CLEAR_STORE_STATE:
      return initial;
    default:
      return state;
  }
}
