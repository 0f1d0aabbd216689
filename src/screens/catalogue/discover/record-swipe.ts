import { createFavourite } from '@/api/endpoints/favourites';
import { removeFavouriteAction, setFavouriteAction } from '@/core/actions';
import { logger } from '@/core/logger';
import { stateStore } from '@/core/store';
import { track } from '@/services/analytics/track';
import type { Card } from './cards';

let requestQueue = Promise.resolve();

const getUserId = () => stateStore.getState().login.auth.userId;

/**
 * Saves a like or dislike on the server. Sends the requests one at a time, in swipe order, even after the
 * screen has closed.
 */
export function recordSwipe({ id, product }: Card, liked: boolean) {
  const userId = getUserId();
  requestQueue = requestQueue
    .then(async () => {
      if (getUserId() !== userId) return;
      const { favourite } = await createFavourite({ id, liked });
      stateStore.dispatch((liked ? setFavouriteAction : removeFavouriteAction)(favourite));
      track(liked ? 'trackLikeRecommendation' : 'trackDislikeRecommendation', {
        productId: product?.id,
        colorOptionId: id,
      });
    })
    .catch((failure) => logger.warn('Failed to save a swipe', failure));
}
