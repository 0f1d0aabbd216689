import { Image, type ImageStyle } from 'expo-image';
import { useState } from 'react';
import type { StyleProp } from 'react-native';
import { type ResizeMode, toContentFit } from '@/components/media/image-views';
import styles from '@/components/media/image-views/styles';
import { Images } from '@/theme/images';

export interface ScaledImageProps {
  uri?: string | null;
  resizeMode?: ResizeMode;
  /** The aspect ratio of the space that is reserved until the image has loaded. */
  expectedRatio?: number;
  /** Browsers only load images outside the viewport if this is "eager". */
  loading?: 'lazy' | 'eager';
  /** Called when the image has loaded or failed to load. */
  onLoadEnd?: () => void;
  style?: StyleProp<ImageStyle>;
}

/**
 * The aspect ratios of loaded images by URL. They give an image the right height immediately when it is
 * remounted, for example after a refresh.
 */
const cachedAspectRatios = new Map<string, number>();

/** An image whose height adapts to its own aspect ratio. */
export function ScaledImage({
  uri,
  resizeMode,
  expectedRatio = 2,
  loading,
  onLoadEnd,
  style,
}: ScaledImageProps) {
  const [loadResult, setLoadResult] = useState<{ uri: string; hasFailed?: boolean }>();
  const aspectRatio = cachedAspectRatios.get(uri ?? '') ?? expectedRatio;
  if (!uri) return <Image style={[{ aspectRatio }, style]} />;

  const isLoading = loadResult?.uri !== uri;
  if (!isLoading && loadResult.hasFailed) {
    return <Image source={Images.missingImageLarge} contentFit="cover" style={[{ aspectRatio }, style]} />;
  }
  return (
    <Image
      source={{ uri }}
      loading={loading}
      onLoadEnd={onLoadEnd}
      contentFit={toContentFit(resizeMode)}
      style={[{ aspectRatio }, isLoading && styles().loading, style]}
      onLoad={({ source: { width, height } }) => {
        if (width > 0 && height > 0) cachedAspectRatios.set(uri, width / height);
        setLoadResult({ uri });
      }}
      onError={() => setLoadResult({ uri, hasFailed: true })}
    />
  );
}
