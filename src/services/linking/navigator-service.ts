import { navigator, setGlobalNavigator } from '@/core/navigator';
import { type AttemptedPathAndParams, isRouteName, type RouteName } from '@/core/routes';
import { stateStore } from '@/core/store';
import { mapCustomLinkToRoute, sanitizedFilters } from './custom-links';
import { findDeeplink, isDeeplinkAuthenticationRequired, type LinkParams } from './deep-links';
import {
  classifyUrl,
  customRoutes,
  getLinkParams,
  hasWebScheme,
  isOwnHost,
  isSiteHost,
  openOutside,
  parseUrl,
  toLink,
} from './links';

export interface RouteTarget {
  routeName: RouteName;
  params: LinkParams;
}

async function orFail(opened: boolean | Promise<boolean>, name: string) {
  if (!(await opened)) throw new Error(`NavigatorService.${name}: invalid route`);
  return true;
}

/** Opens a route by its name, or a path as if a link had named it. */
async function navigate({ routeName = '', path = '', params }: AttemptedPathAndParams = {}) {
  const opened = path
    ? navigator.openLink(toLink(path, params))
    : isRouteName(routeName) && navigator.navigate(routeName, params as never);
  return orFail(opened, 'navigate');
}

/** The route of a URL; false when it belongs to another application. */
function getRoute(url: string): RouteTarget | false {
  const address = parseUrl(url);
  if (address.scheme && !['inside', 'web'].includes(classifyUrl(url))) return false;
  const isWeb = hasWebScheme(address);
  const route = mapCustomLinkToRoute({
    path: isWeb ? url : address.path,
    params: sanitizedFilters(address.params),
    customRoutes: customRoutes(),
    conditions: { isForeign: isWeb && !isOwnHost(address.host) },
  });
  if (route?.routeName) {
    return {
      routeName: route.routeName,
      params: getLinkParams(route.routeName, route.params, route.fixedParams),
    };
  }
  if (!isWeb) {
    const listed = findDeeplink(route?.path ?? '');
    if (!listed) return false;
    const { routeName } = listed.entry;
    return { routeName, params: getLinkParams(routeName, { ...route?.params, ...listed.params }) };
  }
  const pageUrl = isSiteHost(address.host) ? url.replace(/(\?[^#]*)?(#.*)?$/s, '?webview=1$2') : url;
  return { routeName: 'WebBrowserModal', params: { pageUrl } };
}

/** Opens a URL on its screen, in the in-app browser, or outside the application. */
async function openURL(given: string, { params = {} }: { params?: LinkParams } = {}) {
  const { target, ...further } = params;
  // A link without a scheme names a host, or a screen of the application.
  const url = given.replace(/^(?=\/\/)/, 'https:');
  const kind = parseUrl(url).scheme ? classifyUrl(url) : 'inside';
  if (target === '_blank' && kind !== 'inside') return orFail(openOutside(url), 'openURL');
  const route = getRoute(url);
  if (!route) return orFail(kind === 'inside' ? navigator.openLink(url) : openOutside(url), 'openURL');

  const isGuest = !stateStore.getState().userProfile.user?.isLoggedIn;
  const destination = { routeName: route.routeName, params: { ...route.params, ...further } };
  const opened =
    isGuest && isDeeplinkAuthenticationRequired(destination)
      ? navigator.navigate('LoginRegisterModal', { attemptedPathAndParams: destination })
      : navigator.navigate(destination.routeName, destination.params as never);
  return orFail(opened, 'openURL');
}

/** Navigation for code outside screens. */
export const NavigatorService = {
  setRef: setGlobalNavigator,
  back: () => navigator.back(),
  navigate,
  getRoute,
  openURL,
};
