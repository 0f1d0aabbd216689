/*
 * Tests the icons together with two components that show images, `Avatar` and `ImageBase64`.
 * Several tests spy on a function in `Sprites` and check the props it receives. That works because
 * `getIcon` looks the function up by name on each call, so it finds the spy.
 */
import { render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Avatar } from '@/components/media/avatar';
import { ImageBase64 } from '@/components/media/image-base64';
import { color } from '@/theme';
import { Sprites } from '@/theme/sprites';
import { getIcon, Icon, iconExists } from './Icon';

const getRenderedTree = () => screen.toJSON();

test('renders every icon at its default size and at a custom size', () => {
  for (const name of Object.keys(Sprites)) {
    const { unmount } = render(<Icon name={name} />);
    // The name is part of both arrays so that a failure tells which icon rendered nothing.
    expect([name, getRenderedTree()]).toEqual([name, expect.anything()]);
    unmount();
    expect(getIcon(name, { color: 'red' }, 30)?.props).toMatchObject({ width: 30 });
  }
});

// Flattening leaves width 24 and height 0. The 0 counts as no height, so that prop is left out,
// and neither size stays in the style passed on.
test('prefers the `width` and `height` props over the size in the style', () => {
  const renderSprite = jest.spyOn(Sprites, 'IconTick');
  render(
    <Icon
      name="IconTick"
      style={[
        { width: 20, color: 'red' },
        { width: 24, height: 0 },
      ]}
    />,
  );
  expect(renderSprite).toHaveBeenLastCalledWith({ width: 24, style: { color: 'red' } });
  render(<Icon name="IconTick" width={30} style={{ width: 20 }} />);
  expect(renderSprite).toHaveBeenLastCalledWith({ width: 30, style: {} });
});

// `toString` exists on every object by inheritance, so it proves that only the own keys of
// `Sprites` count as icons.
test('renders the fallback icon, or nothing, if an icon does not exist', () => {
  const renderSprite = jest.spyOn(Sprites, 'IconMyPoints');
  expect([iconExists('icontick'), iconExists('toString'), iconExists('IconTick')]).toEqual([
    false,
    false,
    true,
  ]);
  render(<Icon name="IconNone" fallbackName="IconMyPoints" />);
  expect(renderSprite).toHaveBeenCalled();
  render(<Icon name="IconNone" />);
  expect(getRenderedTree()).toBeNull();
});

test('shows the avatar icon for customers without a photo', () => {
  const renderSprite = jest.spyOn(Sprites, 'IconAvatar');
  render(<Avatar size={60} avatarUrl="" />);
  expect(renderSprite).toHaveBeenCalledWith({
    width: 60,
    height: 60,
    style: { borderRadius: 30, color: color('avatar.icon') },
  });
});

// The path itself has to end in `.svg`. A query after it is fine, but `svg` as a folder name or
// `.svg` inside the query does not count, and a data URL fails on its scheme.
test.each([
  ['https://shop.test/logo.svg?v=2', 'red'],
  ['https://shop.test/svg/logo.png', undefined],
  ['https://shop.test/logo.png?of=a.svg', undefined],
  ['data:image/png;base64,c3Zn', undefined],
])('applies the fill colour only to SVGs from the web: %s', (uri, tintColor) => {
  render(<ImageBase64 uri={uri} width={40} height={20} options={{ fill: 'red' }} />);
  expect(screen.UNSAFE_getByType(Image).props.tintColor).toBe(tintColor);
});
