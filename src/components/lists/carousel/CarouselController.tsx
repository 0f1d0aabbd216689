import { type Ref, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Pager, type PagerHandle, type PagerProps } from '@/components/lists/pager';
import { ImageRatio, type ResizeMode } from '@/components/media/image-views';
import { ScaledImage } from '@/components/media/scaled-image';
import { t } from '@/core/locale';
import { isEmpty } from '@/core/trees';
import { ScreenWidth } from '@/theme';
import { Dots } from './Dots';
import styles from './styles';

export type CarouselImage =
  | string
  | {
      imageUrl?: string | null;
      /** A smaller one, in sight until the image has loaded. */
      previewUrl?: string | null;
      /** What a screen reader says in place of the image's position. */
      label?: string;
      style?: StyleProp<ViewStyle>;
      onPress?: () => void;
    };

export interface CarouselRefs {
  carousel?: Ref<PagerHandle>;
  container?: Ref<View>;
}

export interface CarouselProps {
  ref?: CarouselRefs;
  images?: readonly CarouselImage[] | null;
  /** For images without an `onPress` of their own. */
  onImagePress?: (image: CarouselImage, index: number) => void;
  /** Width and height, such as "6:7". */
  ratio?: string;
  resizeMode?: ResizeMode;
  /** Every image is as high as it wants to be. */
  autoHeight?: boolean;
  width?: number;
  height?: number;
  config?: Pick<
    PagerProps<CarouselImage>,
    'autoplay' | 'autoplayInterval' | 'loop' | 'firstItem' | 'scrollEnabled' | 'onSnapToItem'
  >;
  containerStyle?: StyleProp<ViewStyle>;
}

const BLANK: readonly CarouselImage[] = [''];

const addressOf = (image: CarouselImage) => (typeof image === 'string' ? image : image.imageUrl);

/** Images to swipe through, with a row of dots. One that cannot be loaded is left out. */
export function CarouselController({
  ref,
  images,
  onImagePress,
  ratio,
  resizeMode = 'cover',
  autoHeight = false,
  width = ScreenWidth(),
  height,
  config,
  containerStyle,
}: CarouselProps) {
  // A list rendered again with the same images is no new list: what failed would come and go each time.
  const list = (images ?? []).map(addressOf).join();
  const [failed, setFailed] = useState({ list, addresses: [] as unknown[] });
  if (failed.list !== list) setFailed({ list, addresses: [] });
  const shown = (images ?? []).filter((image) => !failed.addresses.includes(addressOf(image)));
  const [index, setIndex] = useState(config?.firstItem ?? 0);
  const pager = useRef<PagerHandle>(null);
  const drop = (address: string) =>
    setFailed((before) => ({ ...before, addresses: [...before.addresses, address] }));

  const setPager = (handle: PagerHandle | null) => {
    pager.current = handle;
    const given = ref?.carousel;
    if (typeof given === 'function') given(handle);
    else if (given) given.current = handle;
  };

  function drawImage(image: CarouselImage, place: number) {
    const uri = addressOf(image);
    if (typeof uri !== 'string') return null;
    const { previewUrl, label, style, onPress } = typeof image === 'string' ? {} : image;
    const press = onPress ?? (onImagePress && (() => onImagePress(image, place)));
    return (
      <PressableView
        disabled={isEmpty(image) || !press}
        role={press && !isEmpty(image) ? 'button' : 'img'}
        aria-label={label || t('ui.accessibility.picture', { value: place + 1, max: shown.length })}
        onPress={press}
        activeOpacity={onPress ? 0.2 : 1}
        style={[styles().page, style]}
      >
        {autoHeight ? (
          <ScaledImage uri={uri} resizeMode={resizeMode} />
        ) : (
          <ImageRatio
            source={{ uri }}
            placeholder={previewUrl && { uri: previewUrl }}
            placeholderContentFit="cover"
            ratio={ratio}
            resizeMode={resizeMode}
            onError={() => drop(uri)}
          />
        )}
      </PressableView>
    );
  }

  return (
    <View ref={ref?.container} style={[styles().container, containerStyle, { height }]}>
      <Pager
        ref={setPager}
        data={shown.length ? shown : BLANK}
        renderItem={drawImage}
        width={width}
        {...config}
        onSnapToItem={(next) => {
          setIndex(next);
          config?.onSnapToItem?.(next);
        }}
      />
      <Dots
        count={shown.length}
        index={Math.min(index, Math.max(shown.length - 1, 0))}
        width={width}
        onPress={(next) => pager.current?.snapToItem(next)}
      />
    </View>
  );
}
