export { type StoreActions, StoreButtons } from './StoreButtons';
export { useStoreActions } from './use-store-actions';
