/*
 * Passes the route params on to the controller as its props.
 */
import { useRouteParams } from '@/core/navigator';
import { CheckoutCompleteController } from './CheckoutCompleteController';

export function CheckoutCompleteContainer() {
  return <CheckoutCompleteController {...useRouteParams<'CheckoutComplete'>()} />;
}
