import type { Favourite } from '../state/records';
import { colorOptionView } from '../views/catalogue';
import type { Routes } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { list } from '../wire/lists';
import { ensureFound, type ShopRequest } from '../wire/shop-request';

const view = ({ id, colorOptionId, liked }: Favourite, req: ShopRequest) => {
  const option = req.shop.index.colorOption.get(colorOptionId);
  return {
    id,
    favourableType: 'ColorOption',
    favourableId: colorOptionId,
    liked,
    favourable: option && colorOptionView(option, req),
  };
};

export const favouriteRoutes: Routes = {
  'GET favourites': (req) => {
    const liked = req.shop.favourites
      .filter(({ userId, liked: own }) => own && userId === req.customer?.id)
      .sort((one, other) => other.changedAt.getTime() - one.changedAt.getTime());
    return list(req, 'favourites', liked, (favourite) => view(favourite, req));
  },
  'POST favourites': (req) => {
    const { id: userId } = req.requireMember();
    const { favourableType, favourableId, liked } = req.getPayload('favourite');
    if (favourableType !== 'ColorOption') throw new ErrorResponse(422);
    const { id: colorOptionId } = ensureFound(req.shop.index.colorOption.get(Number(favourableId)));
    const known = req.shop.favourites.find(
      (one) => one.userId === userId && one.colorOptionId === colorOptionId,
    );
    const favourite = known ?? {
      id: req.shop.nextId('favourite'),
      userId,
      colorOptionId,
      liked: true,
      changedAt: req.shop.clock.now(),
    };
    if (!known) req.shop.favourites.push(favourite);
    Object.assign(favourite, { liked: liked !== false, changedAt: req.shop.clock.now() });
    return { favourite: view(favourite, req) };
  },
};
