/*
 * Checks how build settings are parsed and rejected, that the exported configuration is frozen,
 * and how a variant is chosen for a build number. The parser tests pass their own environment
 * objects, while the `__CONF__` test uses the object built when the module was imported. The
 * variant tests assign `device.app.build` on the fake device before each call, since the function
 * reads it every time.
 */
import { device, deviceFake } from '@/platform/device/fake';
import { findUnknownVariables, readBuildSettings } from './build-settings';
import { __CONF__, getObjectForCurrentBuild } from './config';

// Tests change the build number of the shared fake, so it is reset to keep them independent.
afterEach(deviceFake.reset);

describe('build settings', () => {
  it('parses the settings from environment variables', () => {
    const settings = readBuildSettings({
      EXPO_PUBLIC_ALIPAY_APP_SCHEMES: 'alipays, line',
      EXPO_PUBLIC_API_ENDPOINTS: 'https://one.example https://two.example',
      EXPO_PUBLIC_DATE_OF_BIRTH_FORMAT: ' DD/MM  MM/DD',
      EXPO_PUBLIC_PAYMENT_METHODS: 'stripe___stripe, cod___cod',
      EXPO_PUBLIC_SIGN_IN_TABS_ORDER: '',
      EXPO_PUBLIC_LAST_NAME_FIRST: 'false',
      EXPO_PUBLIC_GUEST_HOME_SHOW_SKIP: 'false',
      EXPO_PUBLIC_ACCOUNT_SMS_TOKEN_RESEND_INTERVAL: '30',
      EXPO_PUBLIC_DATETIME_FORMATS: '{"ORDER.EN-HK": {"date": "D", "separator": " ", "time": "H"}}',
    });
    // `toMatchObject` ignores the settings that are not listed, which hold their defaults.
    expect(settings).toMatchObject({
      ALIPAY_APP_SCHEMES: ['alipays', 'line'],
      API_ENDPOINT: 'https://one.example',
      DATE_OF_BIRTH_FORMAT: ['DD/MM', 'MM/DD'],
      PAYMENT_METHODS: ['stripe___stripe', 'cod___cod'],
      SIGN_IN_TABS_ORDER: [''],
      LAST_NAME_FIRST: 'false',
      GUEST_HOME_SHOW_SKIP: false,
    });
    expect(settings['ACCOUNT.SMS_TOKEN.RESEND_INTERVAL']).toBe(30);
    expect(settings['DATETIME_FORMAT.ORDER.EN-HK']).toEqual({ date: 'D', separator: ' ', time: 'H' });
  });

  it.each([
    ['GUEST_HOME_SHOW_SKIP', 'yes'],
    ['GUEST_HOME_SHOW_SKIP', ''],
    ['API_ENDPOINTS', 'https://one.example,two.example two'],
    ['ACCOUNT_MENU', '{"items": [{}], "itemsOverride": []}'],
    ['AVAILABLE_PRICE_TEMPLATES', 'none'],
    ['DEFAULT_COLOR_TEXT', 'dark'],
    ['DEFAULT_COLOR_TEXT', ''],
    ['AVAILABLE_LOCALES', 'zh-TW xx-XX'],
    ['ROLLBAR_CLIENT_ACCESS_TOKEN', 'abc'],
    ['DATETIME_FORMATS', '{"DEFAULT": "D"}'],
  ])('throws an error that names the variable if %s is "%s"', (name, value) => {
    // A string argument matches any part of the message, so the wording after "expected" can
    // change freely.
    expect(() => readBuildSettings({ [`EXPO_PUBLIC_${name}`]: value })).toThrow(
      `EXPO_PUBLIC_${name}: expected`,
    );
  });

  it.each([32, 96])('accepts Rollbar tokens with %i characters', (length) => {
    // Repeats two characters 16 or 48 times. Both are hexadecimal digits, as the shorter format
    // requires.
    const token = 'a1'.repeat(length / 2);
    const settings = readBuildSettings({ EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN: token });
    expect(settings.ROLLBAR_CLIENT_ACCESS_TOKEN).toBe(token);
  });

  it('finds misspelt variables', () => {
    const environment = {
      PATH: '/bin',
      EXPO_PUBLIC_API_ENDPOINT: 'https://one.example',
      EXPO_PUBLIC_API_ENDPOINTS: 'https://one.example',
      EXPO_PUBLIC_ACCOUNT_SMS_TOKEN_RESEND_INTERVAL: '30',
      EXPO_PUBLIC_DATETIME_FORMATS: '{}',
      EXPO_PUBLIC_PROJECT_ROOT: '/shop',
    };
    // `API_ENDPOINT` is unknown as a variable because the setting is derived from `API_ENDPOINTS`.
    // `PATH` lacks the prefix, and Expo reads the project root.
    expect(findUnknownVariables(environment)).toEqual(['EXPO_PUBLIC_API_ENDPOINT']);
  });

  it('prevents changes to nested settings', () => {
    // Fails unless freezing reaches objects inside arrays. `Object.assign` throws when it writes
    // to a frozen object.
    expect(() => Object.assign(__CONF__.ACCOUNT_MENU.items[0]!, { name: 'other' })).toThrow();
    expect(__CONF__.DATE_OF_BIRTH_FORMAT).toEqual([]);
    expect('DEBUG_MODE' in __CONF__).toBe(false);
  });
});

describe('getObjectForCurrentBuild', () => {
  // The ranges overlap on purpose: builds 110 to 150 match both `gteBuild110` and `lteBuild150`.
  const variants = {
    a: 1,
    lteBuild100: 'to 100',
    gteBuild110: 'from 110',
    lteBuild150: 'to 150',
    gteBuild200: 'from 200',
  };

  it.each([
    ['100', 'to 100'],
    ['101', 'to 150'],
    ['150', 'to 150'],
    ['151', 'from 110'],
    ['200', 'from 200'],
    ['9', 'to 100'],
  ])('returns the variant for build %s: "%s"', (build, expected) => {
    device.app.build = build;
    // Build 9 shows that numbers are compared, since "9" sorts after "100" as text.
    expect(getObjectForCurrentBuild(variants)).toBe(expected);
  });

  it('uses the first "lteBuild" key, but the last "gteBuild" key, if several keys have the same build number', () => {
    device.app.build = '5';
    // "5" and "05" are different keys with the same limit, which is the only way to get a tie.
    expect(getObjectForCurrentBuild({ lteBuild5: 'first', lteBuild05: 'second' })).toBe('first');
    expect(getObjectForCurrentBuild({ gteBuild5: 'first', gteBuild05: 'second' })).toBe('second');
  });

  it('returns the configuration without its variants if no variant matches the build', () => {
    device.app.build = '105';
    // `LteBuild200` has the wrong case and `gteBuild` has no digits, so both count as ordinary
    // keys and stay.
    const tree = { a: 1, LteBuild200: 2, gteBuild110: 3, build105: 4, gteBuild: 5 };
    expect(getObjectForCurrentBuild(tree)).toEqual({ a: 1, LteBuild200: 2, gteBuild: 5 });
    expect(getObjectForCurrentBuild(undefined)).toEqual({});
  });
});
