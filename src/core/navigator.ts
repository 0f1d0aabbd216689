import { createContext, useContext, useEffect, useState } from 'react';
import type { ParamsOf, RouteName } from './routes';

type Unsubscribe = () => void;

/**
 * Navigates from a particular screen. Looks up routes in that screen's stack first. `back` closes that screen
 * even if another screen covers it.
 */
export interface Navigator<ScreenRoute extends RouteName = RouteName> {
  /**
   * Opens a route. If it is already open with the same path parameters, returns to it and merges `params`.
   * Returns whether the route was found.
   */
  navigate<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Opens a route above the current one, even if it is already open. */
  push<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Opens a route and removes all other routes from its stack, so that the customer can't go back. */
  reset<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Opens a route in place of this screen, so that going back skips this screen. */
  replace<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): boolean;
  /** Closes the screen. Further calls do nothing. */
  back(): void;
  /** Returns to the first route of the screen's stack. */
  popToTop(): void;
  /** Merges `params` into the parameters of the screen's route, which also updates its header. */
  setParams(params: Partial<ParamsOf<ScreenRoute>>): void;
  isFocused(): boolean;
  /** Calls `listener` whenever the screen gains focus, and immediately if it is already focused. */
  onFocus(listener: () => void): Unsubscribe;
  onBlur(listener: () => void): Unsubscribe;
  /** Opens a path or deep link as if the customer had followed it outside the app. */
  openLink(link: string): boolean;
}

let globalNavigator: Navigator | null = null;

/** Sets the navigator to which `navigator` forwards its calls. Called by `src/navigation` on launch. */
export function setGlobalNavigator(navigator: Navigator | null) {
  globalNavigator = navigator;
}

const noop = () => {};

/**
 * The navigator for code outside components. Navigates from the focused screen, and does nothing until the
 * app has rendered.
 */
export const navigator: Navigator = {
  navigate: (name, params) => globalNavigator?.navigate(name, params) ?? false,
  push: (name, params) => globalNavigator?.push(name, params) ?? false,
  reset: (name, params) => globalNavigator?.reset(name, params) ?? false,
  replace: (name, params) => globalNavigator?.replace(name, params) ?? false,
  back: () => globalNavigator?.back(),
  popToTop: () => globalNavigator?.popToTop(),
  setParams: (params) => globalNavigator?.setParams(params),
  isFocused: () => globalNavigator?.isFocused() ?? false,
  onFocus: (listener) => globalNavigator?.onFocus(listener) ?? noop,
  onBlur: (listener) => globalNavigator?.onBlur(listener) ?? noop,
  openLink: (link) => globalNavigator?.openLink(link) ?? false,
};

export interface ActiveRoute<Name extends RouteName = RouteName> {
  name: RouteName;
  params: Partial<ParamsOf<Name>>;
  /** The enclosing route, such as the tab or modal that contains this route. */
  parent?: ActiveRoute;
}

export const NavigatorContext = createContext<Navigator>(navigator);
export const RouteContext = createContext<ActiveRoute | null>(null);
export const HeaderHeightContext = createContext(0);

/**
 * Returns the navigator of the current screen. Pass the route name as a type argument, so that `setParams`
 * accepts only the parameters of that route.
 */
export const useNavigator = <ScreenRoute extends RouteName = RouteName>() =>
  useContext(NavigatorContext) as Navigator<ScreenRoute>;

/** Returns the parameters of the screen's route, including default values. */
export const useRouteParams = <ScreenRoute extends RouteName>() =>
  (useContext(RouteContext)?.params ?? {}) as Partial<ParamsOf<ScreenRoute>>;

/** Returns the route name of the current screen, for screens that several routes share. */
export const useRouteName = () => useContext(RouteContext)?.name;

/** Returns the parameters of an enclosing route, such as the modal that contains the screen's stack. */
export function useParentRouteParams<Name extends RouteName>(name: Name) {
  let route = useContext(RouteContext)?.parent;
  while (route && route.name !== name) route = route.parent;
  return route?.params as Partial<ParamsOf<Name>> | undefined;
}

/** Returns the height of the header above the screen, including the status bar. */
export const useHeaderHeight = () => useContext(HeaderHeightContext);

/**
 * Runs `effect` when the screen gains focus, and its clean-up function when the screen loses focus. Pass a
 * memoised function. Otherwise, the effect runs again on every render.
 */
export function useFocusEffect(effect: () => undefined | (() => void)) {
  const navigator = useNavigator();
  useEffect(() => {
    let cleanUp: undefined | (() => void);
    const runCleanUp = () => {
      cleanUp?.();
      cleanUp = undefined;
    };
    const unsubscribers = [
      navigator.onFocus(() => {
        runCleanUp();
        cleanUp = effect();
      }),
      navigator.onBlur(runCleanUp),
    ];
    return () => {
      for (const unsubscribe of unsubscribers) unsubscribe();
      runCleanUp();
    };
  }, [navigator, effect]);
}

export function useIsFocused() {
  const navigator = useNavigator();
  const [isFocused, setFocused] = useState(navigator.isFocused);
  useEffect(() => {
    const unsubscribers = [
      navigator.onFocus(() => setFocused(true)),
      navigator.onBlur(() => setFocused(false)),
    ];
    return () => {
      for (const unsubscribe of unsubscribers) unsubscribe();
    };
  }, [navigator]);
  return isFocused;
}
