/** Exports all action creators for screens and components. */
export * from '@/core/actions';
export { fetchUserAction, loginSuccessAction, logoutUserAction } from './account/user-actions';
export {
  fetchCountriesAction,
  fetchSystemSettingsAction,
  refreshPushNotificationCountAction,
  updateCacheChecksumAction,
  updateCartAction,
} from './actions';
