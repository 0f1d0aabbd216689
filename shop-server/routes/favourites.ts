/*
 * Records which colour options customers like and lists them. Liking and unliking use the same
 * POST route, which keeps one record per customer and colour option and updates its `liked` flag.
 * The list then leaves out records whose flag is false and puts the latest change first.
 */
import { toColorOptionJson } from '../json/catalogue';
import type { Favourite } from '../state/records';
import { ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import { ensureFound, type ShopRequest } from '../wire/shop-request';

const toFavouriteJson = ({ id, colorOptionId, liked }: Favourite, req: ShopRequest) => {
  // If the index has no such colour option, `favourable` is undefined but the favourite is still
  // returned.
  const colorOption = req.shop.index.colorOptionById.get(colorOptionId);
  return {
    id,
    favourableType: 'ColorOption',
    favourableId: colorOptionId,
    liked,
    favourable: colorOption && toColorOptionJson(colorOption, req),
  };
};

export const favouriteRoutes: Routes = {
  'GET favourites': (req) => {
    // Guests get an empty list instead of an error. `filter` creates a new array, so the sort
    // doesn't reorder the shop's own list.
    const likedFavourites = req.shop.favourites
      .filter(({ userId, liked: isLiked }) => isLiked && userId === req.customer?.id)
      .sort((favourite, other) => other.changedAt.getTime() - favourite.changedAt.getTime());
    return paginate(req, 'favourites', likedFavourites, (favourite) => toFavouriteJson(favourite, req));
  },
  'POST favourites': (req) => {
    const { id: userId } = req.requireMember();
    const { favourableType, favourableId, liked } = req.getPayload('favourite');
    if (favourableType !== 'ColorOption') throw new ErrorResponse(422);
    const { id: colorOptionId } = ensureFound(req.shop.index.colorOptionById.get(Number(favourableId)));
    const existingFavourite = req.shop.favourites.find(
      (item) => item.userId === userId && item.colorOptionId === colorOptionId,
    );
    const favourite = existingFavourite ?? {
      id: req.shop.nextId('favourite'),
      userId,
      colorOptionId,
      liked: true,
      changedAt: req.shop.clock.now(),
    };
    if (!existingFavourite) req.shop.favourites.push(favourite);
    // Only an explicit `false` removes the like. A missing value counts as a like.
    Object.assign(favourite, { liked: liked !== false, changedAt: req.shop.clock.now() });
    return { favourite: toFavouriteJson(favourite, req) };
  },
};
