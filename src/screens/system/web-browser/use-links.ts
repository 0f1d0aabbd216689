import { useRef } from 'react';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { isRecent } from '@/helpers/utils';
import { isDeeplinkAuthenticationRequired } from '@/services/linking/deep-links';
import { classifyUrl } from '@/services/linking/links';
import { NavigatorService, type RouteTarget } from '@/services/linking/navigator-service';

/** A web view may ask several times for one press. */
const ONE_PRESS = 400;

/** Decides whether a link of a page opens in the web view; if not, it has been opened where it belongs. */
export function useLinks() {
  const { push } = useNavigator();
  const last = useRef({ url: '', at: 0 });

  const open = ({ routeName, params }: RouteTarget) => {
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

    const isRepeated = last.current.url === url && isRecent(last.current.at, ONE_PRESS);
    last.current = { url, at: Date.now() };
    if (isRepeated) return false;
    if (route) open(route);
    else
      NavigatorService.openURL(url).catch((failure) =>
        logger.warn('A link of a page leads nowhere', failure),
      );
    return false;
  };
}
