import type {
  HideSplash,
  KeepSplash,
  ScrollStop as ScrollStopType,
  StatusBar as StatusBarType,
} from './types';

export const StatusBar: StatusBarType = () => null;

export const ScrollStop: ScrollStopType = () => null;

export const keepSplash: KeepSplash = () => {};

/** The HTML page shows its own splash until the application has rendered. */
export const hideSplash: HideSplash = () => document.getElementById('splash')?.remove();
