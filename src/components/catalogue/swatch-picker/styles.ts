/*
 * Builds the picker's styles from one option's colour and selection state. Both have defaults, so
 * the strip's own styles can be read without arguments.
 */
import { FALLBACK_SWATCH_COLOR } from '@/components/catalogue/swatch-list';
import { createStyleFactory, color as themeColor } from '@/theme';

export const WHITE = '#ffffff';

interface StyleOptions {
  color?: string;
  isSelected?: boolean;
}

export default createStyleFactory(({ color = WHITE, isSelected = false }: StyleOptions = {}) => {
  // Give pale colours a contrasting border, because they are hard to see on the page.
  const isPale = [WHITE, FALLBACK_SWATCH_COLOR].includes(color.toLowerCase());
  // Only these two exact colours count as pale: '#FFFFFF' matches after lowercasing, but '#fefefe'
  // keeps its own colour as the border. Unselected, a pale square has a border of 1 and any other
  // has 0.
  const borderColor = isPale ? themeColor('swatchPicker.borderForWhite') : color;
  return {
    strip: { flexGrow: 0, marginHorizontal: -16 },
    swatches: { gap: 5, paddingHorizontal: 16, paddingVertical: 4 },
    box: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: isSelected ? 1 : 0,
      borderColor,
    },
    square: {
      width: 40,
      height: 40,
      backgroundColor: color,
      borderWidth: isSelected ? 3 : isPale ? 1 : 0,
      borderColor: isSelected ? themeColor('swatchPicker.borderSelected') : borderColor,
    },
    image: { flex: 1 },
  };
});
