import { fireEvent, render, screen } from '@testing-library/react-native';
import { linksFake } from '@/platform/links/fake';
import { StoreAddress, type StoreAddressProps } from '.';

test.each<[StoreAddressProps['store'], string[]]>([
  [{}, []],
  [
    { address: { formattedAddressLines: ['1 <Main> Street', 'Central'], country: 'HK' } },
    ['1 <Main> Street, Central, HK'],
  ],
  [
    { description: '<address>A<br />\nB</address><address></address><address>C<br>D</address>' },
    ['A', 'B', 'C\nD'],
  ],
])('%j shows its paragraphs', (store, paragraphs) => {
  render(<StoreAddress store={store} />);
  expect(screen.queryAllByText(/./)).toHaveLength(paragraphs.length);
  for (const text of paragraphs) screen.getByText(text);
});

test('the map is searched for the address without its markup, and not offered without any address', () => {
  render(
    <StoreAddress linkToMap store={{ description: '<address><b>Tea &amp; Co</b><br>Central</address>' }} />,
  );
  fireEvent.press(screen.getByRole('link'));
  expect(linksFake.opened).toEqual([{ name: '', address: 'Tea & Co, Central', lat: '', long: '' }]);
  screen.rerender(<StoreAddress linkToMap store={{ name: 'Pop-up' }} />);
  expect(screen.queryByRole('link')).not.toBeOnTheScreen();
});
