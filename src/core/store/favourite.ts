import { type Action, CLEAR_STORE_STATE, FAVOURITE_ADD_ITEM, FAVOURITE_REMOVE_ITEM } from '../action-types';
import type { Favourite } from '../records';

export interface FavouriteState {
  /** Changed during this run; for an item the first entry counts. */
  favourites: (Favourite & { isRemoved?: boolean })[];
}

const initial: FavouriteState = { favourites: [] };

export function favourite(state: FavouriteState = initial, action: Action): FavouriteState {
  if (action.type === CLEAR_STORE_STATE) return initial;
  if (action.type !== FAVOURITE_ADD_ITEM && action.type !== FAVOURITE_REMOVE_ITEM) return state;

  const { id, favourableId } = action.favourite;
  const others = state.favourites.filter((entry) => entry.id !== id);
  // Readers find an entry by its item, which the reply to a removal may lack.
  const favourable =
    action.favourite.favourable ??
    (favourableId ? { id: favourableId } : state.favourites.find((entry) => entry.id === id)?.favourable);
  const changed = { ...action.favourite, favourable };
  return {
    favourites:
      action.type === FAVOURITE_ADD_ITEM
        ? [changed, ...others]
        : [...others, { ...changed, isRemoved: true }],
  };
}
