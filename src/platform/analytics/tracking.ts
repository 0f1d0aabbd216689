import { Platform } from 'react-native';
import { waitForForeground } from '../app-state/wait-for-foreground';

/**
 * Returns whether the customer allows Facebook to link their activity to their Facebook account. iOS asks
 * customers only once, and only while the app is in the foreground.
 */
export async function requestTrackingPermission(): Promise<boolean> {
  if (Platform.OS !== 'ios') return true;
  await waitForForeground();
  const { requestTrackingPermissionsAsync } = await import('expo-tracking-transparency');
  const { granted } = await requestTrackingPermissionsAsync();
  const { Settings } = await import('react-native-fbsdk-next');
  // Also pass the result to the Facebook SDK. Before iOS 17, the SDK checks this setting instead of the
  // permission.
  await Settings.setAdvertiserTrackingEnabled(granted);
  return granted;
}
