/*
 * Renders one pressable image for each colour option of a product and marks the selected one with
 * a border. The parent owns the selection: a press scrolls the row and calls `onPress`, while the
 * border follows the `selectedColorOption` prop. When the content size changes, the row jumps to
 * the selected swatch without animation.
 */
import { Image } from 'expo-image';
import { memo, useRef } from 'react';
import { ScrollView, type ScrollViewInstance } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import type { ColorOption, Product } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { keyExtractor } from '@/helpers/lists';
import { getSingleLineTitle } from '@/helpers/names';
import { ratioToDecimal } from '@/theme';
import styles, { SWATCH_WIDTH } from './styles';
import { getSwatchUrl } from './swatch-url';

export interface SwatchListViewProps {
  product?: Product | null;
  onPress: (colorOption: ColorOption) => void;
  selectedColorOption?: ColorOption | null;
}

/** Shows a product's colours in a scrollable row. */
export const SwatchListView = memo(function SwatchListView({
  product,
  onPress,
  selectedColorOption,
}: SwatchListViewProps) {
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  const colorOptions = product?.colorOptions ?? [];
  // This is -1 if no option has the selected ID. Then no swatch is marked and the row keeps its
  // scroll position.
  const selectedIndex = colorOptions.findIndex(({ id }) => id === selectedColorOption?.id);
  // Used as width divided by height: a ratio of 0.5 gives a swatch height of 50 / 0.5 = 100.
  const swatchRatio = ratioToDecimal(SystemSettingService.getThemeConfig('ratioThumbnail', '1:1'));

  /**
   * Scrolls to a swatch. Keeps half of the previous swatch visible, as a hint that the list also scrolls
   * back.
   */
  const scrollToSwatch = (index: number, animated: boolean) =>
    scrollViewRef.current?.scrollTo({ x: Math.max(0, index - 0.5) * SWATCH_WIDTH, animated });

  // The key remounts the scroll view for a different product, so that it doesn't keep the previous
  // product's offset. The first swatch needs no initial scrolling, so the size handler skips index
  // 0 as well as -1.
  return (
    <ScrollView
      key={product?.id}
      ref={scrollViewRef}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles().strip}
      role="radiogroup"
      aria-label={getSingleLineTitle(product?.title)}
      onContentSizeChange={() => selectedIndex > 0 && scrollToSwatch(selectedIndex, false)}
    >
      {colorOptions.map((colorOption, index) => (
        <PressableView
          key={keyExtractor(colorOption, index)}
          hitSlop={0}
          role="radio"
          aria-checked={index === selectedIndex}
          aria-label={colorOption.name ?? undefined}
          onPress={() => {
            // For index 3, the offset is 2.5 * 50 = 125. For index 0, it is limited to 0.
            scrollToSwatch(index, true);
            onPress(colorOption);
          }}
        >
          <Image
            source={getSwatchUrl(colorOption)}
            style={[
              styles().swatch,
              { height: SWATCH_WIDTH / swatchRatio },
              index === selectedIndex && styles().selected,
            ]}
          />
        </PressableView>
      ))}
    </ScrollView>
  );
});
