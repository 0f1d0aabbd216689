import { Platform } from 'react-native';
import { waitForForeground } from '../app-state/wait-for-foreground';

/**
 * Whether Facebook may link what the customer does here with their account there. An iPhone asks them once, and only while
 * they have the application before them.
 */
export async function requestTrackingPermission(): Promise<boolean> {
  if (Platform.OS !== 'ios') return true;
  await waitForForeground();
  const { requestTrackingPermissionsAsync } = await import('expo-tracking-transparency');
  const { granted } = await requestTrackingPermissionsAsync();
  const { Settings } = await import('react-native-fbsdk-next');
  // Before iOS 17 the SDK goes by this and not by the permission.
  await Settings.setAdvertiserTrackingEnabled(granted);
  return granted;
}
