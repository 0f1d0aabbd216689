/*
 * Tests how the image components react to load and error events, which are fired by hand on the
 * one `Image` on screen. The source of that image tells whether the real picture or the
 * placeholder is shown.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { ScaledImage } from '@/components/media/scaled-image';
import { Images } from '@/theme/images';
import { ImagePending, ImageRatio } from '.';

/**
 * Throws unless exactly one `Image` is rendered, so it also proves that picture and placeholder
 * never appear together.
 */
const getImage = () => screen.UNSAFE_getByType(Image);
const getImageSource = () => getImage().props.source;
const fireImageError = () => fireEvent(getImage(), 'error', { error: 'gone' });

test('shows the placeholder for an image that fails to load, until the source changes', () => {
  const onError = jest.fn();
  const firstSource = { uri: 'https://shop.test/1.jpg' };
  const { rerender } = render(<ImageRatio ratio="6:7" source={firstSource} onError={onError} />);
  expect(screen.root).toHaveStyle({ aspectRatio: 6 / 7 });
  fireImageError();
  expect([getImageSource(), onError.mock.calls.length]).toEqual([Images.missingImageLarge, 1]);
  // The same object still counts as failed, whereas the copy below, with an equal URL, starts a
  // new attempt.
  rerender(<ImageRatio source={firstSource} onError={onError} />);
  expect(getImageSource()).toBe(Images.missingImageLarge);
  rerender(<ImageRatio source={{ ...firstSource }} onError={onError} />);
  expect(getImageSource()).toEqual(firstSource);
  // An empty URL leads straight to the placeholder without a load, so the error count stays at 1.
  // "wide" holds no numbers and gives the ratio 1.
  rerender(<ImageRatio ratio="wide" source={{ uri: '' }} onError={onError} />);
  expect([getImageSource(), onError.mock.calls.length]).toEqual([Images.missingImageLarge, 1]);
  expect(screen.root).toHaveStyle({ aspectRatio: 1 });
});

// `ImagePending` remembers the URL, not the object, so a new object with the URL "a" does not
// retry.
test('loads the new image if the URL changes after a failure', () => {
  const { rerender } = render(<ImagePending source={{ uri: 'a' }} />);
  fireImageError();
  rerender(<ImagePending source={{ uri: 'a' }} />);
  expect(getImageSource()).toBe(Images.missingImageLarge);
  rerender(<ImagePending source={{ uri: 'b' }} />);
  expect(getImageSource()).toEqual({ uri: 'b' });
});

test('keeps the aspect ratio of a loaded image when the image is remounted or a later load fails', () => {
  render(<ScaledImage uri="a" />);
  fireEvent(getImage(), 'load', { source: { width: 900, height: 600 } });
  expect(getImage().props.style[0]).toEqual({ aspectRatio: 1.5 });

  // This second mount has had no load event yet, so its 1.5 (900 / 600) has to come from the first
  // one.
  render(<ScaledImage uri="a" />);
  expect(getImage().props.style[0]).toEqual({ aspectRatio: 1.5 });
  fireImageError();
  expect([getImageSource(), getImage().props.style[0]]).toEqual([
    Images.missingImageLarge,
    { aspectRatio: 1.5 },
  ]);
});
