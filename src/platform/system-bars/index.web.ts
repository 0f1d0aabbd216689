import type { HideSplash, StatusBar as StatusBarType } from './types';

export const StatusBar: StatusBarType = () => null;

/** The page shows the splash itself until the application can. */
export const hideSplash: HideSplash = () => document.getElementById('splash')?.remove();
