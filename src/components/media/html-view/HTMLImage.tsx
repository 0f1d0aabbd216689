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
  /** The size from the HTML attributes. It reserves the space until the image has loaded. */
  size?: Size;
}

function scaleDownToFit({ width, height }: Size, maxWidth?: number, maxHeight?: number): Size {
  if (maxWidth !== undefined && maxHeight !== undefined) return { width: maxWidth, height: maxHeight };
  const scale = Math.min(1, (maxWidth ?? width) / width, (maxHeight ?? height) / height);
  return { width: width * scale, height: height * scale };
}

/** An image inside HTML, at its natural size or scaled down to fit. */
export function HTMLImage({ src, alt, maxWidth, maxHeight, size }: HTMLImageProps) {
  const [imageSize, setImageSize] = useState(size);
  const displaySize = imageSize && scaleDownToFit(imageSize, maxWidth, maxHeight);
  return (
    <View style={styles().imageBox}>
      <Image
        source={{ uri: src }}
        // Set the label explicitly, because `alt` gets lost in browsers once the image has loaded. Screen
        // readers skip images without a label.
        accessible={Boolean(alt)}
        accessibilityLabel={alt ?? ''}
        // Use `fill` to measure an image, because Android reports the size of a downscaled copy with all
        // other values. If no measurement is needed, `contain` keeps the proportions.
        contentFit={size || (maxWidth && maxHeight) ? 'contain' : 'fill'}
        onLoad={({ source: { width, height } }) => {
          if (!size && width > 0 && height > 0) setImageSize({ width, height });
        }}
        style={[
          styles().image,
          // Set the aspect ratio instead of the height, so that the image shrinks in a narrow container such
          // as a dialog.
          displaySize
            ? { width: displaySize.width, aspectRatio: displaySize.width / displaySize.height }
            : styles().unmeasured,
        ]}
      />
    </View>
  );
}
