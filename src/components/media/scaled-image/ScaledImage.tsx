import { Image, type ImageStyle } from 'expo-image';
import { useState } from 'react';
import type { StyleProp } from 'react-native';
import { contentFit, type ResizeMode } from '@/components/media/image-views';

export interface ScaledImageProps {
  uri?: string | null;
  resizeMode?: ResizeMode;
  style?: StyleProp<ImageStyle>;
}

// The room that a banner most often needs, kept until the picture has said its own.
const USUAL = 2;

/** A picture whose height follows its own proportions. */
export function ScaledImage({ uri, resizeMode, style }: ScaledImageProps) {
  const [aspectRatio, setAspectRatio] = useState<number | undefined>(USUAL);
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
