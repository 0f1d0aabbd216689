import { createFavourite } from '@/api/endpoints/favourites';
import { removeFavouriteAction, setFavouriteAction } from '@/core/actions';
import { logger } from '@/core/logger';
import { stateStore } from '@/core/store';
import { track } from '@/services/analytics/track';
import type { Card } from './cards';

let requestQueue = Promise.resolve();

const getUserId = () => stateStore.getState().login.auth.userId;

/**
 * Stores a like or dislike. Sends the requests in swipe order and even after the screen has closed, so that
 * no swipe gets lost.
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
    .catch((failure) => logger.warn('Failed to store a swipe', failure));
}
