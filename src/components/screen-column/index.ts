export { ScreenColumn } from './ScreenColumn';
