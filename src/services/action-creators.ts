/** Every change of the store by name, for the rooms above. */
export * from '@/core/actions';
export * from './actions';
export { fetchUserAction, loginSuccessAction, logoutUserAction } from './user-actions';
