import { Image } from 'expo-image';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { swatchColor } from '@/components/catalogue/swatch-list';
import { Strip } from '@/components/lists/strip';
import type { ColorOption } from '@/core/records';
import styles, { WHITE } from './styles';

export interface SwatchPickerProps {
  /** Names the group for screen readers. */
  label?: string;
  colorOptions?: readonly (ColorOption | null | undefined)[] | null;
  selectedColor?: ColorOption | null;
  selectColor: (id: number) => void;
}

/** A strip with the colours that a product comes in. */
export function SwatchPicker({ label, colorOptions, selectedColor, selectColor }: SwatchPickerProps) {
  return (
    <Strip
      role="radiogroup"
      aria-label={label}
      style={styles().strip}
      contentContainerStyle={styles().swatches}
    >
      {colorOptions?.map((option) => {
        if (!option) return null;
        const isSelected = option.id === selectedColor?.id;
        const sheet = styles({ color: option.hexValue ? swatchColor(option.hexValue) : WHITE, isSelected });
        const picture = option.swatch?.versions?.mobileThumbSquare;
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
              {picture ? <Image source={{ uri: picture }} style={sheet.picture} /> : null}
            </View>
          </PressableView>
        );
      })}
    </Strip>
  );
}
