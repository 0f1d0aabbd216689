/*
 * Renders a product's colours as a horizontally scrolling radio group. Each option that isn't null
 * gets its own styles, built from its colour and whether it is selected. A press only reports the
 * option's id through `selectColor`. The component keeps no state, so the mark moves once the
 * parent passes a new `selectedColor`.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { getSwatchColor } from '@/components/catalogue/swatch-list';
import { HorizontalScrollView } from '@/components/lists/horizontal-scroll-view';
import type { ColorOption } from '@/core/records';
import styles, { WHITE } from './styles';

export interface SwatchPickerProps {
  /** The accessibility label of the colour group. */
  label?: string;
  colorOptions?: readonly (ColorOption | null | undefined)[] | null;
  selectedColor?: ColorOption | null;
  selectColor: (id: number) => void;
}

/** Lets customers select one of a product's colours. */
export function SwatchPicker({ label, colorOptions, selectedColor, selectColor }: SwatchPickerProps) {
  return (
    <HorizontalScrollView
      role="radiogroup"
      aria-label={label}
      style={styles().strip}
      contentContainerStyle={styles().swatches}
    >
      {colorOptions?.map((option) => {
        if (!option) return null;
        // Compares ids, so `selectedColor` may be a different object from the one in the list.
        // Without a selected colour, the right side is undefined and no option is checked.
        const isSelected = option.id === selectedColor?.id;
        // A missing hex value gives white, whereas a malformed one such as 'red' gives the grey
        // fallback of `getSwatchColor`.
        const sheet = styles({
          color: option.hexValue ? getSwatchColor(option.hexValue) : WHITE,
          isSelected,
        });
        const imageUrl = option.swatch?.versions?.mobileThumbSquare;
        return (
          <PressableView
            key={option.id}
            role="radio"
            aria-checked={isSelected}
            aria-label={option.name ?? undefined}
            activeOpacity={0.5}
            onPress={() => selectColor(option.id)}
            style={sheet.box}
          >
            <View style={sheet.square}>
              {imageUrl ? <Image source={{ uri: imageUrl }} style={sheet.image} /> : null}
            </View>
          </PressableView>
        );
      })}
    </HorizontalScrollView>
  );
}
