import { Image, type ImageStyle } from 'expo-image';
import { useState } from 'react';
import type { StyleProp } from 'react-native';
import { type ResizeMode, toContentFit } from '@/components/media/image-views';
import styles from '@/components/media/image-views/styles';
import { Images } from '@/theme/images';

export interface ScaledImageProps {
  uri?: string | null;
  resizeMode?: ResizeMode;
  /** Width to height of the space that is kept until the picture has loaded. */
  expectedRatio?: number;
  /** A browser loads a picture that is off the screen only when this is "eager". */
  loading?: 'lazy' | 'eager';
  /** Called once the picture has loaded or has failed to. */
  onLoadEnd?: () => void;
  style?: StyleProp<ImageStyle>;
}

/** By URL, so that a picture that is mounted again, as after a refresh, has its height at once. */
const knownRatios = new Map<string, number>();

/** A picture whose height follows its own proportions. */
export function ScaledImage({
  uri,
  resizeMode,
  expectedRatio = 2,
  loading,
  onLoadEnd,
  style,
}: ScaledImageProps) {
  const [outcome, setOutcome] = useState<{ uri: string; hasFailed?: boolean }>();
  const aspectRatio = knownRatios.get(uri ?? '') ?? expectedRatio;
  if (!uri) return <Image style={[{ aspectRatio }, style]} />;

  const isWaiting = outcome?.uri !== uri;
  if (!isWaiting && outcome.hasFailed) {
    return <Image source={Images.missingImageLarge} contentFit="cover" style={[{ aspectRatio }, style]} />;
  }
  return (
    <Image
      source={{ uri }}
      loading={loading}
      onLoadEnd={onLoadEnd}
      contentFit={toContentFit(resizeMode)}
      style={[{ aspectRatio }, isWaiting && styles().waiting, style]}
      onLoad={({ source: { width, height } }) => {
        if (width > 0 && height > 0) knownRatios.set(uri, width / height);
        setOutcome({ uri });
      }}
      onError={() => setOutcome({ uri, hasFailed: true })}
    />
  );
}
