/*
 * Passes the route's parameters on to the controller as props.
 */
import { useRouteParams } from '@/core/navigator';
import { StoreLocatorController } from './StoreLocatorController';

export function StoreLocatorContainer() {
  return <StoreLocatorController {...useRouteParams<'StoreLocatorHome'>()} />;
}
