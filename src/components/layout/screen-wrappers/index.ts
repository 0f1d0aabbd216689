export { connectHandleBackButtonView } from './connect-handle-back-button-view';
export { withNavigationControlByCommerceTypeChange } from './with-navigation-control-by-commerce-type-change';
