export { EmptyScreen, type EmptyScreenButton, type EmptyScreenProps } from './EmptyScreen';
