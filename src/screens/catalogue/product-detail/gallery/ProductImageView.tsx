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

/** The pictures of the chosen colour, as wide as the screen. */
export const ProductImageView = memo(function ProductImageView({
  images,
  ratio,
  onImagePress,
}: ProductImageViewProps) {
  const carousel = useRef<PagerHandle>(null);
  const key = images.map(({ imageUrl }) => imageUrl).join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same addresses are the same list
  const shown = useMemo(() => images, [key]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another colour begins with its first picture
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
