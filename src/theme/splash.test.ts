import { splashPicture } from './splash';

test('the first picture has the brand’s name on its own colour', () => {
  const sample = splashPicture({ APP_NAME: 'Lanvoy', SPLASH_BACKGROUND_COLOR: '#ffffff' });
  expect(sample).toMatch(/fill="#ffffff".*<path /);
  const other = splashPicture({ APP_NAME: 'Tea & 茶', SPLASH_BACKGROUND_COLOR: '#15161a' });
  expect(other).toMatch(/fill="#15161a".* fill="white">Tea &#38; &#33590;<\/text>/);
});
