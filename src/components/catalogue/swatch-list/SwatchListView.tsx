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
import { swatchUrl } from './swatch-url';

export interface SwatchListViewProps {
  product?: Product | null;
  onPress: (colorOption: ColorOption) => void;
  selectedColorOption?: ColorOption | null;
}

/** The colours of a product in one row. */
export const SwatchListView = memo(function SwatchListView({
  product,
  onPress,
  selectedColorOption,
}: SwatchListViewProps) {
  const strip = useRef<ScrollViewInstance>(null);
  const colorOptions = product?.colorOptions ?? [];
  const selected = colorOptions.findIndex(({ id }) => id === selectedColorOption?.id);
  const ratio = ratioToDecimal(SystemSettingService.getThemeConfig('ratioThumbnail', '1:1'));

  /** Leaves half of the previous swatch visible, to show that the strip scrolls both ways. */
  const show = (index: number, animated: boolean) =>
    strip.current?.scrollTo({ x: Math.max(0, index - 0.5) * SWATCH_WIDTH, animated });

  return (
    <ScrollView
      key={product?.id}
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles().strip}
      role="radiogroup"
      aria-label={getSingleLineTitle(product?.title)}
      onContentSizeChange={() => selected > 0 && show(selected, false)}
    >
      {colorOptions.map((colorOption, index) => (
        <PressableView
          key={keyExtractor(colorOption, index)}
          hitSlop={0}
          role="radio"
          aria-checked={index === selected}
          aria-label={colorOption.name ?? undefined}
          onPress={() => {
            show(index, true);
            onPress(colorOption);
          }}
        >
          <Image
            source={swatchUrl(colorOption)}
            style={[
              styles().swatch,
              { height: SWATCH_WIDTH / ratio },
              index === selected && styles().selected,
            ]}
          />
        </PressableView>
      ))}
    </ScrollView>
  );
});
