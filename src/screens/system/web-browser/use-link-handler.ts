import { useRef } from 'react';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { isRecent } from '@/helpers/utils';
import { isDeeplinkAuthenticationRequired } from '@/services/linking/deep-links';
import { classifyUrl } from '@/services/linking/links';
import { NavigatorService, type RouteTarget } from '@/services/linking/navigator-service';

/**
 * How long (in ms) to ignore repeated requests for the same URL. Web views may send several requests per
 * press.
 */
const REPEAT_DURATION = 400;

/**
 * Returns a function that opens links in the matching screen or app. The function returns true if the web
 * view should load the link itself.
 */
export function useLinkHandler() {
  const { push } = useNavigator();
  const lastRequestRef = useRef({ url: '', requestedAt: 0 });

  const openRoute = ({ routeName, params }: RouteTarget) => {
    const isGuest = !stateStore.getState().userProfile.user.isLoggedIn;
    if (isGuest && isDeeplinkAuthenticationRequired({ routeName })) {
      push('LoginRegisterModal', { attemptedPathAndParams: { routeName, params } });
    } else push(routeName, params as never);
  };

  return (url: string): boolean => {
    if (url.startsWith('about:blank')) return false;
    const isWebUrl = classifyUrl(url) === 'web';
    const route = isWebUrl && NavigatorService.getRoute(url);
    if (route && route.routeName === 'WebBrowserModal') return true;

    const isRepeatedRequest =
      lastRequestRef.current.url === url && isRecent(lastRequestRef.current.requestedAt, REPEAT_DURATION);
    lastRequestRef.current = { url, requestedAt: Date.now() };
    if (isRepeatedRequest) return false;
    if (route) openRoute(route);
    else
      NavigatorService.openURL(url).catch((failure) =>
        logger.warn('Failed to open a link from a web page', failure),
      );
    return false;
  };
}
