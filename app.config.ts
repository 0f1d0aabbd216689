import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withInfoPlist,
  withMainActivity,
  withMainApplication,
  withPodfile,
} from 'expo/config-plugins';
import { readBuildSettings, walletSchemes } from './src/core/build-settings';
import { contrast, mix } from './src/theme/color-functions';
import { WORDMARK } from './src/theme/wordmark';

const version = '6.5.20';
const build = 1;
const bundleId = 'com.lanvoy.shop';

const withStoreManifest: ConfigPlugin<string[]> = (config, askedSchemes) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = android.modResults;
    const [queries = {}, ...others] = manifest.queries;
    const known = JSON.stringify(manifest.queries);
    const asked = askedSchemes
      .filter((scheme) => !known.includes(`"${scheme}"`))
      .map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      }));
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...asked] }, ...others];
    // The template asks to draw over other applications for the developer menu, which only debug builds have.
    manifest['uses-permission'] = manifest['uses-permission']?.filter(
      ({ $ }) => $['android:name'] !== 'android.permission.SYSTEM_ALERT_WINDOW',
    );
    return android;
  });

/**
 * The template signs releases with the debug key, which the store refuses. Gradle properties name the brand's key, so
 * that neither it nor its passwords are in the project. Without them Gradle stops a release.
 */
const withReleaseKey: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes('RELEASE_STORE_FILE')) return android;
    const key = `signingConfigs {
        release {
            if (findProperty('RELEASE_STORE_FILE')) {
                storeFile file(findProperty('RELEASE_STORE_FILE'))
                storePassword findProperty('RELEASE_STORE_PASSWORD')
                keyAlias findProperty('RELEASE_KEY_ALIAS')
                keyPassword findProperty('RELEASE_KEY_PASSWORD')
            }
        }`;
    const parts = /^(.*)signingConfigs \{(.*\srelease \{.*signingConfig signingConfigs\.)debug(.*)$/s.exec(
      contents,
    );
    if (!parts) throw new Error('The template of build.gradle signs releases in another way than before');
    android.modResults.contents = `${parts[1]}${key}${parts[2]}release${parts[3]}`;
    return android;
  });

/**
 * Android gives a restored activity its first intent again, and with it a link or message that was opened long ago: it
 * would seat customers at the table of their last visit. What they press now arrives by `onNewIntent`.
 */
const withoutOldIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes('LAUNCHED_FROM_HISTORY')) return android;
    const start = '    super.onCreate(null)\n';
    if (!contents.includes(start)) {
      throw new Error('The template of MainActivity.kt starts the activity in another way than before');
    }
    const fresh = `    val fromHistory = android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || (intent.flags and fromHistory) != 0) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }
`;
    android.modResults.contents = contents.replace(start, fresh + start);
    return android;
  });

/**
 * When a kept connection breaks before the reply, Android's HTTP client sends the request again by itself: an order
 * could be placed or points redeemed twice. It repeats no request whose body can be read only once. Reads have no body.
 * Many servers close an idle connection after 5 seconds, which the client notices only after 10, so a write never takes
 * one that has been idle.
 */
const withSingleWrites: ConfigPlugin = (config) =>
  withMainApplication(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes('OneShotBody')) return android;
    const start = '    loadReactNative(this)\n';
    if (!contents.includes(start)) {
      throw new Error('The template of MainApplication.kt loads React Native in another way than before');
    }
    // The cache is React Native's own, in one object, since a second one would spoil the files of the first.
    const client = `    val cache = okhttp3.Cache(java.io.File(cacheDir, "http-cache"), 10L * 1024 * 1024)
    val factory = com.facebook.react.modules.network.OkHttpClientFactory {
      val connections = okhttp3.ConnectionPool()
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .cache(cache)
        .connectionPool(connections)
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body?.let { OneShotBody(it) }
          if (body != null) connections.evictAll()
          chain.proceed(if (body == null) request else request.newBuilder().method(request.method, body).build())
        }
        .build()
    }
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(factory)
`;
    const body = `
private class OneShotBody(private val body: okhttp3.RequestBody) : okhttp3.RequestBody() {
  override fun isOneShot() = true
  override fun isDuplex() = body.isDuplex()
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
}
`;
    android.modResults.contents = contents.replace(start, client + start) + body;
    return android;
  });

/**
 * The App Store wants a text for every permission that linked code could ask for. The plugins remove these two,
 * which the application never asks for.
 */
const withUnusedPermissions: ConfigPlugin = (config) =>
  withInfoPlist(config, (ios) => {
    const { NSMicrophoneUsageDescription, NSMotionUsageDescription } = permissions.en;
    Object.assign(ios.modResults, { NSMicrophoneUsageDescription, NSMotionUsageDescription });
    return ios;
  });

/**
 * The colours of alerts and the calendar. With the template's day-and-night theme they would be dark above a light
 * application. And React Native measures texts by the advance of their letters, while Android 15 breaks lines by the
 * outline and so drops the last word of a text that just fits.
 */
const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    const theme = android.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The template of styles.xml names the theme in another way than before');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    const items = { colorAccent: '@color/colorPrimary', 'android:useBoundsForWidth': 'false' };
    theme.item = theme.item.filter(({ $ }) => !($.name in items));
    for (const [name, value] of Object.entries(items)) theme.item.push({ $: { name }, _: value });
    return android;
  });

/**
 * Stripe declares a file provider, which nothing here needs, under the same authority as the web view. Android keeps only
 * the first of the two, and the file fields of web pages could not offer the camera.
 */
const withWebCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(android.modResults);
    const provider = {
      $: { 'android:name': 'com.reactnativestripesdk.StripeFileProvider', 'tools:node': 'remove' },
    };
    Object.assign(manifest.application![0]!, { provider: [provider] });
    return android;
  });

/** These are Expo modules, which react-native.config.js does not keep out. */
const withoutFacebook: ConfigPlugin = (config) =>
  withPodfile(config, (ios) => {
    ios.modResults.contents = ios.modResults.contents.replace(
      /use_expo_modules!$/m,
      "use_expo_modules!(exclude: ['react-native-fbsdk-next', 'expo-tracking-transparency'])",
    );
    return ios;
  });

const permissions = {
  en: {
    NSCameraUsageDescription: 'To scan QR codes and to take your profile picture.',
    NSLocationWhenInUseUsageDescription: 'To show the stores near you and your delivery address on the map.',
    NSPhotoLibraryUsageDescription: 'To choose your profile picture.',
    NFCReaderUsageDescription: 'To read the tag on your table when you order.',
    NSMicrophoneUsageDescription: 'The microphone is not used.',
    NSMotionUsageDescription: 'Your motion data is not used.',
    NSUserTrackingUsageDescription:
      'To sign you in with Facebook, which may link what you do in this app with your account there.',
  },
  'zh-Hant': {
    NSCameraUsageDescription: '用於掃描二維碼及拍攝您的個人頭像。',
    NSLocationWhenInUseUsageDescription: '用於顯示您附近的分店，以及在地圖上標示您的送貨地址。',
    NSPhotoLibraryUsageDescription: '用於選擇您的個人頭像。',
    NFCReaderUsageDescription: '用於在您落單時讀取枱上的標籤。',
    NSMicrophoneUsageDescription: '本應用程式不會使用麥克風。',
    NSMotionUsageDescription: '本應用程式不會使用您的動作資料。',
    NSUserTrackingUsageDescription:
      '用於讓您以 Facebook 登入。Facebook 可能會將您在本應用程式內的活動與您的 Facebook 帳戶連結。',
  },
  'zh-Hans': {
    NSCameraUsageDescription: '用于扫描二维码和拍摄您的个人头像。',
    NSLocationWhenInUseUsageDescription: '用于显示您附近的门店，以及在地图上标示您的收货地址。',
    NSPhotoLibraryUsageDescription: '用于选择您的个人头像。',
    NFCReaderUsageDescription: '用于在您下单时读取桌上的标签。',
    NSMicrophoneUsageDescription: '本应用不会使用麦克风。',
    NSMotionUsageDescription: '本应用不会使用您的运动数据。',
    NSUserTrackingUsageDescription:
      '用于让您通过 Facebook 登录。Facebook 可能会将您在本应用内的活动与您的 Facebook 账号关联。',
  },
};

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

  /** The URL schemes that `canOpen` may ask about; both systems answer false for undeclared ones. */
  const askedSchemes = [
    ...walletSchemes(settings),
    ...['tel', 'mailto', 'sms', 'maps', 'geo'],
    // The stores, where a version that is no longer accepted sends its customers.
    ...['itms-apps', 'market'],
  ];
  const appLinkHost = settings.APPLINK.replace(/^https?:\/\//, '').replace(/\/.*/, '');

  const plugins: NonNullable<ExpoConfig['plugins']> = [
    // What is first here has the last word.
    [withStoreManifest as unknown as string, askedSchemes],
    withReleaseKey as unknown as string,
    withoutOldIntent as unknown as string,
    withSingleWrites as unknown as string,
    withWebCamera as unknown as string,
    withUnusedPermissions as unknown as string,
    withLightTheme as unknown as string,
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
      },
    ],
    [
      'react-native-nfc-manager',
      // The App Store refuses the NDEF entitlement.
      { nfcPermission: permissions.en.NFCReaderUsageDescription, includeNdefEntitlement: false },
    ],
    // Android's map library ends the application when the manifest names no key at all; with a wrong one the map is grey.
    ['react-native-maps', { androidGoogleMapsApiKey: GOOGLE_MAPS_ANDROID_KEY || 'none' }],
    ['@stripe/stripe-react-native', { merchantIdentifier: APPLE_MERCHANT_ID, enableGooglePay: false }],
  ];
  if (hasFirebase) {
    plugins.push(
      // It refuses to combine static frameworks, which are asked for below, with Swift packages.
      ['@react-native-firebase/app', { ios: { disableSPM: true } }],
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
          iosUserTrackingPermission: permissions.en.NSUserTrackingUsageDescription,
        },
      ],
      // Version 13.4.3 of the library calls two functions that the Facebook SDK has dropped in 18.0.2. The pin can go
      // with the first version that does not.
      ['expo-build-properties', { ios: { extraPods: [{ name: 'FBSDKCoreKit', version: '18.0.1' }] } }],
    );
  } else plugins.push(withoutFacebook as unknown as string);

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
      Object.entries(permissions).map(([locale, { NSUserTrackingUsageDescription, ...ios }]) => [
        locale,
        // The App Store refuses an application that names this permission and never asks for it.
        { ios: hasFacebook ? { ...ios, NSUserTrackingUsageDescription } : ios },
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
      infoPlist: { LSApplicationQueriesSchemes: askedSchemes },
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
        // The analytics libraries add it, but the advertising id is not collected.
        'com.google.android.gms.permission.AD_ID',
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
    experiments: { reactCompiler: false },
    // Read at run time; a browser build cannot see the `ios` and `android` sections above.
    extra: { build: String(build), bundleId, firebase: hasFirebase, facebook: hasFacebook },
  };
}
