import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { Image } from './picture.web';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const page = document.createElement('div');
const root = createRoot(page);
const show = (picture: ReactNode) => act(async () => root.render(picture));
const shown = () => page.querySelector('img')!;
const happens = (name: string) => act(async () => void shown().dispatchEvent(new Event(name)));

test('a picture tells its size or that it has failed, and says nothing to those who cannot see it', async () => {
  const [onLoad, onError] = [jest.fn(), jest.fn()];
  await show(<Image source={{ uri: 'a.png' }} contentFit="contain" onLoad={onLoad} onError={onError} />);
  Object.defineProperties(shown(), { naturalWidth: { value: 30 }, naturalHeight: { value: 20 } });
  await happens('load');
  await happens('error');
  expect(onLoad.mock.calls[0][0].source).toMatchObject({ width: 30, height: 20 });
  expect(onError.mock.calls[0][0].error).toContain('a.png');
  expect([shown().getAttribute('alt'), shown().style.objectFit]).toEqual(['', 'contain']);
  // The browser would draw its sign for a broken picture.
  expect(shown().style.opacity).toBe('0');
  await happens('load');
  expect(shown().style.opacity).toBe('');
});

test('the last picture stays until the next one has come, except in a row that is used again', async () => {
  await show(<Image source="a.png" />);
  const first = shown();
  await show(<Image source="b.png" />);
  expect([shown() === first, first.getAttribute('src')]).toEqual([true, 'b.png']);
  await show(<Image source="b.png" recyclingKey="b" />);
  await show(<Image source="c.png" recyclingKey="c" />);
  expect([shown() === first, shown().getAttribute('src')]).toEqual([false, 'c.png']);
  await show(<Image source={undefined} />);
  expect(shown()).toBeNull();
});

test('a preview that is there already fills the time until the picture has come', async () => {
  const large = (
    <Image source={{ uri: 'large.png' }} placeholder={{ uri: 'small.png' }} placeholderContentFit="cover" />
  );
  await show(large);
  expect(shown().style.backgroundImage).toBe('');
  await show(<Image source="small.png" />);
  await happens('load');
  await show(large);
  expect(shown().style.backgroundImage).toContain('small.png');
  await happens('load');
  expect(shown().style.backgroundImage).toBe('');
});
