import { useRef } from 'react';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { isRecent } from '@/helpers/utils';
import { isDeeplinkAuthenticationRequired } from '@/services/linking/deep-links';
import { classifyUrl } from '@/services/linking/links';
import { NavigatorService, type RouteTarget } from '@/services/linking/navigator-service';

/** Ignore repeated requests within this time (in ms), because web views may send several per press. */
const REPEAT_DURATION = 400;

/**
 * Returns a function that opens links in the matching screen or app. It returns true for links that the web
 * view should load itself.
 */
export function useLinkHandler() {
  const { push } = useNavigator();
  const lastRequestRef = useRef({ url: '', at: 0 });

  const openRoute = ({ routeName, params }: RouteTarget) => {
    const isGuest = !stateStore.getState().userProfile.user.isLoggedIn;
    if (isGuest && isDeeplinkAuthenticationRequired({ routeName })) {
      push('LoginRegisterModal', { attemptedPathAndParams: { routeName, params } });
    } else push(routeName, params as never);
  };

  return (url: string): boolean => {
    if (url.startsWith('about:blank')) return false;
    const isWeb = classifyUrl(url) === 'web';
    const route = isWeb && NavigatorService.getRoute(url);
    if (route && route.routeName === 'WebBrowserModal') return true;

    const isRepeated =
      lastRequestRef.current.url === url && isRecent(lastRequestRef.current.at, REPEAT_DURATION);
    lastRequestRef.current = { url, at: Date.now() };
    if (isRepeated) return false;
    if (route) openRoute(route);
    else
      NavigatorService.openURL(url).catch((failure) =>
        logger.warn('Failed to open a link from a web page', failure),
      );
    return false;
  };
}
