import { createFavourite } from '@/api/endpoints/favourites';
import { removeFavouriteAction, setFavouriteAction } from '@/core/actions';
import { logger } from '@/core/logger';
import { stateStore } from '@/core/store';
import { track } from '@/services/analytics/track';
import type { Card } from './cards';

let last = Promise.resolve();

const customer = () => stateStore.getState().login.auth.userId;

/** Stores a like or dislike. The requests go out in swipe order and outlive the screen, so that none is lost. */
export function recordSwipe({ id, product }: Card, liked: boolean) {
  const swiper = customer();
  last = last
    .then(async () => {
      if (customer() !== swiper) return;
      const { favourite } = await createFavourite({ id, liked });
      stateStore.dispatch((liked ? setFavouriteAction : removeFavouriteAction)(favourite));
      track(liked ? 'trackLikeRecommendation' : 'trackDislikeRecommendation', {
        productId: product?.id,
        colorOptionId: id,
      });
    })
    .catch((failure) => logger.warn('A swipe cannot be stored', failure));
}
