import type { Catalogue } from '../state/catalogue';
import type { Clock } from '../state/clock';
import type { Favourite } from '../state/records';

/**
 * Builds 30 favourites, which fill more than one page of the list. Omits `specialProducts`, so that tests can
 * add them to the favourites.
 */
export const buildFavourites = (clock: Clock, { products, colorOptions }: Catalogue): Favourite[] =>
  products
    .filter(({ department }) => department && department !== 'kitchen')
    .slice(-30)
    .map(({ id }, index) => ({
      id: index + 1,
      userId: 1,
      colorOptionId: colorOptions.find(({ productId }) => productId === id)?.id ?? 0,
      liked: true,
      changedAt: clock.daysFromToday(-1 - index, '20:00'),
    }));
