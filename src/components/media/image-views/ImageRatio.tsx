import { Image, type ImageErrorEventData, type ImageProps, type ImageStyle } from 'expo-image';
import { useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Images } from '@/theme/images';
import { parseAspectRatio } from './aspect-ratio';
import { type ResizeMode, toContentFit } from './content-fit';
import styles from './styles';

type ImageSource = { uri?: string | null };

export interface ImageRatioProps extends Omit<ImageProps, 'source' | 'style' | 'onError' | 'resizeMode'> {
  source?: ImageSource | null;
  /** The ratio of width to height, such as "6:7". */
  ratio?: string;
  resizeMode?: ResizeMode;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ImageStyle>;
  missingImageStyle?: StyleProp<ImageStyle>;
  onError?: (event: ImageErrorEventData) => void;
}

/** An image in a box with a fixed aspect ratio, so that the layout doesn't shift when the image loads. */
export function ImageRatio({
  source,
  ratio = '1:1',
  resizeMode,
  containerStyle,
  style,
  missingImageStyle,
  onLoad,
  onError,
  ...props
}: ImageRatioProps) {
  // Store the `source` object instead of its URL, so that a new object with the same URL retries the load.
  const [failedSource, setFailedSource] = useState<ImageSource | null>(null);
  const aspectRatio = useMemo(() => parseAspectRatio(ratio), [ratio]);
  const uri = source?.uri;
  const [loadedUri, setLoadedUri] = useState<string>();
  const isLoading = uri && loadedUri !== uri && failedSource !== source;

  return (
    <View style={[styles().box, isLoading && styles().loading, { aspectRatio }, containerStyle]}>
      {uri && failedSource !== source ? (
        <Image
          recyclingKey={uri}
          contentFit={toContentFit(resizeMode)}
          {...props}
          source={{ uri }}
          style={[styles().fill, style]}
          onLoad={(event) => {
            setLoadedUri(uri);
            onLoad?.(event);
          }}
          onError={(event) => {
            setFailedSource(source);
            onError?.(event);
          }}
        />
      ) : (
        <Image
          source={Images.missingImageLarge}
          contentFit="cover"
          style={[styles().fill, missingImageStyle]}
        />
      )}
    </View>
  );
}
