import * as SplashScreen from 'expo-splash-screen';
import { StatusBar as DeviceBar } from 'expo-status-bar';
import type { HideSplash, StatusBar as StatusBarType } from './types';

SplashScreen.preventAutoHideAsync().catch(() => {});

export const StatusBar: StatusBarType = DeviceBar;

export const hideSplash: HideSplash = () => SplashScreen.hide();
