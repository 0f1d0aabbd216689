import { memo, useEffect, useMemo, useRef } from 'react';
import { View } from 'react-native';
import CarouselController from '@/components/lists/carousel';
import type { PagerHandle } from '@/components/lists/pager';

export interface ProductImageViewProps {
  images: readonly { imageUrl: string; previewUrl?: string | null }[];
  /** Aspect ratio of the images, such as "1:1". */
  ratio: string;
  onImagePress: (url: string) => void;
}

/** Renders the images of the selected colour in a full-width carousel. */
export const ProductImageView = memo(function ProductImageView({
  images,
  ratio,
  onImagePress,
}: ProductImageViewProps) {
  const carouselRef = useRef<PagerHandle>(null);
  const imagesKey = images.map(({ imageUrl }) => imageUrl).join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: update the list only if a URL changes
  const stableImages = useMemo(() => images, [imagesKey]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: return to the first image of a new colour
  useEffect(() => {
    if (carouselRef.current?.currentIndex) carouselRef.current.snapToItem(0, false);
  }, [imagesKey]);

  return (
    <View style={{ overflow: 'hidden' }}>
      <CarouselController
        ref={{ carousel: carouselRef }}
        images={stableImages}
        ratio={ratio}
        onImagePress={(image) => typeof image === 'object' && image.imageUrl && onImagePress(image.imageUrl)}
      />
    </View>
  );
});
