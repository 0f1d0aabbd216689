import { render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Avatar } from '@/components/media/avatar';
import { ImageBase64 } from '@/components/media/image-base64';
import { color } from '@/theme';
import { Sprites } from '@/theme/sprites';
import { getIcon, Icon, iconExists } from './Icon';

const rendered = () => screen.toJSON();

test('every icon renders, at its own size and at the one it is given', () => {
  for (const name of Object.keys(Sprites)) {
    const { unmount } = render(<Icon name={name} />);
    expect([name, rendered()]).toEqual([name, expect.anything()]);
    unmount();
    expect(getIcon(name, { color: 'red' }, 30)?.props).toMatchObject({ width: 30 });
  }
});

test('sizes come from the properties, then from the style, which no longer holds them', () => {
  const show = jest.spyOn(Sprites, 'IconTick');
  render(
    <Icon
      name="IconTick"
      style={[
        { width: 20, color: 'red' },
        { width: 24, height: 0 },
      ]}
    />,
  );
  expect(show).toHaveBeenLastCalledWith({ width: 24, style: { color: 'red' } });
  render(<Icon name="IconTick" width={30} style={{ width: 20 }} />);
  expect(show).toHaveBeenLastCalledWith({ width: 30, style: {} });
});

test('a missing icon renders its fallback or nothing', () => {
  const show = jest.spyOn(Sprites, 'IconMyPoints');
  expect([iconExists('icontick'), iconExists('toString'), iconExists('IconTick')]).toEqual([
    false,
    false,
    true,
  ]);
  render(<Icon name="IconNone" fallbackName="IconMyPoints" />);
  expect(show).toHaveBeenCalled();
  render(<Icon name="IconNone" />);
  expect(rendered()).toBeNull();
});

test('a person without a photograph gets the icon', () => {
  const show = jest.spyOn(Sprites, 'IconAvatar');
  render(<Avatar size={60} avatarUrl="" />);
  expect(show).toHaveBeenCalledWith({
    width: 60,
    height: 60,
    style: { borderRadius: 30, color: color('avatar.icon') },
  });
});

test.each([
  ['https://shop.test/logo.svg?v=2', 'red'],
  ['https://shop.test/svg/logo.png', undefined],
  ['https://shop.test/logo.png?of=a.svg', undefined],
  ['data:image/png;base64,c3Zn', undefined],
])('only a vector document of the web takes the fill colour: %s', (uri, tintColor) => {
  render(<ImageBase64 uri={uri} width={40} height={20} options={{ fill: 'red' }} />);
  expect(screen.UNSAFE_getByType(Image).props.tintColor).toBe(tintColor);
});
