import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { ScaledImage } from '@/components/media/scaled-image';
import { Images } from '@/theme/images';
import { ImagePending, ImageRatio } from '.';

const image = () => screen.UNSAFE_getByType(Image);
const source = () => image().props.source;
const fail = () => fireEvent(image(), 'error', { error: 'gone' });

test('a picture that cannot be loaded gives way to the placeholder until a new one comes', () => {
  const onError = jest.fn();
  const first = { uri: 'https://shop.test/1.jpg' };
  const { rerender } = render(<ImageRatio ratio="6:7" source={first} onError={onError} />);
  expect(screen.root).toHaveStyle({ aspectRatio: 6 / 7 });
  fail();
  expect([source(), onError.mock.calls.length]).toEqual([Images.missingImageLarge, 1]);
  rerender(<ImageRatio source={first} onError={onError} />);
  expect(source()).toBe(Images.missingImageLarge);
  rerender(<ImageRatio source={{ ...first }} onError={onError} />);
  expect(source()).toEqual(first);
  rerender(<ImageRatio ratio="wide" source={{ uri: '' }} onError={onError} />);
  expect([source(), onError.mock.calls.length]).toEqual([Images.missingImageLarge, 1]);
  expect(screen.root).toHaveStyle({ aspectRatio: 1 });
});

test('a pending picture tries another URL', () => {
  const { rerender } = render(<ImagePending source={{ uri: 'a' }} />);
  fail();
  rerender(<ImagePending source={{ uri: 'a' }} />);
  expect(source()).toBe(Images.missingImageLarge);
  rerender(<ImagePending source={{ uri: 'b' }} />);
  expect(source()).toEqual({ uri: 'b' });
});

test('a scaled picture takes its own proportions, and keeps them when it is mounted again or fails', () => {
  render(<ScaledImage uri="a" />);
  fireEvent(image(), 'load', { source: { width: 900, height: 600 } });
  expect(image().props.style[0]).toEqual({ aspectRatio: 1.5 });

  render(<ScaledImage uri="a" />);
  expect(image().props.style[0]).toEqual({ aspectRatio: 1.5 });
  fail();
  expect([source(), image().props.style[0]]).toEqual([Images.missingImageLarge, { aspectRatio: 1.5 }]);
});
