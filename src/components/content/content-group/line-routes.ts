import { logger } from '@/core/logger';
import type { Brand, ContentGroupLine, Department } from '@/core/records';
import type { AttemptedPathAndParams } from '@/core/routes';
import { mapContentGroupPayloadToRoute } from '@/services/linking/custom-links';
import { isDeeplinkAuthenticationRequired } from '@/services/linking/deep-links';
import { isWebAddress, openOutside, readAddress } from '@/services/linking/links';
import { NavigatorService } from '@/services/linking/navigator-service';

export type LineRoute = AttemptedPathAndParams;

export interface RouteContext {
  departments: Department[];
  brands: Brand[];
  isLoggedIn: boolean;
}

/** Where a line leads: to its link target, else to its URL, and for a guest through sign-in where needed. */
export function routeOfLine(
  { linkTargetType: type, linkTargetId, name: title, url }: ContentGroupLine,
  { departments, brands, isLoggedIn }: RouteContext,
): LineRoute | undefined {
  const route =
    mapContentGroupPayloadToRoute({ type, linkTargetId, title }, departments, brands) ??
    (url ? { path: url } : undefined);
  if (!route || isLoggedIn || !isDeeplinkAuthenticationRequired(route)) return route;
  return { routeName: 'LoginRegisterModal', params: { attemptedPathAndParams: route } };
}

async function open({ routeName, params, path }: LineRoute, externalUrlBrowser?: unknown) {
  if (routeName) return NavigatorService.navigate({ routeName, params });
  if (!path) return;
  const inDeviceBrowser = externalUrlBrowser === 'device' && isWebAddress(readAddress(path));
  return inDeviceBrowser ? openOutside(path) : NavigatorService.openURL(path);
}

export function handleRoute(route?: LineRoute, options?: { externalUrlBrowser?: unknown }) {
  if (!route) return;
  open(route, options?.externalUrlBrowser).catch((reason) => logger.warn('Content has a dead link', reason));
}
