export { ImageBase64, type ImageBase64Props } from './ImageBase64';
