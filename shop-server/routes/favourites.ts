import type { Favourite } from '../state/records';
import { colorOptionView } from '../views/catalogue';
import { type Ask, found } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { Refusal } from '../wire/errors';
import { list } from '../wire/lists';

const view = ({ id, colorOptionId, liked }: Favourite, ask: Ask) => {
  const option = ask.shop.index.colorOption.get(colorOptionId);
  return {
    id,
    favourableType: 'ColorOption',
    favourableId: colorOptionId,
    liked,
    favourable: option && colorOptionView(option, ask),
  };
};

export const favouriteRoutes: Routes = {
  'GET favourites': (ask) => {
    const liked = ask.shop.favourites
      .filter(({ userId, liked: own }) => own && userId === ask.customer?.id)
      .sort((one, other) => other.changedAt.getTime() - one.changedAt.getTime());
    return list(ask, 'favourites', liked, (favourite) => view(favourite, ask));
  },
  'POST favourites': (ask) => {
    const { id: userId } = ask.member();
    const { favourableType, favourableId, liked } = ask.sent('favourite');
    if (favourableType !== 'ColorOption') throw new Refusal(422);
    const { id: colorOptionId } = found(ask.shop.index.colorOption.get(Number(favourableId)));
    const known = ask.shop.favourites.find(
      (one) => one.userId === userId && one.colorOptionId === colorOptionId,
    );
    const favourite = known ?? {
      id: ask.shop.nextId('favourite'),
      userId,
      colorOptionId,
      liked: true,
      changedAt: ask.shop.clock.now(),
    };
    if (!known) ask.shop.favourites.push(favourite);
    Object.assign(favourite, { liked: liked !== false, changedAt: ask.shop.clock.now() });
    return { favourite: view(favourite, ask) };
  },
};
