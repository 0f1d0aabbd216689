import type {
  HideSplash,
  KeepSplash,
  ScrollToTopBlocker as ScrollToTopBlockerType,
  StatusBar as StatusBarType,
} from './types';

export const StatusBar: StatusBarType = () => null;

export const ScrollToTopBlocker: ScrollToTopBlockerType = () => null;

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
