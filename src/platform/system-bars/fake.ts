import type {
  HideSplash,
  KeepSplash,
  ScrollStop as ScrollStopType,
  StatusBar as StatusBarType,
} from './types';

export const StatusBar: StatusBarType = () => null;

export const ScrollStop: ScrollStopType = () => null;

export const systemBarsFake = {
  isSplashVisible: true,
  reset() {
    systemBarsFake.isSplashVisible = true;
  },
};

export const keepSplash: KeepSplash = () => {};

export const hideSplash: HideSplash = () => {
  systemBarsFake.isSplashVisible = false;
};
