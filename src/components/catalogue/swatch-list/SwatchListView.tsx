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

/** Shows the colours of a product in a scrollable row. */
export const SwatchListView = memo(function SwatchListView({
  product,
  onPress,
  selectedColorOption,
}: SwatchListViewProps) {
  const stripRef = useRef<ScrollViewInstance>(null);
  const colorOptions = product?.colorOptions ?? [];
  const selectedIndex = colorOptions.findIndex(({ id }) => id === selectedColorOption?.id);
  const ratio = ratioToDecimal(SystemSettingService.getThemeConfig('ratioThumbnail', '1:1'));

  /**
   * Scrolls to a swatch. Half of the previous swatch stays visible, to show that the list scrolls both ways.
   */
  const scrollToSwatch = (index: number, animated: boolean) =>
    stripRef.current?.scrollTo({ x: Math.max(0, index - 0.5) * SWATCH_WIDTH, animated });

  return (
    <ScrollView
      key={product?.id}
      ref={stripRef}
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
            scrollToSwatch(index, true);
            onPress(colorOption);
          }}
        >
          <Image
            source={getSwatchUrl(colorOption)}
            style={[
              styles().swatch,
              { height: SWATCH_WIDTH / ratio },
              index === selectedIndex && styles().selected,
            ]}
          />
        </PressableView>
      ))}
    </ScrollView>
  );
});
