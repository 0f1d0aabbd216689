import { navigator, setGlobalNavigator } from '@/core/navigator';
import { type AttemptedPathAndParams, isRouteName, type RouteName } from '@/core/routes';
import { stateStore } from '@/core/store';
import { mapCustomLinkToRoute, sanitizedFilters } from './custom-links';
import { findDeeplink, isDeeplinkAuthenticationRequired, type LinkParams } from './deep-links';
import {
  classifyUrl,
  getCustomRoutes,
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

async function throwUnlessOpened(result: boolean | Promise<boolean>, methodName: string) {
  if (!(await result)) throw new Error(`NavigatorService.${methodName}: invalid route`);
  return true;
}

/** Opens a route by its name, or opens a path as if it were a link. */
async function navigate({ routeName = '', path = '', params }: AttemptedPathAndParams = {}) {
  const result = path
    ? navigator.openLink(toLink(path, params))
    : isRouteName(routeName) && navigator.navigate(routeName, params as never);
  return throwUnlessOpened(result, 'navigate');
}

/** Returns the route that a URL opens, or false if the app has no route for it. */
function getRoute(url: string): RouteTarget | false {
  const parsedUrl = parseUrl(url);
  if (parsedUrl.scheme && !['inside', 'web'].includes(classifyUrl(url))) return false;
  const isWebUrl = hasWebScheme(parsedUrl);
  const mappedLink = mapCustomLinkToRoute({
    path: isWebUrl ? url : parsedUrl.path,
    params: sanitizedFilters(parsedUrl.params),
    customRoutes: getCustomRoutes(),
    conditions: { isForeign: isWebUrl && !isOwnHost(parsedUrl.host) },
  });
  if (mappedLink?.routeName) {
    return {
      routeName: mappedLink.routeName,
      params: getLinkParams(mappedLink.routeName, mappedLink.params, mappedLink.fixedParams),
    };
  }
  if (!isWebUrl) {
    const deepLink = findDeeplink(mappedLink?.path ?? '');
    if (!deepLink) return false;
    const { routeName } = deepLink.entry;
    return { routeName, params: getLinkParams(routeName, { ...mappedLink?.params, ...deepLink.params }) };
  }
  const pageUrl = isSiteHost(parsedUrl.host) ? url.replace(/(\?[^#]*)?(#.*)?$/s, '?webview=1$2') : url;
  return { routeName: 'WebBrowserModal', params: { pageUrl } };
}

/** Opens a URL on the matching screen, in the in-app browser or outside the app. */
async function openURL(link: string, { params = {} }: { params?: LinkParams } = {}) {
  const { target, ...extraParams } = params;
  // Add the missing scheme to URLs such as "//example.com/path".
  const url = link.replace(/^(?=\/\/)/, 'https:');
  const urlType = parseUrl(url).scheme ? classifyUrl(url) : 'inside';
  if (target === '_blank' && urlType !== 'inside') return throwUnlessOpened(openOutside(url), 'openURL');
  const route = getRoute(url);
  if (!route)
    return throwUnlessOpened(urlType === 'inside' ? navigator.openLink(url) : openOutside(url), 'openURL');

  const isGuest = !stateStore.getState().userProfile.user?.isLoggedIn;
  const destination = { routeName: route.routeName, params: { ...route.params, ...extraParams } };
  const result =
    isGuest && isDeeplinkAuthenticationRequired(destination)
      ? navigator.navigate('LoginRegisterModal', { attemptedPathAndParams: destination })
      : navigator.navigate(destination.routeName, destination.params as never);
  return throwUnlessOpened(result, 'openURL');
}

/** Navigates from code outside of screens. */
export const NavigatorService = {
  setRef: setGlobalNavigator,
  back: () => navigator.back(),
  navigate,
  getRoute,
  openURL,
};
