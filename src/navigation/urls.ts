import {
  getPathParameters,
  type NavigatorName,
  navigators,
  type Route,
  type RouteParams,
} from '@/core/routes';
import { decodeUrlSafely } from '@/helpers/url';
import { convertPipeToNestedParams, type LinkParams } from '@/services/linking/deep-links';
import { protectedParams, toLink } from '@/services/linking/links';
import { getRoutes } from './table';
import { getVisibleTabs } from './tabs/items';
import {
  type Branch,
  findOpen,
  getRouteChain,
  open,
  type Step,
  stepsToName,
  valueAt,
  withParams,
} from './tree';

const segments = (path: string) => path.split('/').filter(Boolean);

/** The parameters that a path binds at the start of a URL, and the rest of the URL. */
function bind(path: string, address: string[]): { bound: LinkParams; rest: string[] } | undefined {
  const template = segments(path);
  const bound: LinkParams = {};
  for (const [index, part] of template.entries()) {
    const given = address[index];
    if (given === undefined || (!part.startsWith(':') && part !== given)) return;
    if (part.startsWith(':')) bound[part.slice(1)] = decodeUrlSafely(given);
  }
  return { bound, rest: address.slice(template.length) };
}

interface Match {
  steps: Step[];
  bound: LinkParams;
}

/** Every sequence of routes whose paths match a URL. */
function waysTo(navigator: NavigatorName, address: string[]): Match[] {
  return Object.entries(getRoutes(navigator)).flatMap(([name, { holds, path }]) => {
    const match = path === undefined || path.startsWith('/') ? undefined : bind(path, address);
    if (!match) return [];
    const here = path && !match.rest.length ? [{ steps: [{ name }], bound: match.bound }] : [];
    const inside = holds ? waysTo(holds, match.rest) : [];
    return [
      ...here,
      ...inside.map(({ steps, bound }) => ({
        steps: [{ name }, ...steps],
        bound: { ...match.bound, ...bound },
      })),
    ];
  });
}

const wholeAddresses = Object.values(navigators).flatMap(({ routes }) =>
  Object.entries(routes).flatMap(([name, { path }]) => (path?.startsWith('/') ? [{ name, path }] : [])),
);

/** The steps to the screen that a URL names: literal paths before parameters, shown tabs before hidden ones. */
export function stepsToAddress(root: Branch | undefined, path: string): Step[] | undefined {
  const address = segments(path);
  const shown = getVisibleTabs().map(({ key }): string => key);
  const rank = ({ steps, bound }: Match) => {
    const tab = steps[steps.findIndex(({ name }) => name === 'Main') + 1]?.name;
    const isHidden = tab !== undefined && Object.hasOwn(getRoutes('MainStack'), tab) && !shown.includes(tab);
    return Object.keys(bound).length + (isHidden ? 0.5 : 0);
  };
  const whole = wholeAddresses.flatMap(({ name, path }) => {
    const match = bind(path, address);
    const steps = match && !match.rest.length && stepsToName(root, name, undefined, true);
    return steps ? [{ steps, bound: match.bound }] : [];
  });
  const [best] = [...waysTo('RootStack', address), ...whole].sort((one, other) => rank(one) - rank(other));
  return best && withParams(best.steps, convertPipeToNestedParams(best.bound));
}

const isWritable = (value: unknown): value is string | number =>
  (typeof value === 'string' && value !== '') || typeof value === 'number';

function write(path: string, params: LinkParams | undefined) {
  const missing = getPathParameters(path).some((name) => !isWritable(valueAt(params, name)));
  if (missing) return;
  return path.replace(/:([^/]+)/g, (_, name: string) => encodeURIComponent(String(valueAt(params, name))));
}

/** A route's link parameters as a query, as far as they can be serialised. */
function query({ link = [] }: Route, params: LinkParams | undefined): LinkParams {
  const keys = link === 'anything' ? Object.keys(params ?? {}) : link;
  return Object.fromEntries(
    keys
      .filter((key) => !protectedParams.includes(key) && isWritable(valueAt(params, key)))
      .map((key) => [key, valueAt(params, key)]),
  );
}

/** The URL of the focused screen or, if it has none, of the one beneath. */
export function addressOf(root: Branch): string {
  // While a guest is asked to sign in, the URL stays that of the destination.
  const asked = findOpen(root, 'LoginRegisterModal')?.params;
  const attempted = (asked as RouteParams['LoginRegisterModal'])?.attemptedPathAndParams;
  if (attempted?.path) return `/${toLink(attempted.path, attempted.params)}`;
  // The same goes for a list that waits for an order method, so that a reload asks again and then opens it.
  const sheet = getRouteChain(root).find(({ route }) => route.name === 'OrderMethodModal')?.route.params;
  const awaited = (sheet as { awaitedSteps?: Step[] } | undefined)?.awaitedSteps;
  const tree = awaited ? open('RootStack', root, awaited, 'navigate') : root;

  for (const { navigator, route } of getRouteChain(root)) {
    const { reloadPath } = getRoutes(navigator)[route.name]!;
    const url = reloadPath && write(reloadPath, route.params as LinkParams);
    if (url) return url;
  }

  // Undefined: the enclosing route's URL covers this one. Null: this one has no URL.
  function within(navigator: NavigatorName, state: Branch, above: string): string | undefined | null {
    const last = state.index ?? state.routes.length - 1;
    const first = state.type === 'stack' ? 0 : last;
    for (const { name, params, state: inner } of state.routes.slice(first, last + 1).reverse()) {
      const route = getRoutes(navigator)[name]!;
      const own = route.path === undefined ? undefined : write(route.path, params as LinkParams);
      if (own === undefined) continue;
      const here = own.startsWith('/') ? own.slice(1) : [above, own].filter(Boolean).join('/');
      const deeper = route.holds && inner && within(route.holds, inner, here);
      if (deeper !== null) return deeper || toLink(here, query(route, params as LinkParams));
    }
    return getRoutes(navigator)[state.routes[first]!.name]!.path ? null : undefined;
  }
  return `/${within('RootStack', tree, '') ?? ''}`.replaceAll('%7C', '|');
}
