import { OrderMethodService } from '@/core/order-method';
import type { NavigatorName, Route } from '@/core/routes';
import { routesOf } from './table';
import type { Opening, Step } from './tree';

function routeAtEnd(navigator: NavigatorName, [step, ...rest]: readonly Step[]): Route | undefined {
  const route = step && routesOf(navigator)[step.name];
  return route?.holds && rest.length ? routeAtEnd(route.holds, rest) : route;
}

function needsOrderMethod(steps: readonly Step[]) {
  const route = routeAtEnd('RootStack', steps);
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
  (opening: Opening): Opening =>
  (steps, way, replaced) => {
    if (!needsOrderMethod(steps)) return opening(steps, way, replaced);
    const params = { onContinue: () => opening(steps, way), awaitedSteps: steps };
    const sheet = { name: 'OrderMethodModal', params };
    return opening([{ name: 'MainApp' }, { name: 'App' }, sheet], 'navigate', replaced);
  };
