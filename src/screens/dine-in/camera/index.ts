export { CameraContainer as CameraScreen } from './CameraContainer';
