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
  /** The width and height from the HTML attributes, which reserve space until the image has loaded. */
  size?: Size;
}

function getDisplaySize({ width, height }: Size, maxWidth?: number, maxHeight?: number): Size {
  if (maxWidth !== undefined && maxHeight !== undefined) return { width: maxWidth, height: maxHeight };
  const scale = Math.min(1, (maxWidth ?? width) / width, (maxHeight ?? height) / height);
  return { width: width * scale, height: height * scale };
}

/** An image inside HTML, at its natural size or scaled down to fit. */
export function HTMLImage({ src, alt, maxWidth, maxHeight, size }: HTMLImageProps) {
  const [imageSize, setImageSize] = useState(size);
  const displaySize = imageSize && getDisplaySize(imageSize, maxWidth, maxHeight);
  return (
    <View style={styles().imageBox}>
      <Image
        source={{ uri: src }}
        // Set the label explicitly, because `alt` gets lost in browsers once the image has loaded. Screen
        // readers skip images without a label.
        accessible={Boolean(alt)}
        accessibilityLabel={alt ?? ''}
        // Use `fill` if the image has to be measured, because Android otherwise reports the size of a
        // downscaled copy. Images with a given size need no measurement, and `contain` keeps their
        // proportions.
        contentFit={size || (maxWidth && maxHeight) ? 'contain' : 'fill'}
        onLoad={({ source: { width, height } }) => {
          if (!size && width > 0 && height > 0) setImageSize({ width, height });
        }}
        style={[
          styles().image,
          // Set the aspect ratio instead of the height, so that the image keeps its proportions when a narrow
          // container, such as a dialog, shrinks it.
          displaySize
            ? { width: displaySize.width, aspectRatio: displaySize.width / displaySize.height }
            : styles().unmeasured,
        ]}
      />
    </View>
  );
}
