import { type Action, CLEAR_STORE_STATE, FAVOURITE_ADD_ITEM, FAVOURITE_REMOVE_ITEM } from '../action-types';
import type { Favourite } from '../records';

export interface FavouriteState {
  /**
   * Favourites that the customer has added or removed since launch. If there are several entries for an item,
   * the first entry is the current one.
   */
  favourites: (Favourite & { isRemoved?: boolean })[];
}

const initialState: FavouriteState = { favourites: [] };

export function favourite(state: FavouriteState = initialState, action: Action): FavouriteState {
  if (action.type === CLEAR_STORE_STATE) return initialState;
  if (action.type !== FAVOURITE_ADD_ITEM && action.type !== FAVOURITE_REMOVE_ITEM) return state;

  const { id, favourableId } = action.favourite;
  const otherFavourites = state.favourites.filter((entry) => entry.id !== id);
  // The server's response to a removal may omit the favourite's item. Keep the previous item in this case,
  // because the app looks up favourites by item.
  const favourable =
    action.favourite.favourable ??
    (favourableId ? { id: favourableId } : state.favourites.find((entry) => entry.id === id)?.favourable);
  const changedFavourite = { ...action.favourite, favourable };
  return {
    favourites:
      action.type === FAVOURITE_ADD_ITEM
        ? [changedFavourite, ...otherFavourites]
        : [...otherFavourites, { ...changedFavourite, isRemoved: true }],
  };
}
