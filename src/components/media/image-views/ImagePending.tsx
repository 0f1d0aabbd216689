import { Image, type ImageProps, type ImageStyle } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, View } from 'react-native';
import { Images } from '@/theme/images';
import { type ResizeMode, toContentFit } from './content-fit';
import styles from './styles';

export interface ImagePendingProps extends Omit<ImageProps, 'source' | 'style' | 'resizeMode'> {
  source?: { uri?: string | null } | null;
  /** The style of both the box and the image inside it. */
  style?: StyleProp<ImageStyle>;
  resizeMode?: ResizeMode;
  missingImageStyleOverride?: StyleProp<ImageStyle>;
}

/** Shows an image, or a placeholder if the image is missing or fails to load. */
export function ImagePending({
  source,
  style,
  resizeMode = 'contain',
  missingImageStyleOverride,
  ...props
}: ImagePendingProps) {
  const [failedUri, setFailedUri] = useState<string>();
  const uri = source?.uri;
  return (
    <View style={style}>
      {uri && uri !== failedUri ? (
        <Image
          {...props}
          source={{ uri }}
          contentFit={toContentFit(resizeMode)}
          style={style}
          onError={() => setFailedUri(uri)}
        />
      ) : (
        <View style={styles().missing}>
          <Image
            source={Images.missingImageLarge}
            style={[styles().missingImage, missingImageStyleOverride]}
          />
        </View>
      )}
    </View>
  );
}
