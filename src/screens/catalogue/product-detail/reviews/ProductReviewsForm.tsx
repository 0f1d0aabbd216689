/*
 * Shows either a link to sign in or the form with stars, a comment field and a send button. The
 * rating and the comment are controlled by the parent: edits leave through `onChange` and come
 * back as props. Only the focus is kept here, because nothing but the border of the field depends
 * on it.
 */
import { useState } from 'react';
import { TextInput, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { StarRatingView } from '@/components/forms/star-rating-view';
import { HTMLView } from '@/components/media/html-view';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { color } from '@/theme';
import styles from './styles';

export interface ProductReviewsFormProps {
  isLoggedIn: boolean;
  /**
   * Null until the customer picks a rating. The send button stays enabled in that case, so
   * `onSubmit` has to deal with a missing rating.
   */
  rating: number | null;
  comment: string;
  submitting: boolean;
  /**
   * One callback serves both fields: stars arrive as a number and text as a string, with `field`
   * telling them apart.
   */
  onChange: (field: 'rating' | 'comment', value: number | string) => void;
  onSubmit: () => void;
  onLogin: () => void;
}

export function ProductReviewsForm(props: ProductReviewsFormProps) {
  // Must stay above the early return for signed-out customers, because the number of hooks may not
  // change when `isLoggedIn` does.
  const [isFocused, setFocused] = useState(false);
  const { isLoggedIn, rating, comment, submitting, onChange, onSubmit, onLogin } = props;
  if (!isLoggedIn) {
    return (
      <PressableView role="link" activeOpacity={0.5} style={styles().signIn} onPress={onLogin}>
        <HTMLView
          html={t('screens.productDetail.reviews.loginToWriteReview')}
          tagsStylesOverride={{ p: { color: color('card.title'), marginBottom: 0 } }}
        />
      </PressableView>
    );
  }
  // Later entries in the style array win, so `focusedInput` can replace the border colour of
  // `input`. Outside browsers, `WEB_INPUT_STYLE` is false, which React Native ignores. It can be
  // declared below the component because it is read only when the component renders.
  return (
    <View style={styles().form}>
      <StarRatingView
        label={t('screens.productDetail.reviews.rateItem')}
        value={rating}
        size={28}
        style={styles().stars}
        onPress={(stars) => onChange('rating', stars)}
      />
      <View style={styles().commentRow}>
        <TextInput
          multiline
          scrollEnabled={false}
          value={comment}
          onChangeText={(text) => onChange('comment', text)}
          placeholder={t('screens.productDetail.reviews.write')}
          aria-label={t('screens.productDetail.reviews.write')}
          placeholderTextColor={color('input.default.placeholder')}
          autoCapitalize={device.os === 'ios' ? 'words' : 'sentences'}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[styles().input, isFocused && styles().focusedInput, WEB_INPUT_STYLE]}
        />
        <Button
          mini
          title={t('screens.productDetail.reviews.button.send')}
          disabled={submitting}
          loading={submitting}
          onPress={onSubmit}
        />
      </View>
    </View>
  );
}

/**
 * Makes the field grow with its text in browsers. Hides the browser's outline, because the bottom border
 * indicates the focus.
 */
const WEB_INPUT_STYLE = device.os === 'web' && ({ fieldSizing: 'content', outlineStyle: 'none' } as object);
