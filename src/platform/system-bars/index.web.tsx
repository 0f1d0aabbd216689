import type {
  HideSplash,
  KeepSplash,
  ScrollToTopBlocker as ScrollToTopBlockerType,
  StatusBar as StatusBarType,
} from './types';

export const StatusBar: StatusBarType = () => null;

export const ScrollToTopBlocker: ScrollToTopBlockerType = () => null;

export const keepSplash: KeepSplash = () => {};

/** Removes the HTML page's splash screen, which stays visible until the app has rendered. */
export const hideSplash: HideSplash = () => document.getElementById('splash')?.remove();
