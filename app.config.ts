import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import { withAskedSchemes } from './plugins/asked-schemes';
import { withBuildMemory } from './plugins/build-memory';
import { withFirebaseStart } from './plugins/firebase-start';
import { withLightTheme } from './plugins/light-theme';
import { permissions, trackingForEvents } from './plugins/permissions';
import { withReleaseKey } from './plugins/release-key';
import { withSingleWrites } from './plugins/single-writes';
import { withUnusedPermissions } from './plugins/unused-permissions';
import { withUprightTablets } from './plugins/upright-tablets';
import { withWebCamera } from './plugins/web-camera';
import { withoutFacebook } from './plugins/without-facebook';
import { withoutOldIntent } from './plugins/without-old-intent';
import { withoutOverlays } from './plugins/without-overlays';
import { withoutTapAndPay } from './plugins/without-tap-and-pay';
import { getWalletSchemes, readBuildSettings } from './src/core/build-settings';
import { contrast, mix } from './src/theme/color-functions';
import { WORDMARK } from './src/theme/wordmark';

const version = '6.5.20';
const build = 1;
const bundleId = 'com.lanvoy.shop';

/** Darkens the colour until it can be read on white, and white on it. */
const readable = (color: string) =>
  [0, 0.15, 0.3, 0.45, 0.6]
    .map((share) => mix(color, '#000000', share))
    .find((one) => contrast(one, '#ffffff') >= 4.5);

/** A function, since the bundler reads this file once before `.env.local` and again after it. */
export default function configure(): ExpoConfig {
  // Throws, naming the setting, when one has the wrong form.
  const settings = readBuildSettings(process.env);

  /**
   * Further inputs of the native projects. Firebase and Facebook are used only when their files and ids are
   * given, and without a key Android's maps have no tiles.
   */
  const {
    APPLE_MERCHANT_ID = '',
    APPLE_TEAM_ID,
    // The sample's accent comes from its server, and is the ground of the pictures in assets.
    EXPO_PUBLIC_DEFAULT_COLOR_PRIMARY: accent = WORDMARK.color,
    FACEBOOK_APP_ID,
    FACEBOOK_CLIENT_TOKEN,
    GOOGLE_MAPS_ANDROID_KEY,
    GOOGLE_SERVICE_INFO_PLIST,
    GOOGLE_SERVICES_JSON,
  } = process.env;
  const hasFirebase = Boolean(GOOGLE_SERVICE_INFO_PLIST && GOOGLE_SERVICES_JSON);
  const hasFacebook = Boolean(FACEBOOK_APP_ID && FACEBOOK_CLIENT_TOKEN);
  const whyTracking = (locale: keyof typeof permissions) =>
    settings['ANALYTICS.FACEBOOK.ENABLE']
      ? trackingForEvents[locale]
      : permissions[locale].NSUserTrackingUsageDescription;

  /** The URL schemes that `canOpen` may ask about; both systems answer false for undeclared ones. */
  const askedSchemes = [
    ...getWalletSchemes(settings),
    ...['tel', 'mailto', 'sms', 'maps', 'geo'],
    // The stores, where a version that is no longer accepted sends its customers.
    ...['itms-apps', 'market'],
  ];
  const appLinkHost = settings.APPLINK.replace(/^https?:\/\//, '').replace(/\/.*/, '');

  const plugins: NonNullable<ExpoConfig['plugins']> = [
    // What is first here has the last word.
    ...([
      [withAskedSchemes, askedSchemes],
      withoutOverlays,
      withReleaseKey,
      withBuildMemory,
      withoutTapAndPay,
      withoutOldIntent,
      withSingleWrites,
      withWebCamera,
      withUnusedPermissions,
      withLightTheme,
      withUprightTablets,
    ] as unknown as string[]),
    'expo-apple-authentication',
    'expo-localization',
    ['expo-notifications', { icon: './assets/notification.png', color: accent, defaultChannel: 'default' }],
    ['expo-secure-store', { faceIDPermission: false }],
    // The loading screen shows the same picture.
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 177, backgroundColor: settings.SPLASH_BACKGROUND_COLOR },
    ],
    [
      'expo-camera',
      {
        cameraPermission: permissions.en.NSCameraUsageDescription,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-image-picker',
      {
        cameraPermission: permissions.en.NSCameraUsageDescription,
        photosPermission: permissions.en.NSPhotoLibraryUsageDescription,
        microphonePermission: false,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: permissions.en.NSLocationWhenInUseUsageDescription,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
        locationFullAccuracyPermission: false,
      },
    ],
    [
      'react-native-nfc-manager',
      // The App Store refuses the NDEF entitlement.
      { nfcPermission: permissions.en.NFCReaderUsageDescription, includeNdefEntitlement: false },
    ],
    // Android's map library ends the application when the manifest names no key at all; with a wrong one the map is grey.
    ['react-native-maps', { androidGoogleMapsApiKey: GOOGLE_MAPS_ANDROID_KEY || 'none' }],
    [
      '@stripe/stripe-react-native',
      // As a Swift package, Stripe's iOS library would want dynamic frameworks.
      { merchantIdentifier: APPLE_MERCHANT_ID, enableGooglePay: false, disableSPM: true },
    ],
  ];
  if (hasFirebase) {
    plugins.push(
      // It refuses to combine static frameworks, which are asked for below, with Swift packages.
      ['@react-native-firebase/app', { ios: { disableSPM: true } }],
      withFirebaseStart as unknown as string,
      // No advertising id on iOS either; for Android it is blocked below.
      ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
      // Firebase's iOS library links only as a static framework.
      [
        'expo-build-properties',
        { ios: { useFrameworks: 'static', forceStaticLinking: ['RNFBApp', 'RNFBAnalytics'] } },
      ],
    );
  }
  if (hasFacebook) {
    plugins.push(
      [
        'react-native-fbsdk-next',
        {
          appID: FACEBOOK_APP_ID,
          clientToken: FACEBOOK_CLIENT_TOKEN,
          displayName: settings.APP_NAME,
          scheme: `fb${FACEBOOK_APP_ID}`,
          isAutoInitEnabled: true,
          autoLogAppEventsEnabled: false,
          advertiserIDCollectionEnabled: false,
          iosUserTrackingPermission: whyTracking('en'),
        },
      ],
      // Version 13.4.3 of the library calls two functions that the Facebook SDK has dropped in 18.0.2. The pin can go
      // with the first version that does not.
      ['expo-build-properties', { ios: { extraPods: [{ name: 'FBSDKCoreKit', version: '18.0.1' }] } }],
    );
  } else plugins.push(withoutFacebook as unknown as string);
  const shrinking = [
    // Stripe's library names classes for issuing cards, which it does not bring. A release for Android would not build.
    '-dontwarn com.stripe.android.pushProvisioning.**',
    // The map's library brings a database that is made by its name. A release would close before it runs any script.
    '-keep class * extends androidx.room.RoomDatabase { <init>(); }',
  ];
  // This is the last one, or it would take back the settings of the others.
  const android = {
    extraProguardRules: shrinking.join('\n'),
    // Expo's modules look for a class that Android 7 does not have, which closes the application at its start.
    minSdkVersion: 26,
  };
  plugins.push(['expo-build-properties', { android }]);

  return {
    name: settings.APP_NAME,
    slug: 'shop-app',
    version,
    scheme: settings.LAUNCH_SCHEME,
    orientation: 'portrait',
    icon: './assets/icon.png',
    primaryColor: readable(accent),
    platforms: ['ios', 'android', 'web'],
    locales: Object.fromEntries(
      Object.entries(permissions).map(([locale, { NSUserTrackingUsageDescription: _, ...ios }]) => [
        locale,
        // The App Store refuses an application that names this permission and never asks for it.
        {
          ios: hasFacebook
            ? { ...ios, NSUserTrackingUsageDescription: whyTracking(locale as keyof typeof permissions) }
            : ios,
        },
      ]),
    ),
    ios: {
      bundleIdentifier: bundleId,
      appleTeamId: APPLE_TEAM_ID,
      buildNumber: String(build),
      userInterfaceStyle: 'light',
      usesAppleSignIn: true,
      associatedDomains: [`applinks:${appLinkHost}`],
      config: { usesNonExemptEncryption: false },
      infoPlist: {
        LSApplicationQueriesSchemes: askedSchemes,
        // Web pages offer it for their pictures.
        NSPhotoLibraryAddUsageDescription: permissions.en.NSPhotoLibraryAddUsageDescription,
      },
      googleServicesFile: hasFirebase ? GOOGLE_SERVICE_INFO_PLIST : undefined,
    },
    android: {
      package: bundleId,
      versionCode: build,
      adaptiveIcon: {
        foregroundImage: './assets/icon-foreground.png',
        backgroundColor: accent,
      },
      googleServicesFile: hasFirebase ? GOOGLE_SERVICES_JSON : undefined,
      blockedPermissions: [
        // The SIM card's country can be read without it.
        'android.permission.READ_PHONE_STATE',
        // The analytics libraries add them, but the application neither collects the advertising id nor shows adverts.
        'com.google.android.gms.permission.AD_ID',
        'android.permission.ACCESS_ADSERVICES_AD_ID',
        'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
        'android.permission.ACCESS_ADSERVICES_CUSTOM_AUDIENCE',
        'android.permission.ACCESS_ADSERVICES_TOPICS',
      ],
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          data: [{ scheme: 'https', host: appLinkHost }],
          category: ['BROWSABLE', 'DEFAULT'],
        },
      ],
    },
    web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
    plugins,
    // Texts, styles and settings are read at each render, by calls such as `t('ui.alert.ok')`. The compiler makes
    // a call with unchanging arguments only once, so a new language, theme or setting would never show.
    // In a browser, what only later screens share stays out of the first page.
    experiments: { reactCompiler: false, chunking: { mode: 'granular' } },
    // Read at run time; a browser build cannot see the `ios` and `android` sections above.
    extra: { build: String(build), bundleId, firebase: hasFirebase, facebook: hasFacebook },
  };
}
