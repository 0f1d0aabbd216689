/*
 * Renders `StoreAddress` and checks the visible paragraphs, then the location that a press hands
 * to the maps app. The links module's fake records the opened targets, so no real app is involved.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { linksFake } from '@/platform/links/fake';
import { StoreAddress, type StoreAddressProps } from '.';

// In the last row, `<br />` followed by a newline starts a new paragraph, while a bare `<br>`
// stays a line break within one. The empty address section adds nothing.
test.each<[string, StoreAddressProps['store'], string[]]>([
  ['renders nothing without an address', {}, []],
  [
    'renders the address lines and the country as one paragraph',
    { address: { formattedAddressLines: ['1 <Main> Street', 'Central'], country: 'HK' } },
    ['1 <Main> Street, Central, HK'],
  ],
  [
    "renders each address in the store's description as a separate paragraph",
    { description: '<address>A<br />\nB</address><address></address><address>C<br>D</address>' },
    ['A', 'B', 'C\nD'],
  ],
])('%s', (_title, store, paragraphs) => {
  render(<StoreAddress store={store} />);
  // The pattern matches any text that isn't empty, so the count also catches surplus paragraphs
  // that the loop below would miss.
  expect(screen.queryAllByText(/./)).toHaveLength(paragraphs.length);
  for (const text of paragraphs) screen.getByText(text);
});

test('opens the maps app with the plain-text address, and renders no link if the store has no address', () => {
  render(
    <StoreAddress linkToMap store={{ description: '<address><b>Tea &amp; Co</b><br>Central</address>' }} />,
  );
  fireEvent.press(screen.getByRole('link'));
  expect(linksFake.openedTargets).toEqual([{ name: '', address: 'Tea & Co, Central', lat: '', long: '' }]);
  screen.rerender(<StoreAddress linkToMap store={{ name: 'Pop-up' }} />);
  expect(screen.queryByRole('link')).not.toBeOnTheScreen();
});
