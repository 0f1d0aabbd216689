import type { HideSplash, StatusBar as StatusBarType } from './types';

export const StatusBar: StatusBarType = () => null;

export const systemBarsFake = {
  splashIsShown: true,
  reset() {
    systemBarsFake.splashIsShown = true;
  },
};

export const hideSplash: HideSplash = () => {
  systemBarsFake.splashIsShown = false;
};
