import { render, screen } from '@testing-library/react-native';
import { splashPicture } from './splash';

test('the first picture has the brand’s name on its own colour', () => {
  const sample = splashPicture({ APP_NAME: 'Lanvoy', SPLASH_BACKGROUND_COLOR: '#ffffff' });
  expect(sample).toMatch(/fill="#ffffff".*<path /);
  const other = splashPicture({ APP_NAME: 'Tea & 茶', SPLASH_BACKGROUND_COLOR: '#15161a' });
  expect(other).toMatch(/fill="#15161a".* fill="white">Tea &#38; &#33590;<\/text>/);
});

test.each([
  ['Lanvoy', '"d":"M8 3v22', '"d":"M27 23v34'],
  ['Tea & 茶', '"content":"Tea & 茶"', '"content":"T"'],
])('the logos of %s', (name, wordmark, initials) => {
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_APP_NAME: name });
  jest.isolateModules(() => {
    const { Sprites } = require('./sprites') as typeof import('./sprites');
    const drawn = { LogoHeader: wordmark, LogoMemberQrcode: wordmark, LogoMembershipCard: initials };
    for (const [logo, expected] of Object.entries(drawn)) {
      render(Sprites[logo as keyof typeof drawn]({}));
      expect(JSON.stringify(screen.toJSON())).toContain(expected);
    }
  });
  jest.restoreAllMocks();
});
