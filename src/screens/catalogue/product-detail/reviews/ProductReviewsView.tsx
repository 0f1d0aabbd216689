/*
 * Lays out the reviews section from the state of the paged list: a title, a failure or empty
 * message, the loaded reviews, a button for more and finally the form. It keeps no state of its
 * own. Everything except `list` is passed on to the form unchanged.
 */
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/text-button';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { Text } from '@/components/layout/text';
import type { PagedList } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import type { Review } from '@/core/records';
import { productDetailStyles } from '../styles';
import { ProductReviewCardView } from './ProductReviewCardView';
import { ProductReviewsForm, type ProductReviewsFormProps } from './ProductReviewsForm';
import styles from './styles';

export interface ProductReviewsViewProps extends ProductReviewsFormProps {
  list: PagedList<Review>;
}

export function ProductReviewsView({ list, ...form }: ProductReviewsViewProps) {
  // The first load replaces the whole section, including the form. A draft survives this because
  // the form gets it through props.
  if (list.status === 'loading') {
    return (
      <View style={styles().loading}>
        <LoadingView />
      </View>
    );
  }
  // The messages don't exclude the rest: after a failure, the items in the list and the form are
  // still rendered, so the customer can retry or write a review.
  return (
    <View style={styles().block}>
      <Text role="heading" style={[productDetailStyles().descriptionHeader, styles().title]}>
        {t('screens.productDetail.reviews.title')}
      </Text>
      {list.status === 'failed' && (
        <FailureView failure={list.failure} onRetry={list.refresh} contentViewOverride={styles().failure} />
      )}
      {list.status === 'empty' && (
        <Text style={styles().emptyText}>{t('screens.productDetail.reviews.first')}</Text>
      )}
      <View role="list">
        {list.items.map((review) => (
          <ProductReviewCardView key={review.id} {...review} />
        ))}
      </View>
      {list.hasMore && (
        <TextButton
          title={t('screens.productDetail.reviews.viewMore')}
          disabled={list.loadingMore}
          style={styles().moreButton}
          textStyle={styles().moreButtonText}
          onPress={list.loadMore}
        />
      )}
      <ProductReviewsForm {...form} />
    </View>
  );
}
