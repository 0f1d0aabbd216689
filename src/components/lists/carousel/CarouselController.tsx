import { type Ref, useRef, useState } from 'react';
import { type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Pager, type PagerHandle, type PagerProps } from '@/components/lists/pager';
import { ImageRatio, parseAspectRatio, type ResizeMode } from '@/components/media/image-views';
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
      /** The URL of a smaller version, which is shown until the image has loaded. */
      previewUrl?: string | null;
      /** The label for screen readers. Defaults to the image's position in the carousel. */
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
  /** Called for images that have no `onPress`. */
  onImagePress?: (image: CarouselImage, index: number) => void;
  /** The aspect ratio, such as "6:7". */
  ratio?: string;
  resizeMode?: ResizeMode;
  /** Whether each image keeps its own aspect ratio instead of `ratio`. */
  autoHeight?: boolean;
  width?: number;
  height?: number;
  config?: Pick<
    PagerProps<CarouselImage>,
    'autoplay' | 'autoplayInterval' | 'loop' | 'firstItem' | 'scrollEnabled' | 'onSnapToItem'
  >;
  containerStyle?: StyleProp<ViewStyle>;
}

// A carousel without images shows a single blank page.
const BLANK_PAGES: readonly CarouselImage[] = [''];

const getImageUrl = (image: CarouselImage) => (typeof image === 'string' ? image : image.imageUrl);

/** Swipeable images with page dots. Images that fail to load are removed. */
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
  // Compare the image lists by their URLs. Otherwise, a re-render with an equal list would restore the failed
  // images.
  const listKey = (images ?? []).map(getImageUrl).join();
  const [failedImages, setFailedImages] = useState({ listKey, urls: [] as unknown[] });
  if (failedImages.listKey !== listKey) setFailedImages({ listKey, urls: [] });
  const visibleImages = (images ?? []).filter((image) => !failedImages.urls.includes(getImageUrl(image)));
  const [index, setIndex] = useState(config?.firstItem ?? 0);
  // Load the visible image first, because the others would delay it on a slow connection.
  const [loadedUrls, setLoadedUrls] = useState<readonly string[]>([]);
  const addLoadedUrl = (url: string) =>
    setLoadedUrls((previousUrls) => (previousUrls.includes(url) ? previousUrls : [...previousUrls, url]));
  const canLoadOtherImages = loadedUrls.length > 0 || failedImages.urls.length > 0;
  const nextImage = visibleImages[(index + 1) % visibleImages.length];
  const isNextImageLoaded = nextImage !== undefined && loadedUrls.includes(getImageUrl(nextImage) ?? '');
  const pagerRef = useRef<PagerHandle>(null);
  const removeFailedImage = (url: string) =>
    setFailedImages((previousState) => ({ ...previousState, urls: [...previousState.urls, url] }));

  const setPagerRef = (handle: PagerHandle | null) => {
    pagerRef.current = handle;
    const forwardedRef = ref?.carousel;
    if (typeof forwardedRef === 'function') forwardedRef(handle);
    else if (forwardedRef) forwardedRef.current = handle;
  };

  function renderImage(image: CarouselImage, position: number) {
    const uri = getImageUrl(image);
    if (typeof uri !== 'string') return null;
    const { previewUrl, label, style, onPress } = typeof image === 'string' ? {} : image;
    const handlePress = onPress ?? (onImagePress && (() => onImagePress(image, position)));
    const canLoad = canLoadOtherImages || position === index;
    const imageElement = autoHeight ? (
      // Load all images eagerly. The tallest image determines the carousel's height, which must not change
      // during a swipe.
      <ScaledImage
        uri={canLoad ? uri : undefined}
        resizeMode={resizeMode}
        expectedRatio={parseAspectRatio(ratio)}
        loading="eager"
        onLoadEnd={() => addLoadedUrl(uri)}
      />
    ) : !canLoad ? null : (
      <ImageRatio
        source={{ uri }}
        onLoadEnd={() => addLoadedUrl(uri)}
        placeholder={previewUrl && { uri: previewUrl }}
        placeholderContentFit="cover"
        ratio={ratio}
        resizeMode={resizeMode}
        // Autoplay waits for the next image, so load that image eagerly. Some browsers only load visible
        // images by default.
        loading={config?.autoplay && image === nextImage ? 'eager' : undefined}
        onError={() => removeFailedImage(uri)}
      />
    );
    // A blank page needs no press handler and no label.
    if (isEmpty(image)) return <View style={[styles().page, style]}>{imageElement}</View>;
    return (
      <PressableView
        disabled={!handlePress}
        role={handlePress ? 'button' : 'img'}
        aria-label={
          label || t('ui.accessibility.picture', { value: position + 1, max: visibleImages.length })
        }
        onPress={handlePress}
        activeOpacity={onPress ? 0.2 : 1}
        style={[styles().page, style]}
      >
        {imageElement}
      </PressableView>
    );
  }

  return (
    <View ref={ref?.container} style={[styles().container, containerStyle, { height }]}>
      <Pager
        ref={setPagerRef}
        data={visibleImages.length ? visibleImages : BLANK_PAGES}
        renderItem={renderImage}
        width={width}
        {...config}
        autoplay={config?.autoplay && isNextImageLoaded}
        onSnapToItem={(position) => {
          setIndex(position);
          config?.onSnapToItem?.(position);
        }}
      />
      <Dots
        count={visibleImages.length}
        index={Math.min(index, Math.max(visibleImages.length - 1, 0))}
        width={width}
        onPress={(position) => pagerRef.current?.snapToItem(position)}
      />
    </View>
  );
}
