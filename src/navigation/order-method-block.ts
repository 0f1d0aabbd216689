import { OrderMethodService } from '@/core/order-method';
import { findTargetRoute, type OpenSteps, type Step } from './tree';

function needsOrderMethod(steps: readonly Step[]) {
  const route = findTargetRoute(steps);
  return (
    route?.screen === 'ProductsScreen' &&
    route.header !== 'none' &&
    route.header?.middle === 'orderMethod' &&
    OrderMethodService.getAvailableOrderMethod().length > 0 &&
    !OrderMethodService.isValid()
  );
}

/**
 * Opens the order method selection before a product list that requires an order method, and the list
 * afterwards. Otherwise, the header of the list would redirect the customer to the shop home.
 */
export const orderMethodNavigationBlock =
  (openSteps: OpenSteps): OpenSteps =>
  (steps, mode, replacedKey) => {
    if (!needsOrderMethod(steps)) return openSteps(steps, mode, replacedKey);
    const params = { onContinue: () => openSteps(steps, mode), awaitedSteps: steps };
    const modalStep = { name: 'OrderMethodModal', params };
    return openSteps([{ name: 'MainApp' }, { name: 'App' }, modalStep], 'navigate', replacedKey);
  };
