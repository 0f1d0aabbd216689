import * as SplashScreen from 'expo-splash-screen';
import { StatusBar as DeviceBar } from 'expo-status-bar';
import type { ComponentType } from 'react';
import { Platform, ScrollView } from 'react-native';
import type {
  HideSplash,
  KeepSplash,
  ScrollStop as ScrollStopType,
  StatusBar as StatusBarType,
} from './types';

// The library's types for browsers name no properties.
const Bar: ComponentType<{ style: 'light' | 'dark'; verticalBarBehaviorIOS: 'disabled' }> = DeviceBar;

/** An iPhone that folds would move the clock to the right, where it covers the header's buttons. */
export const StatusBar: StatusBarType = ({ style }) => (
  <Bar style={style} verticalBarBehaviorIOS="disabled" />
);

// iOS scrolls nothing by itself where it sees a second scroll view. It can go when react-native 56061 is solved.
export const ScrollStop: ScrollStopType = () =>
  Platform.OS === 'ios' && Number.parseInt(Platform.Version, 10) >= 27 ? <ScrollView /> : null;

export const keepSplash: KeepSplash = () => void SplashScreen.preventAutoHideAsync().catch(() => {});

export const hideSplash: HideSplash = () => SplashScreen.hide();
