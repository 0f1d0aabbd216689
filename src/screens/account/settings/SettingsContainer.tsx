/*
 * Passes the sign-in data, the customer and the cart from the Redux store to the settings
 * controller.
 */
import { useAppSelector } from '@/core/store';
import { SettingsController } from './SettingsController';

export function SettingsContainer() {
  const auth = useAppSelector(({ login }) => login.auth);
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  const cart = useAppSelector((state) => state.cart.cart);
  return <SettingsController auth={auth} user={user} cart={cart} />;
}
