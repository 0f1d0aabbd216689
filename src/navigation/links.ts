import { clearAppInitialRoute, setAppInitialRoute } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import type { NavigatorName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { type MappedLink, mapCustomLinkToRoute, sanitizedFilters } from '@/services/linking/custom-links';
import {
  convertPipeToNestedParams,
  findDeeplink,
  isDeeplinkAuthenticationRequired,
  type LinkParams,
} from '@/services/linking/deep-links';
import { customRoutes, getLinkParams, hasWebScheme, isOwnHost, parseUrl } from '@/services/linking/links';
import { isPaymentReturn } from '@/services/payment/return-url';
import { getTree, go, openFirstAbove } from './navigate';
import { entranceOf, getRoutes } from './table';
import { isTabWithoutScreen, pressTab } from './tabs/press';
import { type Branch, isOpen, type OpenSteps, open, type Step, stepsToName, withParams } from './tree';
import { stepsToAddress } from './urls';

/** Where a link leads, with what it may set there. */
interface Target {
  path: string;
  params: LinkParams;
  routeName?: string;
  fixedParams?: LinkParams;
}

/** A link opens its stack's first screen, not the one that was last open. */
function downToScreen(navigator: NavigatorName, [step, ...rest]: Step[]): Step[] {
  const { holds } = getRoutes(navigator)[step!.name]!;
  if (!holds) return [step!];
  const inside = rest.length ? rest : [{ name: entranceOf(holds, step!.params), params: step!.params }];
  return [step!, ...downToScreen(holds, inside)];
}

const isPointsPage = ({ name }: Step) => name === 'Points' || name === 'PointsHistory';

/** Resolves by the route table's paths, else by the route name in the deep-link table. */
function stepsToLink(tree: Branch | undefined, { path, params, routeName, fixedParams }: Target) {
  const listed = findDeeplink(path);
  const named = routeName ?? listed?.entry.routeName ?? '';
  const way = stepsToAddress(tree, path) ?? stepsToName(tree, named, undefined, true);
  if (!way || (way.some(isPointsPage) && SystemSettingService.getThemeConfig('hideLoyaltyPoints', false)))
    return;
  const { name, params: bound } = way.at(-1)!;
  const allowed = getLinkParams(name, { ...params, ...listed?.params, ...bound }, fixedParams);
  return downToScreen('RootStack', withParams(way, allowed));
}

/**
 * Wallets name the order by its uuid, if at all. After a refusal the customer can pay again from the cart, or from the
 * shop's landing page at a table, where the cart holds only what has not been ordered.
 */
function pathAfterPayment({ uuid, failed }: LinkParams) {
  // Whoever has to sign in first has no cart yet, and finds it by the order.
  if (failed && stateStore.getState().userProfile.user.isLoggedIn)
    return OrderMethodService.getOrderMethod().commerceType === 'dineIn' ? 'shop' : 'cart';
  const [name] = [uuid].flat();
  return name ? `user/orders/${encodeURIComponent(name)}` : 'user/orders';
}

/**
 * The gate for links: one that arrives during start-up is kept until the application is ready, and a guest
 * signs in first where the destination requires it.
 */
export function authenticableNavigationBlock(opening: OpenSteps, openEmptyTab = pressTab) {
  return function openPath(given: string): boolean {
    // A web URL that was kept during start-up has lost its scheme.
    const link = isOwnHost(given.split('/')[0]!) ? `https://${given}` : given;
    const { host, path, params: query, scheme } = parseUrl(link);
    const isWeb = hasWebScheme({ scheme });
    if (!path || (isWeb && !isOwnHost(host))) return false;

    const asGiven = isWeb ? `${host}/${path}` : path;
    const { app, userProfile } = stateStore.getState();
    if (!app.ready) {
      stateStore.dispatch(setAppInitialRoute(asGiven, query));
      return true;
    }
    if (app.initialRoute) stateStore.dispatch(clearAppInitialRoute());

    const tree = getTree();
    const isReturn = isPaymentReturn(path);
    // The pay page hears the outcome by itself.
    if (isReturn && tree && isOpen(tree, 'HtmlPaymentForm')) return true;

    const isOfWebShop = isWeb || /^[a-z]{2}-[A-Z]{2}\//.test(path);
    const params = isOfWebShop ? sanitizedFilters(query) : query;
    const mapped: MappedLink = mapCustomLinkToRoute({
      path: isWeb ? link : path,
      params,
      customRoutes: customRoutes(),
    }) ?? { path, params: convertPipeToNestedParams(params) };
    const target = { ...mapped, path: mapped.path ?? '' };

    const steps = stepsToLink(tree, target);
    // Some screens have a second URL through a tab, so every step is checked.
    const way = [target, ...(steps ?? []).map(({ name }) => ({ routeName: name }))];
    if (!userProfile.user.isLoggedIn && way.some(isDeeplinkAuthenticationRequired)) {
      // The theme's fixed parameters are only restored by matching the original link again.
      const attemptedPathAndParams = target.fixedParams
        ? { path: asGiven, params: query }
        : { path: target.path, params: target.params };
      return opening([
        { name: 'MainApp' },
        { name: 'App' },
        { name: 'LoginRegisterModal', params: { attemptedPathAndParams } },
      ]);
    }
    if (steps) {
      const last = steps.at(-1)!.name;
      return isTabWithoutScreen(last) ? openEmptyTab(last) : opening(steps);
    }
    // Without the application, the system has ended it while the customer was at the wallet.
    if (isReturn) return Boolean(tree && isOpen(tree, 'App')) || openPath(pathAfterPayment(query));
    // A page of the brand's site that the application has no screen for.
    return isWeb && opening([{ name: 'WebBrowserModal', params: { pageUrl: link } }]);
  };
}

export const openLink = authenticableNavigationBlock(go);

/** Restores the back stack from its URLs after a reload. */
export const restoreBackStack = (addresses: readonly string[]) =>
  openFirstAbove((tree) => {
    let beneath = tree;
    const add: OpenSteps = (steps, way = 'navigate') => {
      // Screens that need a sign-in are skipped.
      if (steps.at(-1)!.name !== 'LoginRegisterModal') beneath = open('RootStack', beneath, steps, way);
      return true;
    };
    // A press on a tab would navigate while the tree is still being built.
    const addRoute = authenticableNavigationBlock(add, () => true);
    for (const address of addresses) addRoute(address);
    return beneath;
  });
