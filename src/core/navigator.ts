import { createContext, useContext, useEffect, useState } from 'react';
import type { ParamsOf, RouteName } from './routes';

type End = () => void;

/**
 * A screen's navigator is relative to that screen: it looks names up in the screen's stack first, and `back`
 * closes that screen even when another one has opened above it.
 */
export interface Navigator<Own extends RouteName = RouteName> {
  /**
   * Opens a route, or returns to it and merges the parameters when it is already open with the same path
   * parameters. Returns whether a route of this name was found.
   */
  navigate<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Opens a route above the present one, even when it is open already. */
  push<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Opens a route as the only one of its navigator, with no way back. */
  reset<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Opens a route and removes this screen in the same step, so that going back skips it. */
  replace<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Closes the screen; a second call does nothing. */
  back(): void;
  /** Returns the screen's stack to its first route. */
  popToTop(): void;
  /** Merges parameters into the screen's route, which updates its header. */
  setParams(params: Partial<ParamsOf<Own>>): void;
  isFocused(): boolean;
  /** Calls at once when the screen is focused already. */
  onFocus(listener: () => void): End;
  onBlur(listener: () => void): End;
  /** Opens a path of the application or one of its own links, as if it had come from outside. */
  openLink(link: string): boolean;
}

let current: Navigator | null = null;

/** Installs the global navigator; the `navigation` layer calls it at start. */
export function setGlobalNavigator(navigator: Navigator | null) {
  current = navigator;
}

const nothing = () => {};

/**
 * For code outside components; it acts from the top screen, and does nothing before the application is
 * rendered.
 */
export const navigator: Navigator = {
  navigate: (name, params) => current?.navigate(name, params) ?? false,
  push: (name, params) => current?.push(name, params) ?? false,
  reset: (name, params) => current?.reset(name, params) ?? false,
  replace: (name, params) => current?.replace(name, params) ?? false,
  back: () => current?.back(),
  popToTop: () => current?.popToTop(),
  setParams: (params) => current?.setParams(params),
  isFocused: () => current?.isFocused() ?? false,
  onFocus: (listener) => current?.onFocus(listener) ?? nothing,
  onBlur: (listener) => current?.onBlur(listener) ?? nothing,
  openLink: (link) => current?.openLink(link) ?? false,
};

export interface ActiveRoute<Name extends RouteName = RouteName> {
  name: RouteName;
  params: Partial<ParamsOf<Name>>;
  /** The route whose navigator holds this one. */
  parent?: ActiveRoute;
}

export const NavigatorContext = createContext<Navigator>(navigator);
export const RouteContext = createContext<ActiveRoute | null>(null);
export const HeaderHeightContext = createContext(0);

/** The navigator of the screen in which it is called; name the route to type its parameters. */
export const useNavigator = <Own extends RouteName = RouteName>() =>
  useContext(NavigatorContext) as Navigator<Own>;

/** The parameters of the screen's route, its defaults included. */
export const useRouteParams = <Own extends RouteName>() =>
  (useContext(RouteContext)?.params ?? {}) as Partial<ParamsOf<Own>>;

/** The name of the screen's route, for screens that serve several routes. */
export const useRouteName = () => useContext(RouteContext)?.name;

/** The parameters of a route around the screen, such as the modal in which its stack was opened. */
export function useParentRouteParams<Name extends RouteName>(name: Name) {
  let route = useContext(RouteContext)?.parent;
  while (route && route.name !== name) route = route.parent;
  return route?.params as Partial<ParamsOf<Name>> | undefined;
}

/** The height of the header above the screen, status bar included. */
export const useHeaderHeight = () => useContext(HeaderHeightContext);

/** Runs when the screen gains focus, or `effect` changes while focused; its clean-up runs on blur. */
export function useFocusEffect(effect: () => undefined | (() => void)) {
  const navigator = useNavigator();
  useEffect(() => {
    let end: undefined | (() => void);
    const stop = () => {
      end?.();
      end = undefined;
    };
    const endings = [
      navigator.onFocus(() => {
        stop();
        end = effect();
      }),
      navigator.onBlur(stop),
    ];
    return () => {
      for (const ending of endings) ending();
      stop();
    };
  }, [navigator, effect]);
}

/** Whether the screen is the one in front. */
export function useIsFocused() {
  const navigator = useNavigator();
  const [focused, setFocused] = useState(navigator.isFocused);
  useEffect(() => {
    const endings = [navigator.onFocus(() => setFocused(true)), navigator.onBlur(() => setFocused(false))];
    return () => {
      for (const ending of endings) ending();
    };
  }, [navigator]);
  return focused;
}
