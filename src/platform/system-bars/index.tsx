import * as SplashScreen from 'expo-splash-screen';
import { StatusBar as DeviceBar } from 'expo-status-bar';
import type { ComponentType } from 'react';
import { Platform, ScrollView } from 'react-native';
import type {
  HideSplash,
  KeepSplash,
  ScrollToTopBlocker as ScrollToTopBlockerType,
  StatusBar as StatusBarType,
} from './types';

// Declare the props here, because TypeScript may pick expo-status-bar's web types, which have no props.
const TypedStatusBar: ComponentType<{ style: 'light' | 'dark'; verticalBarBehaviorIOS: 'disabled' }> =
  DeviceBar;

/** Disables the vertical status bar of foldable iPhones, which would cover the header's buttons. */
export const StatusBar: StatusBarType = ({ style }) => (
  <TypedStatusBar style={style} verticalBarBehaviorIOS="disabled" />
);

// Render a second scroll view, because iOS scrolls to the top only if there is exactly one. Remove this
// component once facebook/react-native#56061 is fixed.
export const ScrollToTopBlocker: ScrollToTopBlockerType = () =>
  Platform.OS === 'ios' && Number.parseInt(Platform.Version, 10) >= 27 ? <ScrollView /> : null;

export const keepSplash: KeepSplash = () => void SplashScreen.preventAutoHideAsync().catch(() => {});

export const hideSplash: HideSplash = () => SplashScreen.hide();
