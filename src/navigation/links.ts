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
import { getCustomRoutes, getLinkParams, hasWebScheme, isOwnHost, parseUrl } from '@/services/linking/links';
import { isPaymentReturn } from '@/services/payment/return-url';
import { addRoutesBelowNextScreen, getTree, go } from './navigate';
import { getEntryRoute, getRoutes } from './route-table';
import { isTabWithoutScreen, pressTab } from './tabs/press';
import { type Branch, isOpen, type OpenSteps, open, type Step, setLastStepParams, stepsToName } from './tree';
import { findStepsToUrl } from './urls';

/** The destination of a link, and the parameters that the link sets there. */
interface LinkTarget {
  path: string;
  params: LinkParams;
  routeName?: string;
  fixedParams?: LinkParams;
}

/**
 * Extends the steps down to a screen. Without this, a link to a stack would reopen its last screen instead of
 * its first.
 */
function extendToScreen(navigator: NavigatorName, [step, ...rest]: Step[]): Step[] {
  const { holds } = getRoutes(navigator)[step!.name]!;
  if (!holds) return [step!];
  const childSteps = rest.length
    ? rest
    : [{ name: getEntryRoute(holds, step!.params), params: step!.params }];
  return [step!, ...extendToScreen(holds, childSteps)];
}

const isPointsPage = ({ name }: Step) => name === 'Points' || name === 'PointsHistory';

/**
 * Finds the steps to a link by the paths in the route table or, if none matches, by the route name in the
 * deep-link table.
 */
function findStepsToLink(tree: Branch | undefined, { path, params, routeName, fixedParams }: LinkTarget) {
  const deeplink = findDeeplink(path);
  const targetName = routeName ?? deeplink?.entry.routeName ?? '';
  const steps = findStepsToUrl(tree, path) ?? stepsToName(tree, targetName, undefined, true);
  if (!steps || (steps.some(isPointsPage) && SystemSettingService.getThemeConfig('hideLoyaltyPoints', false)))
    return;
  const { name, params: pathParams } = steps.at(-1)!;
  const linkParams = getLinkParams(name, { ...params, ...deeplink?.params, ...pathParams }, fixedParams);
  return extendToScreen('RootStack', setLastStepParams(steps, linkParams));
}

/**
 * Returns the page to open after a payment. Wallets identify the order by its UUID, if at all. After a failed
 * payment, customers can pay again from the cart. At a table, they do so from the shop's landing page,
 * because the cart there contains only items that have not been ordered.
 */
function getPathAfterPayment({ uuid, failed }: LinkParams) {
  // Open the order instead if the customer is signed out, because the cart is not available before the
  // sign-in.
  if (failed && stateStore.getState().userProfile.user.isLoggedIn)
    return OrderMethodService.getOrderMethod().commerceType === 'dineIn' ? 'shop' : 'cart';
  const [orderUuid] = [uuid].flat();
  return orderUuid ? `user/orders/${encodeURIComponent(orderUuid)}` : 'user/orders';
}

/**
 * Creates the function that opens links. A link that arrives while the app is loading is stored until the app
 * is ready. Guests are asked to sign in first if the destination requires it.
 */
export function authenticableNavigationBlock(openSteps: OpenSteps, openTabWithoutScreen = pressTab) {
  return function openPath(requestedLink: string): boolean {
    // Restore the scheme of a web URL, which was removed when the URL was stored during launch.
    const link = isOwnHost(requestedLink.split('/')[0]!) ? `https://${requestedLink}` : requestedLink;
    const { host, path, params: query, scheme } = parseUrl(link);
    const isWeb = hasWebScheme({ scheme });
    if (!path || (isWeb && !isOwnHost(host))) return false;

    const originalPath = isWeb ? `${host}/${path}` : path;
    const { app, userProfile } = stateStore.getState();
    if (!app.ready) {
      stateStore.dispatch(setAppInitialRoute(originalPath, query));
      return true;
    }
    if (app.initialRoute) stateStore.dispatch(clearAppInitialRoute());

    const tree = getTree();
    const isFromPayment = isPaymentReturn(path);
    // Ignore the link while the payment page is open, because that page detects the outcome itself.
    if (isFromPayment && tree && isOpen(tree, 'HtmlPaymentForm')) return true;

    const isWebShopLink = isWeb || /^[a-z]{2}-[A-Z]{2}\//.test(path);
    const params = isWebShopLink ? sanitizedFilters(query) : query;
    const mappedLink: MappedLink = mapCustomLinkToRoute({
      path: isWeb ? link : path,
      params,
      customRoutes: getCustomRoutes(),
    }) ?? { path, params: convertPipeToNestedParams(params) };
    const target = { ...mappedLink, path: mappedLink.path ?? '' };

    const steps = findStepsToLink(tree, target);
    // Check every step, because a page that requires a sign-in may have a second URL below one of the tabs.
    const destinations = [target, ...(steps ?? []).map(({ name }) => ({ routeName: name }))];
    if (!userProfile.user.isLoggedIn && destinations.some(isDeeplinkAuthenticationRequired)) {
      // Store the original link if it has fixed parameters, because only matching the link again restores
      // them.
      const attemptedPathAndParams = target.fixedParams
        ? { path: originalPath, params: query }
        : { path: target.path, params: target.params };
      return openSteps([
        { name: 'MainApp' },
        { name: 'App' },
        { name: 'LoginRegisterModal', params: { attemptedPathAndParams } },
      ]);
    }
    if (steps) {
      const targetName = steps.at(-1)!.name;
      return isTabWithoutScreen(targetName) ? openTabWithoutScreen(targetName) : openSteps(steps);
    }
    // Stay on the current screen if the app is open. Otherwise, the system terminated the app during the
    // payment, so open the order or the cart.
    if (isFromPayment) return Boolean(tree && isOpen(tree, 'App')) || openPath(getPathAfterPayment(query));
    // Open other pages of the brand's site in the web view.
    return isWeb && openSteps([{ name: 'WebBrowserModal', params: { pageUrl: link } }]);
  };
}

export const openLink = authenticableNavigationBlock(go);

/** Restores the back stack from its URLs after a reload. */
export const restoreBackStack = (urls: readonly string[]) =>
  addRoutesBelowNextScreen((tree) => {
    let treeBelow = tree;
    const addSteps: OpenSteps = (steps, mode = 'navigate') => {
      // Skip pages that require a sign-in.
      if (steps.at(-1)!.name !== 'LoginRegisterModal') treeBelow = open('RootStack', treeBelow, steps, mode);
      return true;
    };
    // Skip tabs without a screen, because pressing them would navigate while the tree is still being built.
    const addLink = authenticableNavigationBlock(addSteps, () => true);
    for (const url of urls) addLink(url);
    return treeBelow;
  });
