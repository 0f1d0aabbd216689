export { StoreLocatorContainer as StoreLocatorScreen } from './StoreLocatorContainer';
