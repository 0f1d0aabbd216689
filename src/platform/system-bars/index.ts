import * as SplashScreen from 'expo-splash-screen';
import { StatusBar as DeviceBar } from 'expo-status-bar';
import type { HideSplash, KeepSplash, StatusBar as StatusBarType } from './types';

export const StatusBar: StatusBarType = DeviceBar;

export const keepSplash: KeepSplash = () => void SplashScreen.preventAutoHideAsync().catch(() => {});

export const hideSplash: HideSplash = () => SplashScreen.hide();
