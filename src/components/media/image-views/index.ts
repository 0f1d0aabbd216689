export { ImageBase64 } from '@/components/media/image-base64';
export { parseAspectRatio } from './aspect-ratio';
export { type ResizeMode, toContentFit } from './content-fit';
export { ImageContainer, type ImageContainerProps } from './ImageContainer';
export { ImagePending, type ImagePendingProps } from './ImagePending';
export { ImageRatio, type ImageRatioProps } from './ImageRatio';
export { ImageThumbnail } from './ImageThumbnail';
