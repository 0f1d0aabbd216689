import { memo, useEffect, useMemo, useRef } from 'react';
import { View } from 'react-native';
import CarouselController from '@/components/lists/carousel';
import type { PagerHandle } from '@/components/lists/pager';

export interface ProductImageViewProps {
  images: readonly { imageUrl: string; previewUrl?: string | null }[];
  /** Width and height, such as "1:1". */
  ratio: string;
  onImagePress: (url: string) => void;
}

/** The full-width gallery of the selected colour. */
export const ProductImageView = memo(function ProductImageView({
  images,
  ratio,
  onImagePress,
}: ProductImageViewProps) {
  const carousel = useRef<PagerHandle>(null);
  const key = images.map(({ imageUrl }) => imageUrl).join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list changes only when its URLs do
  const shown = useMemo(() => images, [key]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another colour starts at its first image
  useEffect(() => {
    if (carousel.current?.currentIndex) carousel.current.snapToItem(0, false);
  }, [key]);

  return (
    <View style={{ overflow: 'hidden' }}>
      <CarouselController
        ref={{ carousel }}
        images={shown}
        ratio={ratio}
        onImagePress={(image) => typeof image === 'object' && image.imageUrl && onImagePress(image.imageUrl)}
      />
    </View>
  );
});
