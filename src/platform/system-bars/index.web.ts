import type { HideSplash, StatusBar as StatusBarType } from './types';

export const StatusBar: StatusBarType = () => null;

export const hideSplash: HideSplash = () => {};
