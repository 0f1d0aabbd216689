import { type Ref, useRef, useState } from 'react';
import { type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Pager, type PagerHandle, type PagerProps } from '@/components/lists/pager';
import { aspectRatioOf, ImageRatio, type ResizeMode } from '@/components/media/image-views';
import { ScaledImage } from '@/components/media/scaled-image';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import { ScreenWidth } from '@/theme';
import { Dots } from './Dots';
import styles from './styles';

export type CarouselImage =
  | string
  | {
      imageUrl?: string | null;
      /** A smaller version, shown until the image has loaded. */
      previewUrl?: string | null;
      /** What a screen reader says in place of the image's position. */
      label?: string;
      style?: StyleProp<ViewStyle>;
      onPress?: () => void;
    };

export interface CarouselRefs {
  carousel?: Ref<PagerHandle>;
  container?: Ref<ViewInstance>;
}

export interface CarouselProps {
  ref?: CarouselRefs;
  images?: readonly CarouselImage[] | null;
  /** For images without an `onPress` of their own. */
  onImagePress?: (image: CarouselImage, index: number) => void;
  /** Width and height, such as "6:7". */
  ratio?: string;
  resizeMode?: ResizeMode;
  /** Each image keeps its own aspect ratio. */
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

const urlOf = (image: CarouselImage) => (typeof image === 'string' ? image : image.imageUrl);

/** Swipeable images with page dots. An image that fails to load is left out. */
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
  // Compared by URLs, so that a re-render with an equal list does not bring failed images back.
  const list = (images ?? []).map(urlOf).join();
  const [failed, setFailed] = useState({ list, urls: [] as unknown[] });
  if (failed.list !== list) setFailed({ list, urls: [] });
  const shown = (images ?? []).filter((image) => !failed.urls.includes(urlOf(image)));
  const [index, setIndex] = useState(config?.firstItem ?? 0);
  // On a poor connection the others would hold up the picture that the customer looks at.
  const [arrived, setArrived] = useState<readonly string[]>([]);
  const arrive = (url: string) => setArrived((before) => (before.includes(url) ? before : [...before, url]));
  const hasFirst = arrived.length > 0 || failed.urls.length > 0;
  const next = shown[(index + 1) % shown.length];
  const isNextThere = next !== undefined && arrived.includes(urlOf(next) ?? '');
  const pager = useRef<PagerHandle>(null);
  const drop = (url: string) => setFailed((before) => ({ ...before, urls: [...before.urls, url] }));

  const setPager = (handle: PagerHandle | null) => {
    pager.current = handle;
    const given = ref?.carousel;
    if (typeof given === 'function') given(handle);
    else if (given) given.current = handle;
  };

  function renderImage(image: CarouselImage, place: number) {
    const uri = urlOf(image);
    if (typeof uri !== 'string') return null;
    const { previewUrl, label, style, onPress } = typeof image === 'string' ? {} : image;
    const press = onPress ?? (onImagePress && (() => onImagePress(image, place)));
    const mayLoad = hasFirst || place === index;
    const picture = autoHeight ? (
      // The tallest page sets the height, which must not change while the customer swipes.
      <ScaledImage
        uri={mayLoad ? uri : undefined}
        resizeMode={resizeMode}
        expectedRatio={aspectRatioOf(ratio)}
        loading="eager"
        onLoadEnd={() => arrive(uri)}
      />
    ) : !mayLoad ? null : (
      <ImageRatio
        source={{ uri }}
        onLoadEnd={() => arrive(uri)}
        placeholder={previewUrl && { uri: previewUrl }}
        placeholderContentFit="cover"
        ratio={ratio}
        resizeMode={resizeMode}
        // The slides turn only once the next one has loaded, and some browsers would wait until it is in sight.
        loading={config?.autoplay && image === next ? 'eager' : undefined}
        onError={() => drop(uri)}
      />
    );
    // Without any picture there is nothing to press or to speak of.
    if (isEmpty(image)) return <View style={[styles().page, style]}>{picture}</View>;
    return (
      <PressableView
        disabled={!press}
        role={press ? 'button' : 'img'}
        aria-label={label || t('ui.accessibility.picture', { value: place + 1, max: shown.length })}
        onPress={press}
        activeOpacity={onPress ? 0.2 : 1}
        style={[styles().page, style]}
      >
        {picture}
      </PressableView>
    );
  }

  return (
    <View ref={ref?.container} style={[styles().container, containerStyle, { height }]}>
      <Pager
        ref={setPager}
        data={shown.length ? shown : BLANK}
        renderItem={renderImage}
        width={width}
        {...config}
        autoplay={config?.autoplay && isNextThere}
        onSnapToItem={(place) => {
          setIndex(place);
          config?.onSnapToItem?.(place);
        }}
      />
      <Dots
        count={shown.length}
        index={Math.min(index, Math.max(shown.length - 1, 0))}
        width={width}
        onPress={(place) => pager.current?.snapToItem(place)}
      />
    </View>
  );
}
