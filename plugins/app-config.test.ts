import { execFileSync } from 'node:child_process';
import {
  copyFileSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { permissionDescriptions } from './permissions';
import { withReleaseSigning } from './release-signing';
import { withoutFacebook } from './without-facebook';
import { withoutOldIntent } from './without-old-intent';
import { withoutWriteRetries } from './without-write-retries';

const root = join(__dirname, '..');
const expoPath = join(root, 'node_modules/expo/bin/cli');
const brandEnv = {
  EXPO_PUBLIC_APP_NAME: 'Tea & 茶',
  EXPO_PUBLIC_DEFAULT_COLOR_PRIMARY: '#d4a84b',
  EXPO_PUBLIC_SPLASH_BACKGROUND_COLOR: '#15161a',
};

const runNode = (args: string[], env = {}) =>
  execFileSync(process.execPath, args, {
    cwd: root,
    env: { ...process.env, EXPO_NO_DOTENV: '1', EXPO_OFFLINE: '1', ...env },
    encoding: 'utf8',
    // Print warnings, such as those about an old Node version, only if the command fails.
    stdio: 'pipe',
  });

test('uses settings that were loaded after the configuration was first read', () => {
  const script = `
    const { getConfig } = require('expo/config');
    getConfig('.');
    Object.assign(process.env, ${JSON.stringify(brandEnv)});
    console.log(getConfig('.').exp.name);`;
  expect(runNode(['-e', script]).trim()).toBe(brandEnv.EXPO_PUBLIC_APP_NAME);
});

test.each([
  ['en-HK', 'en', ['en']],
  ['zh-TW', 'zh-Hant', ['zh-Hant']],
  ['zh-HK zh-TW en-HK', 'en', ['zh-Hant', 'en']],
])('declares only the languages of AVAILABLE_LOCALES="%s" on iOS', (locales, defaultLanguage, languages) => {
  const script = `
    const { ios, locales } = require('expo/config').getConfig('.').exp;
    console.log(JSON.stringify([ios.infoPlist.CFBundleDevelopmentRegion, Object.keys(locales)]));`;
  const output = runNode(['-e', script], { EXPO_PUBLIC_AVAILABLE_LOCALES: locales });
  expect(JSON.parse(output)).toEqual([defaultLanguage, languages]);
});

test('configures Android with the brand’s colours and a placeholder for the missing Google Maps key', () => {
  const env = { ...brandEnv, GOOGLE_MAPS_ANDROID_KEY: '' };
  const { _internal, android, ios, locales } = JSON.parse(
    runNode([expoPath, 'config', '--type', 'introspect', '--json'], env),
  );
  const { colors, manifest, styles } = _internal.modResults.android;
  const colorsByName = Object.fromEntries(
    colors.resources.color.map(({ $, _ }: { $: { name: string }; _: string }) => [$.name, _]),
  );
  expect(android.adaptiveIcon.backgroundColor).toBe('#d4a84b');
  expect(colorsByName).toMatchObject({
    notification_icon_color: '#d4a84b',
    splashscreen_background: '#15161a',
  });
  // The brand's colour is darkened for contrast with white. The app shows white text on this colour, and
  // system dialogs show text in this colour on white.
  expect(colorsByName.colorPrimary).toBe('#755c29');
  const theme = styles.resources.style.find(({ $ }: { $: { name: string } }) => $.name === 'AppTheme');
  expect(theme.$.parent).toContain('.Light.');
  expect(theme.item).toContainEqual({ $: { name: 'colorAccent' }, _: '@color/colorPrimary' });
  // The light theme sets `isLightTheme` to true. If this were overridden, web views would request the dark
  // style of pages.
  expect(JSON.stringify(theme.item)).not.toContain('isLightTheme');
  const { 'meta-data': metaData } = manifest.manifest.application[0];
  const mapKey = {
    'android:name': 'com.google.android.geo.API_KEY',
    'android:value': expect.stringMatching(/./),
  };
  expect(metaData).toContainEqual({ $: mapKey });
  expect(metaData).toContainEqual({
    $: {
      'android:name': 'com.google.firebase.messaging.default_notification_channel_id',
      'android:value': 'default',
    },
  });
  expect(JSON.stringify({ ios, locales })).not.toContain('NSUserTracking');
});

test.each([
  ['build.gradle', withReleaseSigning],
  ['MainActivity.kt', withoutOldIntent],
  ['MainApplication.kt', withoutWriteRetries],
  ['Podfile', withoutFacebook],
])('fails the build if Expo’s template for %s has changed', async (file, plugin) => {
  const { mods } = plugin({ name: 'shop', slug: 'shop' }) as any;
  const [applyChange] = Object.values<any>({ ...mods.android, ...mods.ios });
  const result = applyChange({ modRequest: {}, modResults: { contents: 'different', language: 'groovy' } });
  await expect(result).rejects.toThrow(file);
});

describe('native projects with Firebase and Facebook', () => {
  // Generate the projects in another folder, so that the developer's own native projects stay unchanged.
  const project = mkdtempSync(join(tmpdir(), 'native-projects-'));
  const readProjectFile = (file: string) => readFileSync(join(project, file), 'utf8');
  // Expo doesn't generate iOS projects on Windows.
  const testIosProject = process.platform === 'win32' ? test.skip : test;

  beforeAll(() => {
    // Link the folders with junctions and copy the files, because Windows doesn't let every user create
    // symbolic links.
    for (const name of ['assets', 'modules', 'node_modules', 'plugins', 'src'])
      symlinkSync(join(root, name), join(project, name), 'junction');
    for (const name of ['app.config.ts', 'package.json', 'tsconfig.json'])
      copyFileSync(join(root, name), join(project, name));
    writeFileSync(join(project, 'firebase.plist'), '<plist version="1.0"><dict/></plist>');
    writeFileSync(join(project, 'firebase.json'), '{}');
    runNode([expoPath, 'prebuild', project, '--no-install'], {
      CI: '1',
      GOOGLE_SERVICE_INFO_PLIST: './firebase.plist',
      GOOGLE_SERVICES_JSON: './firebase.json',
      FACEBOOK_APP_ID: '1234567890',
      FACEBOOK_CLIENT_TOKEN: 'token',
      EXPO_PUBLIC_ANALYTICS_FACEBOOK_ENABLE: 'true',
    });
  });
  afterAll(() => rmSync(project, { recursive: true }));

  testIosProject(
    'installs Firebase and Stripe as static pods, and pins a compatible version of the Facebook SDK',
    () => {
      const [settings] = readProjectFile('ios/Podfile').split(/^target /m);
      expect(settings).toMatch(/^\$RNFirebaseDisableSPM = true$/m);
      expect(settings).toMatch(/^\$StripeDisableSPM = true$/m);
      const properties = JSON.parse(readProjectFile('ios/Podfile.properties.json'));
      expect(properties['ios.useFrameworks']).toBe('static');
      expect(JSON.parse(properties['ios.forceStaticLinking'])).toEqual(['RNFBApp', 'RNFBAnalytics']);
      expect(JSON.parse(properties['apple.extraPods'])).toEqual([
        { name: 'FBSDKCoreKit', version: '18.0.1' },
      ]);
    },
  );

  testIosProject('configures Firebase before React Native starts on iOS', () => {
    expect(readProjectFile('ios/Lanvoy/AppDelegate.swift')).toMatch(
      /^import FirebaseCore$.* FirebaseApp\.configure\(\)\n *return super\.application\(/ms,
    );
  });

  test('signs Android releases with the brand’s own key', () => {
    const [, types] = readProjectFile('android/app/build.gradle').split('buildTypes {');
    expect(types).toMatch(/ release \{[^}]*signingConfig signingConfigs\.release/);
  });

  test('adds the Gradle options and ProGuard rules that Android releases need', () => {
    expect(readProjectFile('android/build.gradle')).toMatch(
      /^allprojects \{\n *configurations.*\n *exclude .*'play-services-tapandpay'$/m,
    );
    expect(readProjectFile('android/gradle.properties')).toMatch(/^org\.gradle\.jvmargs=-Xmx4096m /m);
    const rules = readProjectFile('android/app/proguard-rules.pro');
    expect(rules).toMatch(/^-dontwarn com\.stripe\.android\.pushProvisioning/m);
    expect(rules).toMatch(/^-keep .* androidx\.room\.RoomDatabase \{ <init>\(\); \}$/m);
  });

  test('supports Android 8 and later, and keeps tablets in portrait mode', () => {
    expect(readProjectFile('android/gradle.properties')).toMatch(/^android\.minSdkVersion=26$/m);
    expect(readProjectFile('android/app/src/main/AndroidManifest.xml')).toMatch(
      /<application .*<property android:name="android\.window\.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY" android:value="true"\/>/s,
    );
  });

  test('declares the URL schemes of wallets on Android, and removes the permission to draw over other apps', () => {
    const manifest = readProjectFile('android/app/src/main/AndroidManifest.xml');
    expect(manifest).toContain('android:scheme="hsbcpaymepay"');
    expect(manifest).not.toContain('SYSTEM_ALERT_WINDOW');
  });

  testIosProject('declares the URL schemes of wallets on iOS', () => {
    expect(readProjectFile('ios/Lanvoy/Info.plist')).toContain('<string>hsbcpaymepay</string>');
  });

  const readKotlin = (name: string) => {
    const sources = 'android/app/src/main/java';
    const files = readdirSync(join(project, sources), { recursive: true, encoding: 'utf8' });
    return readProjectFile(join(sources, files.find((file) => file.endsWith(name))!));
  };

  test('removes the old intent of a restored Android activity before any library reads it', () => {
    expect(readKotlin('MainActivity.kt')).toMatch(
      /savedInstanceState != null \|\| .*fromHistory.*\n.*ACTION_MAIN\)\n.*\n *super\.onCreate/,
    );
  });

  test('prevents Android from retrying writes or sending them over idle connections', () => {
    expect(readKotlin('MainApplication.kt')).toMatch(
      /\.connectionPool\((\w+)\).*OneShotBody\(it\).*\1\.evictAll\(\)\n.*chain\.proceed.*setOkHttpClientFactory\(factory\)\n *loadReactNative.*isOneShot\(\) = true/s,
    );
  });

  testIosProject('explains every iOS permission in all languages', () => {
    const localizedFiles = ['en', 'zh-Hant', 'zh-Hans'].map(
      (locale) => `Supporting/${locale}.lproj/InfoPlist.strings`,
    );
    for (const file of ['Info.plist', ...localizedFiles]) {
      const text = readProjectFile(join('ios/Lanvoy', file));
      for (const name of Object.keys(permissionDescriptions.en)) expect(text).toContain(name);
      // This brand also sends events to Facebook, so the tracking description has to mention these events.
      expect(text).toMatch(
        /NSUserTrackingUsageDescription.*(what you look at and buy|瀏覽及購買|浏览和购买)/s,
      );
    }
  });

  test('gives every Android file provider its own authority', () => {
    const manifest = readProjectFile('android/app/src/main/AndroidManifest.xml');
    const getAttribute = (key: string, provider: string) =>
      provider.split(`android:${key}="`)[1]!.split('"')[0];
    const authorities = Object.keys(JSON.parse(readProjectFile('package.json')).dependencies)
      .map((library) => join(root, 'node_modules', library, 'android/src/main/AndroidManifest.xml'))
      .flatMap((file) => (existsSync(file) ? readFileSync(file, 'utf8').split('<provider').slice(1) : []))
      .filter(
        (provider) =>
          !manifest.includes(
            `<provider android:name="${getAttribute('name', provider)}" tools:node="remove"/>`,
          ),
      )
      .map((provider) => getAttribute('authorities', provider));
    expect(authorities).toContainEqual(expect.stringMatching(/\.fileprovider$/));
    expect(authorities).toEqual([...new Set(authorities)]);
  });
});
