/** Every change of the store by name, for the rooms above. */
export * from '@/core/actions';
export {
  fetchCountriesAction,
  fetchSystemSettingsAction,
  refreshPushNotificationCountAction,
  updateCacheChecksumAction,
  updateCartAction,
} from './actions';
export { fetchUserAction, loginSuccessAction, logoutUserAction } from './user-actions';
