/** Every action creator, for the layers above. */
export * from '@/core/actions';
export { fetchUserAction, loginSuccessAction, logoutUserAction } from './account/user-actions';
export {
  fetchCountriesAction,
  fetchSystemSettingsAction,
  refreshPushNotificationCountAction,
  updateCacheChecksumAction,
  updateCartAction,
} from './actions';
