import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';
import styles from './styles';

interface Size {
  width: number;
  height: number;
}

export interface HTMLImageProps {
  src: string;
  alt?: string;
  maxWidth?: number;
  maxHeight?: number;
  /** The size in the markup, which keeps the picture's place until it has loaded. */
  size?: Size;
}

function shrink({ width, height }: Size, maxWidth?: number, maxHeight?: number): Size {
  if (maxWidth !== undefined && maxHeight !== undefined) return { width: maxWidth, height: maxHeight };
  const scale = Math.min(1, (maxWidth ?? width) / width, (maxHeight ?? height) / height);
  return { width: width * scale, height: height * scale };
}

/** A picture within a text: as large as it is, unless there is less space. */
export function HTMLImage({ src, alt, maxWidth, maxHeight, size }: HTMLImageProps) {
  const [ownSize, setOwnSize] = useState(size);
  const shown = ownSize && shrink(ownSize, maxWidth, maxHeight);
  return (
    <View style={styles().imageBox}>
      <Image
        source={{ uri: src }}
        // In a browser `alt` is lost once the picture has loaded; without a text it is skipped when read aloud.
        accessible={Boolean(alt)}
        accessibilityLabel={alt ?? ''}
        contentFit="contain"
        // A picture made smaller while it loads would report the smaller size.
        allowDownscaling={false}
        onLoad={({ source: { width, height } }) => {
          if (!size && width > 0 && height > 0) setOwnSize({ width, height });
        }}
        style={[
          styles().image,
          // Where there is less space than that, as in a dialog, it keeps its proportions.
          shown ? { width: shown.width, aspectRatio: shown.width / shown.height } : styles().unmeasured,
        ]}
      />
    </View>
  );
}
