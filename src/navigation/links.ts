import { clearAppInitialRoute, setAppInitialRoute } from '@/core/actions';
import type { NavigatorName } from '@/core/routes';
import { stateStore } from '@/core/store';
import { type MappedLink, mapCustomLinkToRoute, sanitizedFilters } from '@/services/linking/custom-links';
import {
  convertPipeToNestedParams,
  findDeeplink,
  isDeeplinkAuthenticationRequired,
  type LinkParams,
} from '@/services/linking/deep-links';
import { customRoutes, isOwnHost, isWebAddress, paramsOfLink, readAddress } from '@/services/linking/links';
import { getTree, go, openFirstAbove } from './navigate';
import { firstOf, routesOf } from './table';
import { isEmptyTab, pressTab } from './tabs/press';
import { type Branch, type Opening, open, type Step, stepsToName, withParams } from './tree';
import { stepsToAddress } from './urls';

/** Where a link leads, with what it may set there. */
interface Target {
  path: string;
  params: LinkParams;
  routeName?: string;
  fixedParams?: LinkParams;
}

/** Coupons of a customer once shared their address with the coupons on offer. */
function currentPath({ path, params }: MappedLink) {
  const isOwned = params.couponTokenId && /^user\/coupons\/[^/]+$/.test(path ?? '');
  return isOwned ? `user/my-coupons/${encodeURIComponent(params.couponTokenId)}` : (path ?? '');
}

/** A link names a page, not whatever was last open in its stack. */
function downToScreen(navigator: NavigatorName, [step, ...rest]: Step[]): Step[] {
  const { holds } = routesOf(navigator)[step!.name]!;
  if (!holds) return [step!];
  const inside = rest.length ? rest : [{ name: firstOf(holds), params: step!.params }];
  return [step!, ...downToScreen(holds, inside)];
}

/** By the path when the route table knows it, else by the name that the table of links gives it. */
function stepsToLink(tree: Branch | undefined, { path, params, routeName, fixedParams }: Target) {
  const listed = findDeeplink(path);
  const named = routeName ?? listed?.entry.routeName ?? '';
  const way = stepsToAddress(tree, path) ?? stepsToName(tree, named);
  if (!way) return;
  const { name, params: bound } = way.at(-1)!;
  const allowed = paramsOfLink(name, { ...params, ...listed?.params, ...bound }, fixedParams);
  return downToScreen('RootStack', withParams(way, allowed));
}

/**
 * Stands between links and the application: a link that comes too early waits for the loading sequence, and a
 * guest signs in before he gets where that is needed.
 */
export function authenticableNavigationBlock(opening: Opening, openEmptyTab = pressTab) {
  return (given: string): boolean => {
    // A web address that has waited comes without its scheme.
    const link = isOwnHost(given.split('/')[0]!) ? `https://${given}` : given;
    const { host, path, params: query, scheme } = readAddress(link);
    const isWeb = isWebAddress({ scheme });
    if (!path || (isWeb && !isOwnHost(host))) return false;

    const asGiven = isWeb ? `${host}/${path}` : path;
    const { app, userProfile } = stateStore.getState();
    if (!app.ready) {
      stateStore.dispatch(setAppInitialRoute(asGiven, query));
      return true;
    }
    if (app.initialRoute) stateStore.dispatch(clearAppInitialRoute());

    const isOfWebShop = isWeb || /^[a-z]{2}-[A-Z]{2}\//.test(path);
    const params = isOfWebShop ? sanitizedFilters(query) : query;
    const mapped: MappedLink = mapCustomLinkToRoute({
      path: isWeb ? link : path,
      params,
      customRoutes: customRoutes(),
    }) ?? { path, params: convertPipeToNestedParams(params) };
    const target = { ...mapped, path: currentPath(mapped) };

    const steps = stepsToLink(getTree(), target);
    // Some places have a second address, through a tab.
    const way = [target, ...(steps ?? []).map(({ name }) => ({ routeName: name }))];
    if (!userProfile.user.isLoggedIn && way.some(isDeeplinkAuthenticationRequired)) {
      // The theme's fixed parameters come back only with the link that its rule matches.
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
      return isEmptyTab(last) ? openEmptyTab(last) : opening(steps);
    }
    // A page of the brand's site that the application has no screen for.
    return isWeb && opening([{ name: 'WebBrowserModal', params: { pageUrl: link } }]);
  };
}

export const openLink = authenticableNavigationBlock(go);

/** Gives a page that is loaded again the places back that it had, by their addresses. */
export const layBeneath = (addresses: readonly string[]) =>
  openFirstAbove((tree) => {
    let ground = tree;
    const add: Opening = (steps, way = 'navigate') => {
      // Nobody was there who would have to sign in first.
      if (steps.at(-1)!.name !== 'LoginRegisterModal') ground = open('RootStack', ground, steps, way);
      return true;
    };
    // A press on a tab would navigate while the tree is still being built.
    const lay = authenticableNavigationBlock(add, () => true);
    for (const address of addresses) lay(address);
    return ground;
  });
