/*
 * Shows a rating as a row of stars, either read-only or as a radio group if `onPress` is given.
 * The value is rounded to whole stars for the colours and the checked state, while the read-only
 * label keeps the exact value. The component stores nothing, so a press changes the stars only
 * after the parent passes a new `value`.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { color } from '@/theme';
import styles from './styles';

export interface StarRatingViewProps {
  value?: number | null;
  /** The first star stands for the rating `minValue` + 1, and the last star for `maxValue`. */
  minValue?: number;
  maxValue?: number;
  size?: number;
  /** Called with the rating of the pressed star. Without it, the stars are read-only. */
  onPress?: ((rating: number) => void) | null;
  label?: string | false;
  style?: StyleProp<ViewStyle>;
}

export function StarRatingView({
  value,
  minValue = 0,
  maxValue = 5,
  size = 16,
  onPress,
  label = false,
  style,
}: StarRatingViewProps) {
  // A value of 3.5 gives 4 stars and 3.49 gives 3. A missing value counts as 0.
  const rating = Math.round(value ?? 0);
  const getRatingLabel = (stars: number) => t('ui.accessibility.rating', { value: stars, max: maxValue });
  // Extends the touch area to a height of 44: a star of size 16 gets 14 above and 14 below. Larger
  // stars than 44 get no extension.
  const verticalHitSlop = Math.max(0, (44 - size) / 2);
  // With a `minValue` of 1 and a `maxValue` of 5, the indices are 1 to 4, which stand for the
  // ratings 2 to 5. The length can't go below 0 if the limits are reversed.
  const starIndices = Array.from(
    { length: Math.max(0, maxValue - minValue) },
    (_, index) => minValue + index,
  );

  return (
    <View
      style={[styles().row, style]}
      {...(onPress
        ? { role: 'radiogroup', 'aria-label': label || undefined }
        : // Hide the stars from screen readers if there is no rating yet.
          value && { accessible: true, role: 'img', 'aria-label': getRatingLabel(value) })}
    >
      {Boolean(label) && <Text style={styles().label}>{label}</Text>}
      {starIndices.map((index) => {
        const starColor = color(index < rating ? 'starRating.selected' : 'starRating.default');
        const star = (
          <Icon
            key={`icon-star-${index}`}
            name="IconStar"
            width={size}
            height={size}
            style={{ color: starColor }}
          />
        );
        if (!onPress) return star;
        return (
          <PressableView
            key={`icon-star-${index}`}
            role="radio"
            aria-label={getRatingLabel(index + 1)}
            aria-checked={index + 1 === rating}
            hitSlop={{ top: verticalHitSlop, bottom: verticalHitSlop }}
            onPress={() => onPress(index + 1)}
          >
            {star}
          </PressableView>
        );
      })}
    </View>
  );
}
