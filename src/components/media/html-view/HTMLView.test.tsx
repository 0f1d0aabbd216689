import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { StyleSheet, Text } from 'react-native';
import { logger } from '@/core/logger';
import { HTMLView } from './HTMLView';

const press = { preventDefault: jest.fn() };

test('texts take over the look around them, and callers lay theirs over it', () => {
  render(
    <HTMLView
      html='<p>Hello <b style="color: red; position: fixed">you</b></p><gift>Card</gift>'
      tagsStylesOverride={{ p: { fontSize: 20, marginBottom: 5 }, gift: { fontWeight: 'bold', padding: 9 } }}
    />,
  );
  const line = screen.getByText(/Hello/);
  expect(line).toHaveStyle({ fontSize: 20 });
  expect(line.parent?.parent?.parent).toHaveStyle({ marginBottom: 5 });
  expect(StyleSheet.flatten(screen.getByText('you').props.style)).toEqual({
    color: 'red',
    fontWeight: 'bold',
  });
  expect(screen.getByText('Card')).toHaveStyle({ fontWeight: 'bold', fontSize: 14 });
});

test('a link hands over its URL and target, and one that could run something is plain text', () => {
  const onLinkPress = jest.fn();
  render(
    <HTMLView
      html='<a href="products/5" id="9" target="_blank">Shirt</a> <a href="java&#10;script:go()">Run</a>'
      onLinkPress={onLinkPress}
    />,
  );
  expect(screen.getAllByRole('link')).toHaveLength(1);
  fireEvent.press(screen.getByText('Shirt'), press);
  expect(onLinkPress).toHaveBeenCalledWith({ e: press, url: 'products/5', attrs: { target: '_blank' } });
});

test('a picture within a paragraph can be a link', () => {
  const onLinkPress = jest.fn();
  render(
    <HTMLView html='<p><a href="/sale"><img src="https://shop.test/1.png"></a></p>' {...{ onLinkPress }} />,
  );
  fireEvent.press(screen.getByRole('link'), press);
  expect(onLinkPress).toHaveBeenCalledWith({ e: press, url: '/sale', attrs: {} });
});

test('lists count their items and take bullets of their own', () => {
  const html = '<ol><li>One</li><li>Two</li></ol><ul><li>Three</li></ul>';
  const { rerender } = render(<HTMLView html={html} tagsStylesOverride={{ li: { fontSize: 21 } }} />);
  expect(screen.getByText('2.')).toHaveStyle({ fontSize: 21, color: 'black' });
  rerender(<HTMLView html={html} renderUlBullet={({ passProps }) => <Text>#{passProps.index}</Text>} />);
  expect(screen.getByText('#0')).toBeOnTheScreen();
});

test('elements can be rendered by the caller, within a line too', () => {
  render(
    <HTMLView
      html='<p>You have <points>5</points></p><button onclick="app_reload">Reload</button>'
      renderers={{ points: ({ children }) => <Text testID="points">{children}</Text> }}
      button={({ htmlAttribs, passProps: { rawChildren } }) => (
        <Text>{JSON.stringify([htmlAttribs.onclick, rawChildren[0]])}</Text>
      )}
    />,
  );
  expect(screen.getByTestId('points')).toHaveTextContent('5');
  expect(screen.getByText('["app_reload",{"data":"Reload"}]')).toBeOnTheScreen();
});

test('a picture is no wider than the screen and never enlarged', () => {
  render(<HTMLView html='<img src="https://shop.test/1.png"><img src="file:///etc/passwd">' />);
  const image = screen.UNSAFE_getByType(Image);
  const load = (width: number, height: number) => {
    fireEvent(image, 'load', { source: { width, height } });
    const { width: shownWidth, aspectRatio } = StyleSheet.flatten(image.props.style);
    return [shownWidth, shownWidth / aspectRatio];
  };
  expect(load(2000, 1000)).toEqual([358, 179]);
  expect(load(200, 100)).toEqual([200, 100]);
});

test('a picture without a scheme gets one, and a link that nothing opens is only logged', async () => {
  const warned = jest.spyOn(logger, 'warn').mockImplementation(() => {});
  render(<HTMLView html='<img src="//shop.test/1.png"><a href="ftp://shop.test/list">List</a>' />);
  expect(screen.UNSAFE_getByType(Image).props.source).toEqual({ uri: 'https://shop.test/1.png' });
  fireEvent.press(screen.getByText('List'), press);
  await waitFor(() => expect(warned).toHaveBeenCalled());
});
