import { render, screen } from '@testing-library/react-native';
import { splashPicture } from './splash';
import { WORDMARK } from './wordmark';

test("shows the app's name as text on the splash picture if there is no wordmark", () => {
  const wordmarkPicture = splashPicture({ APP_NAME: WORDMARK.name, SPLASH_BACKGROUND_COLOR: '#ffffff' });
  expect(wordmarkPicture).toMatch(/fill="#ffffff".*<path /);
  expect(wordmarkPicture).toContain(`d="${WORDMARK.path}"`);
  const textPicture = splashPicture({ APP_NAME: 'Tea & 茶', SPLASH_BACKGROUND_COLOR: '#15161a' });
  expect(textPicture).toMatch(/fill="#15161a".* fill="white">Tea &#38; &#33590;<\/text>/);
});

test.each([
  [WORDMARK.name, `"d":"${WORDMARK.path}"`, `"d":"${WORDMARK.initials}"`],
  ['Tea & 茶', '"content":"Tea & 茶"', '"content":"T"'],
])('draws the logos for the app name %s', (name, wordmark, initials) => {
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_APP_NAME: name });
  jest.isolateModules(() => {
    const { Sprites } = require('./sprites') as typeof import('./sprites');
    const expectedContents = {
      LogoHeader: wordmark,
      LogoMemberQrcode: wordmark,
      LogoMembershipCard: initials,
    };
    for (const [logo, expected] of Object.entries(expectedContents)) {
      render(Sprites[logo as keyof typeof expectedContents]({}));
      expect(JSON.stringify(screen.toJSON())).toContain(expected);
    }
  });
  jest.restoreAllMocks();
});
