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
 * Asks for an order method before a product list opens, if the list requires one. Otherwise, the list's
 * header would redirect the customer to the shop home.
 */
export const orderMethodNavigationBlock =
  (openSteps: OpenSteps): OpenSteps =>
  (steps, mode, replacedKey) => {
    if (!needsOrderMethod(steps)) return openSteps(steps, mode, replacedKey);
    const params = { onContinue: () => openSteps(steps, mode), awaitedSteps: steps };
    const modalStep = { name: 'OrderMethodModal', params };
    return openSteps([{ name: 'MainApp' }, { name: 'App' }, modalStep], 'navigate', replacedKey);
  };
