import { Image, type ImageErrorEventData, type ImageProps, type ImageStyle } from 'expo-image';
import { useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Images } from '@/theme/images';
import { aspectRatioOf } from './aspect-ratio';
import { type ResizeMode, toContentFit } from './content-fit';
import styles from './styles';

type Source = { uri?: string | null };

export interface ImageRatioProps extends Omit<ImageProps, 'source' | 'style' | 'onError' | 'resizeMode'> {
  source?: Source | null;
  /** Width and height, such as "6:7". */
  ratio?: string;
  resizeMode?: ResizeMode;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ImageStyle>;
  missingImageStyle?: StyleProp<ImageStyle>;
  onError?: (event: ImageErrorEventData) => void;
}

/** A picture in a box of fixed aspect ratio, so that nothing shifts when it loads. */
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
  // A new `source` object retries the load, also with the same URL.
  const [failed, setFailed] = useState<Source | null>(null);
  const aspectRatio = useMemo(() => aspectRatioOf(ratio), [ratio]);
  const uri = source?.uri;
  const [shown, setShown] = useState<string>();
  const isWaiting = uri && shown !== uri && failed !== source;

  return (
    <View style={[styles().box, isWaiting && styles().waiting, { aspectRatio }, containerStyle]}>
      {uri && failed !== source ? (
        <Image
          recyclingKey={uri}
          contentFit={toContentFit(resizeMode)}
          {...props}
          source={{ uri }}
          style={[styles().fill, style]}
          onLoad={(event) => {
            setShown(uri);
            onLoad?.(event);
          }}
          onError={(event) => {
            setFailed(source);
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
