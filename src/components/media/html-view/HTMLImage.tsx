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
  /** The size given in the markup, which reserves space until the picture has loaded. */
  size?: Size;
}

function shrink({ width, height }: Size, maxWidth?: number, maxHeight?: number): Size {
  if (maxWidth !== undefined && maxHeight !== undefined) return { width: maxWidth, height: maxHeight };
  const scale = Math.min(1, (maxWidth ?? width) / width, (maxHeight ?? height) / height);
  return { width: width * scale, height: height * scale };
}

/** A picture inside HTML, at its natural size or scaled down to fit. */
export function HTMLImage({ src, alt, maxWidth, maxHeight, size }: HTMLImageProps) {
  const [ownSize, setOwnSize] = useState(size);
  const shown = ownSize && shrink(ownSize, maxWidth, maxHeight);
  return (
    <View style={styles().imageBox}>
      <Image
        source={{ uri: src }}
        // In a browser `alt` is lost once the picture has loaded. Screen readers skip a picture without a text.
        accessible={Boolean(alt)}
        accessibilityLabel={alt ?? ''}
        // To any other fit Android scales the picture down before it reports its size in `onLoad`. A box with both
        // limits does not depend on that size and has proportions of its own.
        contentFit={size || (maxWidth && maxHeight) ? 'contain' : 'fill'}
        onLoad={({ source: { width, height } }) => {
          if (!size && width > 0 && height > 0) setOwnSize({ width, height });
        }}
        style={[
          styles().image,
          // An aspect ratio instead of a height, so that it scales down in a narrow container such as a dialog.
          shown ? { width: shown.width, aspectRatio: shown.width / shown.height } : styles().unmeasured,
        ]}
      />
    </View>
  );
}
