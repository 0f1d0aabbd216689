export { StoreDetailContainer as StoreDetailScreen } from './StoreDetailContainer';
