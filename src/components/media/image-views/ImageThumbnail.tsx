/*
 * Crops an image to 60 by 60, unless `style` sets another size.
 */
import { ImagePending, type ImagePendingProps } from './ImagePending';

export function ImageThumbnail({ source, style }: Pick<ImagePendingProps, 'source' | 'style'>) {
  return <ImagePending source={source} resizeMode="cover" style={[{ width: 60, height: 60 }, style]} />;
}
