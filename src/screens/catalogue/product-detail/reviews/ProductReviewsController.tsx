import { memo, useState } from 'react';
import { createReview, fetchReviews } from '@/api/endpoints/favourites';
import { useAction } from '@/components/hooks/action';
import { usePagedList } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { ProductReviewsView } from './ProductReviewsView';

interface ProductReviewsControllerProps {
  productId?: number | string;
  isLoggedIn: boolean;
}

const NOTHING = { rating: null as number | null, comment: '' };

/** A product's reviews and the form for writing one. */
export const ProductReviewsController = memo(function ProductReviewsController({
  productId,
  isLoggedIn,
}: ProductReviewsControllerProps) {
  const navigator = useNavigator();
  const userId = useAppSelector(({ userProfile }) => userProfile.user.id);
  const [draft, setDraft] = useState({ ...NOTHING, userId });
  // The server may end the sign-in while the page is open, and the next member must not find the draft.
  const own = (present: typeof draft) => (present.userId === userId ? present : { ...NOTHING, userId });
  const { rating, comment } = own(draft);
  const list = usePagedList('reviews', (scope) => fetchReviews({ productId }, scope), {
    query: productId,
    enabled: Boolean(productId),
  });

  const tell = (key: 'noRating' | 'addReview') =>
    navigator.navigate('ModalDialog', {
      title: t(`screens.productDetail.modalDialog.${key}.title`),
      text: t(`screens.productDetail.modalDialog.${key}.text`),
      buttons: [{ text: t(`screens.productDetail.modalDialog.${key}.buttons.dismiss`) }],
    });

  const [submit, submitting] = useAction(async () => {
    if (!rating) {
      tell('noRating');
      return;
    }
    const { review } = await createReview({ productId, rating, comment });
    list.update((reviews) => [review, ...reviews.filter(({ id }) => id !== review.id)]);
    setDraft({ ...NOTHING, userId });
    tell('addReview');
  });

  if (!productId) return null;
  return (
    <ProductReviewsView
      list={list}
      isLoggedIn={isLoggedIn}
      rating={rating}
      comment={comment}
      submitting={submitting}
      onChange={(field, value) => setDraft((present) => ({ ...own(present), [field]: value }))}
      onSubmit={submit}
      onLogin={() => navigator.navigate('LoginRegisterModal')}
    />
  );
});
