import { Image, type ImageStyle } from 'expo-image';
import { useState } from 'react';
import type { StyleProp } from 'react-native';
import { contentFit, type ResizeMode } from '@/components/media/image-views';

export interface ScaledImageProps {
  uri?: string | null;
  resizeMode?: ResizeMode;
  /** The aspect ratio of the space reserved until the picture has loaded. */
  expectedRatio?: number;
  style?: StyleProp<ImageStyle>;
}

/** A picture whose height follows its own proportions. */
export function ScaledImage({ uri, resizeMode, expectedRatio = 2, style }: ScaledImageProps) {
  const [aspectRatio, setAspectRatio] = useState<number | undefined>(expectedRatio);
  return (
    <Image
      source={uri ? { uri } : null}
      contentFit={contentFit(resizeMode)}
      style={[{ aspectRatio }, style]}
      onLoad={({ source: { width, height } }) => {
        if (width > 0 && height > 0) setAspectRatio(width / height);
      }}
    />
  );
}
