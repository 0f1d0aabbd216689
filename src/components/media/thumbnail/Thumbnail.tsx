import { Image } from 'expo-image';
import { View } from 'react-native';
import type { Picture } from '@/core/records';
import { color, hexToHsl } from '@/theme';
import styles from './styles';

export interface ThumbnailProps {
  image?: Picture | null;
  /** The colour of the swatch. If the colour is missing, nothing is rendered. */
  hexValue?: string | null;
}

/** A small round colour swatch, covered by the colour's image if there is one. */
export function Thumbnail({ image, hexValue }: ThumbnailProps) {
  if (!hexValue) return null;
  const { s, l } = hexToHsl(hexValue);
  const borderColor = s < 10 && l > 95 ? color('input.default.border') : hexValue;
  return (
    <View style={[styles().swatch, { backgroundColor: hexValue, borderColor }]}>
      {image && (
        <Image source={image.versions?.mobileThumbSquare} contentFit="contain" style={styles().image} />
      )}
    </View>
  );
}
