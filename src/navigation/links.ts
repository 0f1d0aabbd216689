import { clearAppInitialRoute, setAppInitialRoute } from '@/core/actions';
import { isDeepEqual } from '@/core/json';
import { OrderMethodService } from '@/core/order-method';
import type { AttemptedPathAndParams, NavigatorName, RouteParams } from '@/core/routes';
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
import { isPaymentReturnPath } from '@/services/payment/return-url';
import { addRoutesBelowNextScreen, getTree, go } from './navigate';
import { getEntryRoute, getRoutes } from './route-table';
import { isTabWithoutScreen, pressTab } from './tabs/press';
import {
  type Branch,
  findOpenRoute,
  isRouteOpen,
  type OpenSteps,
  openRoute,
  type Step,
  setLastStepParams,
  stepsToName,
} from './tree';
import { findStepsToUrl } from './urls';

/** A link to one of the app's own paths, or to a page of the shop's site. */
interface ShopLink {
  url: string;
  isWebUrl: boolean;
  path: string;
  params: LinkParams;
  /** A path or, for a page of the shop's site, a URL. */
  linkWithoutQuery: string;
}

/** A link's destination and the parameters to open it with. */
interface LinkTarget {
  path: string;
  params: LinkParams;
  routeName?: string;
  fixedParams?: LinkParams;
}

/** Parses a link. Returns undefined if it leads neither into the app nor to the shop's site. */
function parseShopLink(link: string): ShopLink | undefined {
  // Add the missing scheme to links such as "www.shop.example/sale", which editors type into banners.
  const url = isOwnHost(link.split('/')[0]!) ? `https://${link}` : link;
  const { host, path, params, scheme } = parseUrl(url);
  const isWebUrl = hasWebScheme({ scheme });
  if (!path || (isWebUrl && !isOwnHost(host))) return undefined;
  return { url, isWebUrl, path, params, linkWithoutQuery: isWebUrl ? `https://${host}/${path}` : path };
}

/**
 * Adds the missing steps if the given steps lead to a navigator instead of a screen. Otherwise, a link to a
 * stack would reopen the screen that the customer last visited there.
 */
function extendStepsToScreen(navigator: NavigatorName, [step, ...rest]: Step[]): Step[] {
  const { holds } = getRoutes(navigator)[step!.name]!;
  if (!holds) return [step!];
  const childSteps = rest.length
    ? rest
    : [{ name: getEntryRoute(holds, step!.params), params: step!.params }];
  return [step!, ...extendStepsToScreen(holds, childSteps)];
}

const isPointsPage = ({ name }: Step) => name === 'Points' || name === 'PointsHistory';

/**
 * Finds the steps to a link's destination. Searches the route table by path first, and then by the route name
 * from the deep-link table.
 */
function findStepsToTarget(tree: Branch | undefined, { path, params, routeName, fixedParams }: LinkTarget) {
  const deeplink = findDeeplink(path);
  const targetName = routeName ?? deeplink?.entry.routeName ?? '';
  const steps = findStepsToUrl(tree, path) ?? stepsToName(tree, targetName, undefined, true);
  if (!steps || (steps.some(isPointsPage) && SystemSettingService.getThemeConfig('hideLoyaltyPoints', false)))
    return;
  const { name, params: pathParams } = steps.at(-1)!;
  const linkParams = getLinkParams(name, { ...params, ...deeplink?.params, ...pathParams }, fixedParams);
  return extendStepsToScreen('RootStack', setLastStepParams(steps, linkParams));
}

/** Returns whether a sign-in is open that leads to the given destination. */
function isSignInOpenFor(tree: Branch | undefined, destination: AttemptedPathAndParams) {
  const params = tree && findOpenRoute(tree, 'LoginRegisterModal')?.params;
  return isDeepEqual((params as RouteParams['LoginRegisterModal'])?.attemptedPathAndParams, destination);
}

/**
 * Finds the steps to a link's screen, or to the sign-in if the customer is a guest and the screen requires an
 * account.
 */
function findStepsToLink(tree: Branch | undefined, link: ShopLink) {
  const { url, isWebUrl, path } = link;
  const isWebShopLink = isWebUrl || /^[a-z]{2}-[A-Z]{2}\//.test(path);
  const params = isWebShopLink ? sanitizedFilters(link.params) : link.params;
  const mappedLink: MappedLink = mapCustomLinkToRoute({
    path: isWebUrl ? url : path,
    params,
    customRoutes: getCustomRoutes(),
  }) ?? { path, params: convertPipeToNestedParams(params) };
  const target = { ...mappedLink, path: mappedLink.path ?? '' };

  const steps = findStepsToTarget(tree, target);
  // Check the route names as well, because the deep-link table doesn't contain every URL of a page that
  // requires a sign-in.
  const destinations = [target, ...(steps ?? []).map(({ name }) => ({ routeName: name }))];
  const isGuest = !stateStore.getState().userProfile.user.isLoggedIn;
  if (!isGuest || !destinations.some(isDeeplinkAuthenticationRequired)) return steps;

  // If a custom route has added fixed parameters, store the original link. Links can't set these parameters
  // themselves, so the link has to match the custom route again after the sign-in.
  const attemptedPathAndParams = target.fixedParams
    ? { path: link.linkWithoutQuery, params: link.params }
    : { path: target.path, params: target.params };
  // Omit the parameters if the open sign-in already leads there, because they would restart the sign-in.
  // Customers tap the same link again to return from WhatsApp or from their e-mails.
  const signInParams = isSignInOpenFor(tree, attemptedPathAndParams) ? undefined : { attemptedPathAndParams };
  return [{ name: 'MainApp' }, { name: 'App' }, { name: 'LoginRegisterModal', params: signInParams }];
}

/**
 * Returns the path of the page to open after a payment:
 * - after a successful payment, the order, or the order list if the link doesn't contain the order's UUID
 * - after a failed payment, the cart, where the customer can pay again
 * - after a failed dine-in payment, the shop's landing page, because the dine-in cart omits ordered items
 */
function getPathAfterPayment({ uuid, failed }: LinkParams) {
  // Don't open the cart if the customer is signed out, because it is available only after the sign-in.
  if (failed && stateStore.getState().userProfile.user.isLoggedIn)
    return OrderMethodService.getOrderMethod().commerceType === 'dineIn' ? 'shop' : 'cart';
  const [orderUuid] = [uuid].flat();
  return orderUuid ? `user/orders/${encodeURIComponent(orderUuid)}` : 'user/orders';
}

/** Creates a function that opens links. The function stores links that arrive while the app is loading. */
export function authenticableNavigationBlock(openSteps: OpenSteps) {
  return function openPath(requestedLink: string): boolean {
    const link = parseShopLink(requestedLink);
    if (!link) return false;
    const { app } = stateStore.getState();
    if (!app.ready) {
      stateStore.dispatch(setAppInitialRoute(link.linkWithoutQuery, link.params));
      return true;
    }
    if (app.initialRoute) stateStore.dispatch(clearAppInitialRoute());

    const tree = getTree();
    const isPaymentReturnLink = isPaymentReturnPath(link.path);
    // Ignore the link while the payment page is open, because that page detects the payment's outcome itself.
    if (isPaymentReturnLink && tree && isRouteOpen(tree, 'HtmlPaymentForm')) return true;

    const steps = findStepsToLink(tree, link);
    if (steps) {
      const targetName = steps.at(-1)!.name;
      return isTabWithoutScreen(targetName) ? pressTab(targetName) : openSteps(steps);
    }
    // After a payment, stay on the current screen if the app is still open. If the system terminated the app
    // during the payment, open the order or the cart instead.
    if (isPaymentReturnLink)
      return Boolean(tree && isRouteOpen(tree, 'App')) || openPath(getPathAfterPayment(link.params));
    // Open all other pages of the brand's site in the web view, because they have no app screen.
    return link.isWebUrl && openSteps([{ name: 'WebBrowserModal', params: { pageUrl: link.url } }]);
  };
}

export const openLink = authenticableNavigationBlock(go);

/** Restores the back stack from its URLs after a reload. */
export const restoreBackStack = (urls: readonly string[]) =>
  addRoutesBelowNextScreen((tree) => {
    let restoredTree = tree;
    for (const url of urls) {
      const link = parseShopLink(url);
      const steps = link && findStepsToLink(tree, link);
      // Skip pages that would ask the customer to sign in, and tabs without a screen.
      if (steps && !steps.some(({ name }) => name === 'LoginRegisterModal' || isTabWithoutScreen(name)))
        restoredTree = openRoute('RootStack', restoredTree, steps, 'navigate');
    }
    return restoredTree;
  });
