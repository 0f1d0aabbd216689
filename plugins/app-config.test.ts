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
import { permissions } from './permissions';
import { withReleaseKey } from './release-key';
import { withSingleWrites } from './single-writes';
import { withoutFacebook } from './without-facebook';
import { withoutOldIntent } from './without-old-intent';

const root = join(__dirname, '..');
const brand = {
  EXPO_PUBLIC_APP_NAME: 'Tea & 茶',
  EXPO_PUBLIC_DEFAULT_COLOR_PRIMARY: '#d4a84b',
  EXPO_PUBLIC_SPLASH_BACKGROUND_COLOR: '#15161a',
};

const run = (args: string[], env = {}) =>
  execFileSync(process.execPath, args, {
    cwd: root,
    env: { ...process.env, EXPO_NO_DOTENV: '1', EXPO_OFFLINE: '1', ...env },
    encoding: 'utf8',
    // What it warns of, such as an old version of Node, belongs to a failure only.
    stdio: 'pipe',
  });

test('settings count that are loaded after the configuration has been read once, as the bundler does', () => {
  const script = `
    const { getConfig } = require('expo/config');
    getConfig('.');
    Object.assign(process.env, ${JSON.stringify(brand)});
    console.log(getConfig('.').exp.name);`;
  expect(run(['-e', script]).trim()).toBe(brand.EXPO_PUBLIC_APP_NAME);
});

test('the native projects wear the brand’s colours, and name a key for the map although the brand has none', () => {
  const expo = join(root, 'node_modules/.bin/expo');
  const env = { ...brand, GOOGLE_MAPS_ANDROID_KEY: '' };
  const { _internal, android, ios, locales } = JSON.parse(
    run([expo, 'config', '--type', 'introspect', '--json'], env),
  );
  const { colors, manifest, styles } = _internal.modResults.android;
  const byName = Object.fromEntries(
    colors.resources.color.map(({ $, _ }: { $: { name: string }; _: string }) => [$.name, _]),
  );
  expect(android.adaptiveIcon.backgroundColor).toBe('#d4a84b');
  expect(byName).toMatchObject({ notification_icon_color: '#d4a84b', splashscreen_background: '#15161a' });
  // Dark enough for the white and on the white of the system's dialogs.
  expect(byName.colorPrimary).toBe('#755c29');
  const theme = styles.resources.style.find(({ $ }: { $: { name: string } }) => $.name === 'AppTheme');
  expect(theme.$.parent).toContain('.Light.');
  expect(theme.item).toContainEqual({ $: { name: 'colorAccent' }, _: '@color/colorPrimary' });
  // Web views would ask pages for their dark style.
  expect(JSON.stringify(theme.item)).not.toContain('isLightTheme');
  const { 'meta-data': named } = manifest.manifest.application[0];
  const mapKey = {
    'android:name': 'com.google.android.geo.API_KEY',
    'android:value': expect.stringMatching(/./),
  };
  expect(named).toContainEqual({ $: mapKey });
  expect(named).toContainEqual({
    $: {
      'android:name': 'com.google.firebase.messaging.default_notification_channel_id',
      'android:value': 'default',
    },
  });
  expect(JSON.stringify({ ios, locales })).not.toContain('NSUserTracking');
});

test.each([
  ['build.gradle', withReleaseKey],
  ['MainActivity.kt', withoutOldIntent],
  ['MainApplication.kt', withSingleWrites],
  ['Podfile', withoutFacebook],
])('a template of %s that differs from the known one stops the build', async (file, plugin) => {
  const { mods } = plugin({ name: 'shop', slug: 'shop' }) as any;
  const [change] = Object.values<any>({ ...mods.android, ...mods.ios });
  const changed = change({ modRequest: {}, modResults: { contents: 'different', language: 'groovy' } });
  await expect(changed).rejects.toThrow(file);
});

describe('the native projects of a brand with Firebase and Facebook', () => {
  // Generated elsewhere, so that a developer's own projects stay as they are.
  const project = mkdtempSync(join(tmpdir(), 'native-projects-'));
  const read = (file: string) => readFileSync(join(project, file), 'utf8');

  beforeAll(() => {
    for (const name of [
      'app.config.ts',
      'assets',
      'modules',
      'node_modules',
      'plugins',
      'src',
      'tsconfig.json',
    ])
      symlinkSync(join(root, name), join(project, name));
    copyFileSync(join(root, 'package.json'), join(project, 'package.json'));
    writeFileSync(join(project, 'firebase.plist'), '<plist version="1.0"><dict/></plist>');
    writeFileSync(join(project, 'firebase.json'), '{}');
    run([join(root, 'node_modules/.bin/expo'), 'prebuild', project, '--no-install'], {
      CI: '1',
      GOOGLE_SERVICE_INFO_PLIST: './firebase.plist',
      GOOGLE_SERVICES_JSON: './firebase.json',
      FACEBOOK_APP_ID: '1234567890',
      FACEBOOK_CLIENT_TOKEN: 'token',
      EXPO_PUBLIC_ANALYTICS_FACEBOOK_ENABLE: 'true',
    });
  });
  afterAll(() => rmSync(project, { recursive: true }));

  test('fetch Firebase and Stripe as static pods, and a Facebook SDK that its library compiles with', () => {
    const [settings] = read('ios/Podfile').split(/^target /m);
    expect(settings).toMatch(/^\$RNFirebaseDisableSPM = true$/m);
    expect(settings).toMatch(/^\$StripeDisableSPM = true$/m);
    const properties = JSON.parse(read('ios/Podfile.properties.json'));
    expect(properties['ios.useFrameworks']).toBe('static');
    expect(JSON.parse(properties['ios.forceStaticLinking'])).toEqual(['RNFBApp', 'RNFBAnalytics']);
    expect(JSON.parse(properties['apple.extraPods'])).toEqual([{ name: 'FBSDKCoreKit', version: '18.0.1' }]);
  });

  test('start Firebase before React Native on an iPhone', () => {
    expect(read('ios/Lanvoy/AppDelegate.swift')).toMatch(
      /^import FirebaseCore$.* FirebaseApp\.configure\(\)\n *return super\.application\(/ms,
    );
  });

  test('sign a release for Android with the brand’s own key', () => {
    const [, types] = read('android/app/build.gradle').split('buildTypes {');
    expect(types).toMatch(/ release \{[^}]*signingConfig signingConfigs\.release/);
  });

  test('build a release for Android without what Stripe’s library lacks, and shrink it to one that starts', () => {
    expect(read('android/build.gradle')).toMatch(
      /^allprojects \{\n *configurations.*\n *exclude .*'play-services-tapandpay'$/m,
    );
    expect(read('android/gradle.properties')).toMatch(/^org\.gradle\.jvmargs=-Xmx4096m /m);
    const rules = read('android/app/proguard-rules.pro');
    expect(rules).toMatch(/^-dontwarn com\.stripe\.android\.pushProvisioning/m);
    expect(rules).toMatch(/^-keep .* androidx\.room\.RoomDatabase \{ <init>\(\); \}$/m);
  });

  test('open on Android 8 and later, and stay upright on a tablet', () => {
    expect(read('android/gradle.properties')).toMatch(/^android\.minSdkVersion=26$/m);
    expect(read('android/app/src/main/AndroidManifest.xml')).toMatch(
      /<application .*<property android:name="android\.window\.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY" android:value="true"\/>/s,
    );
  });

  test('may ask whether a wallet is there, and ask to draw over nothing', () => {
    const manifest = read('android/app/src/main/AndroidManifest.xml');
    expect(manifest).toContain('android:scheme="hsbcpaymepay"');
    expect(manifest).not.toContain('SYSTEM_ALERT_WINDOW');
    expect(read('ios/Lanvoy/Info.plist')).toContain('<string>hsbcpaymepay</string>');
  });

  const readKotlin = (name: string) => {
    const sources = 'android/app/src/main/java';
    const files = readdirSync(join(project, sources), { recursive: true, encoding: 'utf8' });
    return read(join(sources, files.find((file) => file.endsWith(name))!));
  };

  test('drop the first intent of a restored Android activity before any library reads it', () => {
    expect(readKotlin('MainActivity.kt')).toMatch(
      /savedInstanceState != null \|\| .*fromHistory.*\n.*ACTION_MAIN\)\n.*\n *super\.onCreate/,
    );
  });

  test('give React Native an HTTP client for Android that sends a write once, and on no idle connection', () => {
    expect(readKotlin('MainApplication.kt')).toMatch(
      /\.connectionPool\((\w+)\).*OneShotBody\(it\).*\1\.evictAll\(\)\n.*chain\.proceed.*setOkHttpClientFactory\(factory\)\n *loadReactNative.*isOneShot\(\) = true/s,
    );
  });

  test('say in each language why an iPhone asks for a permission', () => {
    const texts = ['en', 'zh-Hant', 'zh-Hans'].map((one) => `Supporting/${one}.lproj/InfoPlist.strings`);
    for (const file of ['Info.plist', ...texts]) {
      const text = read(join('ios/Lanvoy', file));
      for (const name of Object.keys(permissions.en)) expect(text).toContain(name);
      // Events go there too.
      expect(text).toMatch(
        /NSUserTrackingUsageDescription.*(what you look at and buy|瀏覽及購買|浏览和购买)/s,
      );
    }
  });

  test('declare no authority of an Android file provider twice', () => {
    const own = read('android/app/src/main/AndroidManifest.xml');
    const attribute = (key: string, provider: string) => provider.split(`android:${key}="`)[1]!.split('"')[0];
    const authorities = Object.keys(JSON.parse(read('package.json')).dependencies)
      .map((library) => join(root, 'node_modules', library, 'android/src/main/AndroidManifest.xml'))
      .flatMap((file) => (existsSync(file) ? readFileSync(file, 'utf8').split('<provider').slice(1) : []))
      .filter(
        (one) => !own.includes(`<provider android:name="${attribute('name', one)}" tools:node="remove"/>`),
      )
      .map((one) => attribute('authorities', one));
    expect(authorities).toContainEqual(expect.stringMatching(/\.fileprovider$/));
    expect(authorities).toEqual([...new Set(authorities)]);
  });
});
