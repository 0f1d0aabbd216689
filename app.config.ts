import 'tsx/cjs';
import { isMainThread } from 'node:worker_threads';
import type { ExpoConfig } from 'expo/config';
import { withFirebaseSetup } from './plugins/firebase-setup';
import { withGradleMemory } from './plugins/gradle-memory';
import { withLightTheme } from './plugins/light-theme';
import { withMicrophoneDescription } from './plugins/microphone-description';
import { eventTrackingDescriptions, iosLanguages, permissionDescriptions } from './plugins/permissions';
import { withPortraitTablets } from './plugins/portrait-tablets';
import { withQueriedSchemes } from './plugins/queried-schemes';
import { withReleaseSigning } from './plugins/release-signing';
import { withWebViewCamera } from './plugins/web-view-camera';
import { withoutFacebook } from './plugins/without-facebook';
import { withoutOldIntent } from './plugins/without-old-intent';
import { withoutOverlayPermission } from './plugins/without-overlay-permission';
import { withoutTapAndPay } from './plugins/without-tap-and-pay';
import { withoutWriteRetries } from './plugins/without-write-retries';
import { findUnknownVariables, getWalletSchemes, readBuildSettings } from './src/core/build-settings';
import { getContrast, mixColors } from './src/theme/color-functions';
import { WORDMARK } from './src/theme/wordmark';

const version = '6.5.20';
const buildNumber = 1;
const bundleId = 'com.lanvoy.shop';

/** Darkens a colour until its contrast with white is at least 4.5:1, the minimum for readable text. */
const ensureContrast = (color: string) =>
  [0, 0.15, 0.3, 0.45, 0.6]
    .map((amount) => mixColors(color, '#000000', amount))
    .find((candidate) => getContrast(candidate, '#ffffff') >= 4.5);

const reportedVariables = new Set<string>();

/** Warns once about each misspelt build setting. */
function warnAboutUnknownVariables() {
  // The bundler's worker threads read the configuration too.
  if (!isMainThread) return;
  for (const name of findUnknownVariables(process.env)) {
    if (reportedVariables.has(name)) continue;
    reportedVariables.add(name);
    // Start with "warning:", so that Xcode lists the message among its warnings.
    console.warn(`warning: ${name} has no effect. See docs/settings.md for the correct name.`);
  }
}

/**
 * Reads the settings on every call, because the bundler calls this function once before `.env.local` is
 * loaded, and again afterwards.
 */
export default function createExpoConfig(): ExpoConfig {
  // Throws if a setting has an invalid format. The error names the setting.
  const settings = readBuildSettings(process.env);
  warnAboutUnknownVariables();

  /**
   * Environment variables for the native projects. Firebase is included only if both of its files are set,
   * and Facebook only if its app ID and client token are. Without a Google Maps API key, maps on Android have
   * no tiles.
   */
  const {
    APPLE_MERCHANT_ID = '',
    APPLE_TEAM_ID,
    // The sample shop leaves this unset, because its accent colour comes from the server. The default matches
    // the background of the images in `assets`.
    EXPO_PUBLIC_DEFAULT_COLOR_PRIMARY: accentColor = WORDMARK.color,
    FACEBOOK_APP_ID,
    FACEBOOK_CLIENT_TOKEN,
    GOOGLE_MAPS_ANDROID_KEY,
    GOOGLE_SERVICE_INFO_PLIST,
    GOOGLE_SERVICES_JSON,
  } = process.env;
  const hasFirebase = Boolean(GOOGLE_SERVICE_INFO_PLIST && GOOGLE_SERVICES_JSON);
  const hasFacebook = Boolean(FACEBOOK_APP_ID && FACEBOOK_CLIENT_TOKEN);
  const getTrackingDescription = (language: keyof typeof permissionDescriptions) =>
    settings['ANALYTICS.FACEBOOK.ENABLE']
      ? eventTrackingDescriptions[language]
      : permissionDescriptions[language].NSUserTrackingUsageDescription;
  const availableLocales = settings.AVAILABLE_LOCALES.split(' ');
  const defaultLocale =
    availableLocales.find((code) => code === settings.DEFAULT_LOCALE) ?? availableLocales[0]!;

  /**
   * The URL schemes that the app may pass to `links.canOpen`. For undeclared schemes, iOS and Android always
   * report that no app can open them.
   */
  const queriedSchemes = [
    ...getWalletSchemes(settings),
    ...['tel', 'mailto', 'sms', 'maps', 'geo'],
    // For opening the app store when this version is no longer supported.
    ...['itms-apps', 'market'],
  ];
  const appLinkHost = settings.APPLINK.replace(/^https?:\/\//, '').replace(/\/.*/, '');

  const plugins: NonNullable<ExpoConfig['plugins']> = [
    // Expo applies the plugins in reverse order, so the plugins at the top can override the others.
    ...([
      [withQueriedSchemes, queriedSchemes],
      withoutOverlayPermission,
      withReleaseSigning,
      withGradleMemory,
      withoutTapAndPay,
      withoutOldIntent,
      withoutWriteRetries,
      withWebViewCamera,
      withMicrophoneDescription,
      withLightTheme,
      withPortraitTablets,
    ] as unknown as string[]),
    'expo-apple-authentication',
    'expo-localization',
    [
      'expo-notifications',
      { icon: './assets/notification.png', color: accentColor, defaultChannel: 'default' },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    // Use the same image as the app's own loading screen, which replaces the splash screen.
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 177, backgroundColor: settings.SPLASH_BACKGROUND_COLOR },
    ],
    [
      'expo-camera',
      {
        cameraPermission: permissionDescriptions.en.NSCameraUsageDescription,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-image-picker',
      {
        cameraPermission: permissionDescriptions.en.NSCameraUsageDescription,
        photosPermission: permissionDescriptions.en.NSPhotoLibraryUsageDescription,
        microphonePermission: false,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: permissionDescriptions.en.NSLocationWhenInUseUsageDescription,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
        locationFullAccuracyPermission: false,
      },
    ],
    [
      'react-native-nfc-manager',
      // Omit the NDEF entitlement, because the App Store rejects apps that have it.
      { nfcPermission: permissionDescriptions.en.NFCReaderUsageDescription, includeNdefEntitlement: false },
    ],
    // Pass a placeholder if there is no API key. Without a key in the manifest, Android's map library crashes
    // the app. With an invalid key, the map only stays grey.
    ['react-native-maps', { androidGoogleMapsApiKey: GOOGLE_MAPS_ANDROID_KEY || 'none' }],
    [
      '@stripe/stripe-react-native',
      // Don't use Stripe's Swift package on iOS, because it would need dynamic frameworks.
      { merchantIdentifier: APPLE_MERCHANT_ID, enableGooglePay: false, disableSPM: true },
    ],
  ];
  if (hasFirebase) {
    plugins.push(
      // Don't use Swift packages, because Firebase does not support them together with the static frameworks
      // that are configured below.
      ['@react-native-firebase/app', { ios: { disableSPM: true } }],
      withFirebaseSetup as unknown as string,
      // Exclude the advertising ID on iOS. On Android, `blockedPermissions` does this.
      ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
      // Use static frameworks, the only kind that this version of Firebase's iOS library supports.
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
          iosUserTrackingPermission: getTrackingDescription('en'),
        },
      ],
      // Pin the Facebook SDK, because version 18.0.2 removed two functions that react-native-fbsdk-next
      // 13.4.3 still calls. Remove the pin once the library no longer calls them.
      ['expo-build-properties', { ios: { extraPods: [{ name: 'FBSDKCoreKit', version: '18.0.1' }] } }],
    );
  } else plugins.push(withoutFacebook as unknown as string);
  const proguardRules = [
    // Stripe's library refers to card-issuing classes that it does not include. Without this rule, Android
    // release builds fail.
    '-dontwarn com.stripe.android.pushProvisioning.**',
    // The map library creates its database by reflection. Without this rule, code shrinking would remove the
    // constructor, and Android releases would crash on launch.
    '-keep class * extends androidx.room.RoomDatabase { <init>(); }',
  ];
  const androidBuildProperties = {
    extraProguardRules: proguardRules.join('\n'),
    // Expo modules use a class that Android 7 lacks, so the app would crash there on launch.
    minSdkVersion: 26,
  };
  // Add this plugin last, so that Expo applies it first. Otherwise, it would override the other plugins'
  // settings.
  plugins.push(['expo-build-properties', { android: androidBuildProperties }]);

  return {
    name: settings.APP_NAME,
    slug: 'shop-app',
    version,
    scheme: settings.LAUNCH_SCHEME,
    orientation: 'portrait',
    icon: './assets/icon.png',
    primaryColor: ensureContrast(accentColor),
    platforms: ['ios', 'android', 'web'],
    // Declare only the brand's languages, because the App Store lists them.
    locales: Object.fromEntries(
      availableLocales.map((code) => {
        const language = iosLanguages[code]!;
        const { NSUserTrackingUsageDescription: _, ...descriptions } = permissionDescriptions[language];
        // Declare the tracking permission only for brands with Facebook. The App Store rejects apps that
        // declare the permission but never request it.
        const trackingDescription = hasFacebook && {
          NSUserTrackingUsageDescription: getTrackingDescription(language),
        };
        return [language, { ios: { ...descriptions, ...trackingDescription } }];
      }),
    ),
    ios: {
      bundleIdentifier: bundleId,
      appleTeamId: APPLE_TEAM_ID,
      buildNumber: String(buildNumber),
      userInterfaceStyle: 'light',
      usesAppleSignIn: true,
      associatedDomains: [`applinks:${appLinkHost}`],
      config: { usesNonExemptEncryption: false },
      infoPlist: {
        // Override the template's English, which the App Store would list even for brands without it.
        CFBundleDevelopmentRegion: iosLanguages[defaultLocale],
        LSApplicationQueriesSchemes: queriedSchemes,
        // Web views need this permission to save images that customers long-press.
        NSPhotoLibraryAddUsageDescription: permissionDescriptions.en.NSPhotoLibraryAddUsageDescription,
      },
      googleServicesFile: hasFirebase ? GOOGLE_SERVICE_INFO_PLIST : undefined,
    },
    android: {
      package: bundleId,
      versionCode: buildNumber,
      adaptiveIcon: {
        foregroundImage: './assets/icon-foreground.png',
        backgroundColor: accentColor,
      },
      googleServicesFile: hasFirebase ? GOOGLE_SERVICES_JSON : undefined,
      blockedPermissions: [
        // The app doesn't need this permission, because it only reads the SIM card's country.
        'android.permission.READ_PHONE_STATE',
        // The analytics libraries add these permissions, but the app neither collects the advertising ID nor
        // shows ads.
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
    // Keep the React Compiler off. Components read translations, styles and settings on every render, with
    // calls such as `t('ui.alert.ok')`. The compiler would cache these calls, so a new language, theme or
    // setting would not appear.
    // Granular chunks keep the first page load small in browsers: code that only later screens share gets its
    // own chunk.
    experiments: { reactCompiler: false, chunking: { mode: 'granular' } },
    // The app reads these values from `extra` at run time, because browser builds don't include the `ios` and
    // `android` sections above.
    extra: { build: String(buildNumber), bundleId, firebase: hasFirebase, facebook: hasFacebook },
  };
}
