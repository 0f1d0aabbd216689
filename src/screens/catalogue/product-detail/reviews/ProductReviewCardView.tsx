/*
 * Renders one review as a list item with the avatar on the left, the name, stars and comment in
 * the middle, and the date on the right.
 */
import { View } from 'react-native';
import { StarRatingView } from '@/components/forms/star-rating-view';
import { Text } from '@/components/layout/text';
import { Avatar } from '@/components/media/avatar';
import { t } from '@/core/locale';
import type { Review } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import styles from './styles';

/**
 * Copes with a missing user, and shows the anonymous label for an empty alias too. `Boolean()`
 * matters for the rating and the comment: a bare 0 or empty string would otherwise be rendered
 * outside a `Text`, which React Native rejects.
 */
export function ProductReviewCardView({ rating, comment, createdAt, user }: Review) {
  return (
    <View role="listitem" style={styles().card}>
      <View style={styles().avatar}>
        <Avatar size={36} avatarUrl={user?.avatarImage?.thumbnail} />
      </View>
      <View style={styles().content}>
        <View style={styles().reviewer}>
          <Text style={styles().alias}>{user?.alias || t('screens.productDetail.reviews.anonymous')}</Text>
          {Boolean(rating) && <StarRatingView value={rating} size={13} />}
        </View>
        {Boolean(comment) && <Text style={styles().comment}>{comment}</Text>}
      </View>
      <Text style={styles().date}>{formatDate(createdAt)}</Text>
    </View>
  );
}
