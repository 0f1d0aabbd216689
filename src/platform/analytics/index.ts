import Constants from 'expo-constants';
import { requestTrackingPermission } from './tracking';
import type { Facebook, Firebase } from './types';

// Load an SDK only if its IDs are in the native project. Without its IDs, an SDK can crash the app.
const { firebase: hasFirebase = false, facebook: hasFacebook = false } = Constants.expoConfig?.extra ?? {};

const loadFirebase = () => import('@react-native-firebase/analytics');

export const firebase: Firebase = {
  async enable() {
    if (!hasFirebase) return;
    const { getAnalytics, setAnalyticsCollectionEnabled } = await loadFirebase();
    await setAnalyticsCollectionEnabled(getAnalytics(), true);
  },
  async log(event, params) {
    if (!hasFirebase) return;
    const library = await loadFirebase();
    const log = library[event] as (analytics: unknown, params: object) => Promise<void>;
    await log(library.getAnalytics(), params);
  },
};

type FacebookLogger = typeof import('react-native-fbsdk-next')['AppEventsLogger'];

function callFacebook(callback: (logger: FacebookLogger) => void) {
  if (hasFacebook) import('react-native-fbsdk-next').then(({ AppEventsLogger }) => callback(AppEventsLogger));
}

/**
 * Sends data to Facebook only if the customer allows tracking. Otherwise the App Store would reject the app.
 */
async function callFacebookWithPermission(log: (logger: FacebookLogger) => void) {
  if (hasFacebook && (await requestTrackingPermission().catch(() => false))) callFacebook(log);
}

type FacebookParams = Record<string, string | number>;

export const facebook: Facebook = {
  logEvent: (name, value, params) =>
    void callFacebookWithPermission((logger) => logger.logEvent(name, value, params as FacebookParams)),
  logPurchase: (amount, currency, params) =>
    void callFacebookWithPermission((logger) =>
      logger.logPurchase(amount, currency, params as FacebookParams),
    ),
  // Don't request tracking permission here, because `setUserId` is called on every launch. Setting the ID
  // sends no data by itself.
  setUserId: (id) => callFacebook((logger) => logger.setUserID(id)),
};
