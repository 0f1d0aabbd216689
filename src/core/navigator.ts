import { createContext, useContext, useEffect, useState } from 'react';
import type { ParamsOf, RouteName } from './routes';

type End = () => void;

/**
 * Moves through the application. A screen's own navigator starts from that screen: it looks names up in the
 * screen's stack first, and goes back from it even when another screen has opened above.
 */
export interface Navigator<Own extends RouteName = RouteName> {
  /**
   * Opens a route. If it is open already with the same place in its path, that one is returned to and the
   * parameters are laid over its own. Tells whether a route of this name was found.
   */
  navigate<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Opens a route above the present one, even when it is open already. */
  push<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Opens a route as the only one of its navigator: nothing leads back to what was there. */
  reset<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Opens a route and removes this screen in the same step, so that going back skips it. */
  replace<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Closes the screen; a second call does nothing. */
  back(): void;
  /** Returns the screen's stack to its first route. */
  popToTop(): void;
  /** Lays parameters over those of the screen; the header follows. */
  setParams(params: Partial<ParamsOf<Own>>): void;
  isFocused(): boolean;
  /** Calls at once when the screen is focused already. */
  onFocus(listener: () => void): End;
  onBlur(listener: () => void): End;
  /** Opens a path of the application or one of its own links, as if it had come from outside. */
  openLink(link: string): boolean;
}

let current: Navigator | null = null;

/** Gives everybody the navigator; `navigation` calls it when the application is rendered. */
export function connectNavigator(navigator: Navigator | null) {
  current = navigator;
}

const nothing = () => {};

/** For code outside components: it moves from the screen on top. Without an application nothing moves. */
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

export interface RouteInUse<Name extends RouteName = RouteName> {
  name: RouteName;
  params: Partial<ParamsOf<Name>>;
  /** The route whose navigator holds this one. */
  within?: RouteInUse;
}

export const NavigatorContext = createContext<Navigator>(navigator);
export const RouteContext = createContext<RouteInUse | null>(null);
export const HeaderHeightContext = createContext(0);

/** The navigator of the screen in which it is called; name the route to type its parameters. */
export const useNavigator = <Own extends RouteName = RouteName>() =>
  useContext(NavigatorContext) as Navigator<Own>;

/** The parameters of the screen's route, its defaults included. */
export const useRouteParams = <Own extends RouteName>() =>
  (useContext(RouteContext)?.params ?? {}) as Partial<ParamsOf<Own>>;

/** The name of the screen's route, for screens that stand under several. */
export const useRouteName = () => useContext(RouteContext)?.name;

/** The parameters of a route around the screen, such as the modal in which its stack was opened. */
export function useEnclosingParams<Name extends RouteName>(name: Name) {
  let route = useContext(RouteContext)?.within;
  while (route && route.name !== name) route = route.within;
  return route?.params as Partial<ParamsOf<Name>> | undefined;
}

/** The height of the header above the screen, status bar included. */
export const useHeaderHeight = () => useContext(HeaderHeightContext);

/** Runs whenever the screen comes to the front or `effect` changes there; what it returns, when it leaves. */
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
