import type { Catalogue } from '../state/catalogue';
import type { Clock } from '../state/clock';
import type { Favourite } from '../state/records';

/** Thirty things of the shop, so that the list has a second page; its best-known ones are not among them. */
export const buildFavourites = (clock: Clock, { products, colorOptions }: Catalogue): Favourite[] =>
  products
    .filter(({ department }) => department && department !== 'kitchen')
    .slice(-30)
    .map(({ id }, index) => ({
      id: index + 1,
      userId: 1,
      colorOptionId: colorOptions.find(({ productId }) => productId === id)?.id ?? 0,
      liked: true,
      changedAt: clock.day(-1 - index, '20:00'),
    }));
