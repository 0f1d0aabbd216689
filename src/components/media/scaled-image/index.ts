export { ScaledImage, type ScaledImageProps } from './ScaledImage';
