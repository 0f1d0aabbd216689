/*
 * Renders HTML strings through the parser, the CSS conversion and the native components, then
 * checks the elements and styles that come out. Presses and image loads are simulated by firing
 * events on those elements, and video frames are checked through the page that the fake web view
 * records. One test renders an image directly, to set both of its size limits. The expected image
 * width of 358 is the screen width of the test environment, 390, minus the 32 that `HTMLView`
 * subtracts.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image, type ImageProps } from 'expo-image';
import { StyleSheet, Text } from 'react-native';
import { logger } from '@/core/logger';
import { webViewFake } from '@/platform/web-view/fake';
import { HTMLImage } from './HTMLImage';
import { HTMLView } from './HTMLView';

/**
 * The press handler of a link calls `preventDefault` before it reports the link, so the event
 * passed to it must have that method.
 */
const pressEvent = { preventDefault: jest.fn() };

/**
 * Returns the image size that `onLoad` reports on Android, where expo-image downsamples large images (see
 * `createDownsampleStrategy` in its ExpoImageViewWrapper.kt). Without downscaling, throws an error for
 * bitmaps of more than 100 MB, which crash the app on Android.
 */
function getLoadedSizeOnAndroid(
  { allowDownscaling, contentFit, style }: ImageProps,
  width: number,
  height: number,
) {
  // At 4 bytes per pixel, an image of 8000 x 4000 takes 128,000,000 bytes, which is over the limit
  // of 104,857,600 and gives a factor of about 1.1. The square root turns the excess in area into
  // a factor for each side.
  const oversizeFactor = Math.sqrt((width * height * 4) / (100 * 1024 * 1024));
  if (allowDownscaling === false) {
    if (oversizeFactor > 1) throw new Error('Canvas: trying to draw too large bitmap.');
    return { width, height };
  }
  const viewWidth = StyleSheet.flatten(style)?.width as number;
  // With `fill`, the image shrinks only until it fits the memory limit, whatever the size of the
  // view. Otherwise it shrinks to the view's width: 2000 pixels in a view of 358 give a scale of
  // 0.179. The cap of 1 keeps small images at their own size.
  const scale = contentFit === 'fill' ? Math.min(1, 1 / oversizeFactor) : Math.min(1, viewWidth / width);
  return { width: Math.floor(width * scale), height: Math.floor(height * scale) };
}

test('inherits text styles from parent elements and applies style overrides', () => {
  render(
    <HTMLView
      html='<p>Hello <b style="color: red; position: fixed">you</b></p><gift>Card</gift>'
      tagsStylesOverride={{ p: { fontSize: 20, marginBottom: 5 }, gift: { fontWeight: 'bold', padding: 9 } }}
    />,
  );
  const line = screen.getByText(/Hello/);
  expect(line).toHaveStyle({ fontSize: 20 });
  // `marginBottom` is a box style, so it belongs to the `View` around the line. The number of
  // parents depends on how the components are nested, so an extra wrapper would change it.
  expect(line.parent?.parent?.parent).toHaveStyle({ marginBottom: 5 });
  // `toEqual` also proves what is absent: `position` has no converter and is dropped, and the font
  // size of 20 isn't repeated here, because nested text inherits it.
  expect(StyleSheet.flatten(screen.getByText('you').props.style)).toEqual({
    color: 'red',
    fontWeight: 'bold',
  });
  // No text stands next to `gift`, so it is rendered as a block. Its font size comes from the
  // default `p` style that `HTMLView` passes down from the top, not from the override of 20.
  expect(screen.getByText('Card')).toHaveStyle({ fontWeight: 'bold', fontSize: 14 });
});

test('ignores the line height for lines that contain larger text', () => {
  render(
    <HTMLView
      html='<p>Small <b style="font-size: 15px">print</b></p><p>Big <b><i style="font-size: 30px">sale</i></b></p><p style="font-size: 30px">Today</p>'
      tagsStylesOverride={{ p: { lineHeight: 20 } }}
    />,
  );
  const getLineHeight = (text: RegExp) => StyleSheet.flatten(screen.getByText(text).props.style).lineHeight;
  // A size of 15 fits into the line height of 20. The size of 30 is found two levels down in the
  // second paragraph and on the paragraph itself in the third, so both lose their line height.
  expect([/^Small/, /^Big/, /^Today/].map(getLineHeight)).toEqual([20, undefined, undefined]);
});

test('passes the URL and target of a link to `onLinkPress`, and renders script links as plain text', () => {
  const onLinkPress = jest.fn();
  render(
    <HTMLView
      html='<a href="products/5" id="9" target="_blank">Shirt</a> <a href="java&#10;script:go()">Run</a>'
      onLinkPress={onLinkPress}
    />,
  );
  // The entity decodes to a line break inside the script scheme. `isScriptUrl` strips it before
  // matching, so "Run" gets no link role.
  expect(screen.getAllByRole('link')).toHaveLength(1);
  fireEvent.press(screen.getByText('Shirt'), pressEvent);
  expect(onLinkPress).toHaveBeenCalledWith({ e: pressEvent, url: 'products/5', attrs: { target: '_blank' } });
});

test('makes linked images in a paragraph pressable', () => {
  const onLinkPress = jest.fn();
  render(
    <HTMLView html='<p><a href="/sale"><img src="https://shop.test/1.png"></a></p>' {...{ onLinkPress }} />,
  );
  // An image counts as a block, so the link around it becomes a `PressableView` instead of nested
  // text. It is found by its role, because it contains no text.
  fireEvent.press(screen.getByRole('link'), pressEvent);
  expect(onLinkPress).toHaveBeenCalledWith({ e: pressEvent, url: '/sale', attrs: {} });
});

test('numbers the items of ordered lists and supports custom bullets', () => {
  const html = '<ol><li>One</li><li>Two</li></ol><ul><li>Three</li></ul>';
  const { rerender } = render(<HTMLView html={html} tagsStylesOverride={{ li: { fontSize: 21 } }} />);
  // The index starts at 0, so the second item shows 1 + 1. The override sets no colour, so the
  // number takes the contrast colour of the background.
  expect(screen.getByText('2.')).toHaveStyle({ fontSize: 21, color: 'black' });
  rerender(<HTMLView html={html} renderUlBullet={({ passProps }) => <Text>#{passProps.index}</Text>} />);
  // Each list counts its own items, so the index is 0 again after the two ordered items.
  expect(screen.getByText('#0')).toBeOnTheScreen();
});

test('supports custom renderers, even within a line of text', () => {
  render(
    <HTMLView
      html='<p>You have <points>5</points></p><button onclick="app_reload">Reload</button>'
      renderers={{ points: ({ children }) => <Text testID="points">{children}</Text> }}
      button={({ htmlAttribs, passProps: { rawChildren } }) => (
        <Text>{JSON.stringify([htmlAttribs.onclick, rawChildren[0]])}</Text>
      )}
    />,
  );
  // The text next to the unknown tag makes it inline, so its renderer is called while the line is
  // being built.
  expect(screen.getByTestId('points')).toHaveTextContent('5');
  // `rawChildren` holds parsed nodes, not React elements, so the label arrives as a text node
  // object.
  expect(screen.getByText('["app_reload",{"data":"Reload"}]')).toBeOnTheScreen();
});

test('scales large images down to the screen width, but never enlarges small images', () => {
  render(<HTMLView html='<img src="https://shop.test/1.png"><img src="file:///etc/passwd">' />);
  // This query fails unless there is exactly one image, so it also proves that the `file:` URL is
  // not rendered.
  const image = screen.UNSAFE_getByType(Image);
  const loadImage = (width: number, height: number) => {
    // Read the props again for each load, because the style left by the previous load affects the
    // size reported next.
    fireEvent(image, 'load', { source: getLoadedSizeOnAndroid(image.props, width, height) });
    const { width: displayWidth, aspectRatio } = StyleSheet.flatten(image.props.style);
    return [displayWidth, Math.round(displayWidth / aspectRatio)];
  };
  expect(loadImage(2000, 1000)).toEqual([358, 179]);
  // This size makes the helper throw if downscaling is turned off.
  expect(loadImage(8000, 4000)).toEqual([358, 179]);
  expect(loadImage(200, 100)).toEqual([200, 100]);
});

test('keeps the proportions of an image when both its width and height are limited', () => {
  render(<HTMLImage src="https://shop.test/1.png" maxWidth={100} maxHeight={100} />);
  const image = screen.UNSAFE_getByType(Image);
  fireEvent(image, 'load', { source: { width: 200, height: 50 } });
  const { width, aspectRatio } = StyleSheet.flatten(image.props.style);
  // The box is 100 x 100, and `contain` fits the 4:1 image into it at 100 x 25 without distortion.
  expect([width, aspectRatio, image.props.contentFit]).toEqual([100, 1, 'contain']);
});

// In rows with a single URL, `uri` defaults to `src`, so the source must stay unchanged.
// `10.example.com` starts like a private address but is an ordinary host name, so it must be
// upgraded.
test.each([
  ['//shop.test/1.png', 'https://shop.test/1.png'],
  ['http://shop.test/1.png', 'https://shop.test/1.png'],
  ['http://10.example.com/1.png', 'https://10.example.com/1.png'],
  ['http://localhost:4300/1.png'],
  ['http://10.0.2.2:4300/1.png'],
  ['http://192.168.1.20/1.png'],
  ['http://172.20.1.1/1.png'],
  ['http://studio.local:4300/1.png'],
])('loads the image %s over HTTPS unless it is on the local network', (src, uri = src) => {
  render(<HTMLView html={`<img src="${src}">`} />);
  expect(screen.UNSAFE_getByType(Image).props.source).toEqual({ uri });
});

test('sends the app URL to video players as the referrer', () => {
  render(<HTMLView html='<iframe src="//video.test/embed/1"></iframe>' />);
  // The URL must have its scheme by now, because `renderIframe` renders nothing for a URL without
  // `http:` or `https:`.
  expect(webViewFake.page?.source).toEqual({
    uri: 'https://video.test/embed/1',
    headers: { Referer: 'https://com.lanvoy.shop/' },
  });
});

test('logs a warning if a pressed link cannot be opened', async () => {
  const warn = jest.spyOn(logger, 'warn').mockImplementation(() => {});
  render(<HTMLView html='<a href="ftp://shop.test/list">List</a>' />);
  fireEvent.press(screen.getByText('List'), pressEvent);
  // `openLink` doesn't return its promise, and the warning follows only once opening the URL has
  // failed, so wait for it.
  await waitFor(() => expect(warn).toHaveBeenCalled());
});
