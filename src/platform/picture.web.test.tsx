import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { Image } from './picture.web';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const container = document.createElement('div');
const root = createRoot(container);
const renderImage = (image: ReactNode) => act(async () => root.render(image));
const getImage = () => container.querySelector('img')!;
const dispatchEvent = (name: string) => act(async () => void getImage().dispatchEvent(new Event(name)));

test('reports the size of a loaded image, and hides an image that fails to load', async () => {
  const [onLoad, onError] = [jest.fn(), jest.fn()];
  await renderImage(
    <Image source={{ uri: 'a.png' }} contentFit="contain" onLoad={onLoad} onError={onError} />,
  );
  Object.defineProperties(getImage(), { naturalWidth: { value: 30 }, naturalHeight: { value: 20 } });
  await dispatchEvent('load');
  await dispatchEvent('error');
  expect(onLoad.mock.calls[0][0].source).toMatchObject({ width: 30, height: 20 });
  expect(onError.mock.calls[0][0].error).toContain('a.png');
  expect([getImage().getAttribute('alt'), getImage().style.objectFit]).toEqual(['', 'contain']);
  // The failed image is hidden, because the browser would draw its icon for broken images.
  expect(getImage().style.opacity).toBe('0');
  await dispatchEvent('load');
  expect(getImage().style.opacity).toBe('');
});

test('keeps the previous image until the next one has loaded, except in recycled rows', async () => {
  await renderImage(<Image source="a.png" />);
  const firstImage = getImage();
  await renderImage(<Image source="b.png" />);
  expect([getImage() === firstImage, firstImage.getAttribute('src')]).toEqual([true, 'b.png']);
  await renderImage(<Image source="b.png" recyclingKey="b" />);
  await renderImage(<Image source="c.png" recyclingKey="c" />);
  expect([getImage() === firstImage, getImage().getAttribute('src')]).toEqual([false, 'c.png']);
  await renderImage(<Image source={undefined} />);
  expect(getImage()).toBeNull();
});

test('shows a cached preview until the image has loaded', async () => {
  const largeImage = (
    <Image source={{ uri: 'large.png' }} placeholder={{ uri: 'small.png' }} placeholderContentFit="cover" />
  );
  await renderImage(largeImage);
  expect(getImage().style.backgroundImage).toBe('');
  await renderImage(<Image source="small.png" />);
  await dispatchEvent('load');
  await renderImage(largeImage);
  expect(getImage().style.backgroundImage).toContain('small.png');
  await dispatchEvent('load');
  expect(getImage().style.backgroundImage).toBe('');
});
