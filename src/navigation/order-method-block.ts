import { OrderMethodService } from '@/core/order-method';
import { type OpenSteps, routeAtEnd, type Step } from './tree';

function needsOrderMethod(steps: readonly Step[]) {
  const route = routeAtEnd(steps);
  return (
    route?.screen === 'ProductsScreen' &&
    route.header !== 'none' &&
    route.header?.middle === 'orderMethod' &&
    OrderMethodService.getAvailableOrderMethod().length > 0 &&
    !OrderMethodService.isValid()
  );
}

/**
 * Asks for the order method before a product list that depends on it, and opens the list afterwards. Without one
 * the list's header would send the customer to the shop home.
 */
export const orderMethodNavigationBlock =
  (opening: OpenSteps): OpenSteps =>
  (steps, way, replaced) => {
    if (!needsOrderMethod(steps)) return opening(steps, way, replaced);
    const params = { onContinue: () => opening(steps, way), awaitedSteps: steps };
    const sheet = { name: 'OrderMethodModal', params };
    return opening([{ name: 'MainApp' }, { name: 'App' }, sheet], 'navigate', replaced);
  };
