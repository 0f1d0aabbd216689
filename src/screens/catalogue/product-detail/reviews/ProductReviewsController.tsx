/*
 * Holds the review draft, loads the paged reviews and submits new ones, while the view below only
 * displays the result. The draft is stored with the ID of the customer who wrote it, and both
 * reading and changing it go through `getOwnDraft`. After a successful submission, the new review
 * is put into the loaded list without fetching it again.
 */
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

const EMPTY_REVIEW = { rating: null as number | null, comment: '' };

/** Renders the reviews of a product and a form to write one. */
export const ProductReviewsController = memo(function ProductReviewsController({
  productId,
  isLoggedIn,
}: ProductReviewsControllerProps) {
  const navigator = useNavigator();
  const userId = useAppSelector(({ userProfile }) => userProfile.user.id);
  // The draft stays in this state when the customer signs out, so it reappears if the same
  // customer signs in again.
  const [draft, setDraft] = useState({ ...EMPTY_REVIEW, userId });
  // Ignore the draft if another customer has signed in since, for example after the session has expired.
  const getOwnDraft = (currentDraft: typeof draft) =>
    currentDraft.userId === userId ? currentDraft : { ...EMPTY_REVIEW, userId };
  const { rating, comment } = getOwnDraft(draft);
  const reviewList = usePagedList('reviews', (scope) => fetchReviews({ productId }, scope), {
    query: productId,
    enabled: Boolean(productId),
    // A new review would move the form, so keep the list while the customer is writing.
    revalidatesDaily: !rating && !comment,
  });

  const showReviewDialog = (key: 'noRating' | 'addReview') =>
    navigator.navigate('ModalDialog', {
      title: t(`screens.productDetail.modalDialog.${key}.title`),
      text: t(`screens.productDetail.modalDialog.${key}.text`),
      buttons: [{ text: t(`screens.productDetail.modalDialog.${key}.buttons.dismiss`) }],
    });

  // The order matters: if `createReview` throws, the lines after it don't run and the draft is
  // kept for another attempt.
  const [submit, submitting] = useAction(async () => {
    if (!rating) {
      showReviewDialog('noRating');
      return;
    }
    const { review } = await createReview({ productId, rating, comment });
    // Removing the same ID first avoids a duplicate: review 7 added to [7, 5] gives [7, 5], with
    // the new version in front.
    reviewList.updateItems((reviews) => [review, ...reviews.filter(({ id }) => id !== review.id)]);
    setDraft({ ...EMPTY_REVIEW, userId });
    showReviewDialog('addReview');
  });

  // This has to come after the hooks, because React needs them to run in the same order on every
  // render.
  if (!productId) return null;
  return (
    <ProductReviewsView
      list={reviewList}
      isLoggedIn={isLoggedIn}
      rating={rating}
      comment={comment}
      submitting={submitting}
      onChange={(field, value) =>
        setDraft((currentDraft) => ({ ...getOwnDraft(currentDraft), [field]: value }))
      }
      onSubmit={submit}
      onLogin={() => navigator.navigate('LoginRegisterModal')}
    />
  );
});
