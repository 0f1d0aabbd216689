export { ImageViewerController as ImageViewerScreen } from './ImageViewerController';
