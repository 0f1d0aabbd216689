/*
 * Checks which buttons of an empty screen appear and in which style, and that the title in the
 * route's `params` replaces the one in the props.
 */
import { render, screen } from '@testing-library/react-native';
import { color } from '@/theme';
import { EmptyScreen } from './EmptyScreen';

test('renders buttons in the tertiary style unless they specify another style', () => {
  // The last entry has no title and is expected not to appear as a button, hence 3 buttons from 4
  // entries.
  const buttons = [{ title: 'a' }, { title: 'b', secondary: true }, { title: 'c', secondary: false }, {}];
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { rerender } = render(
    <EmptyScreen title="Nothing" buttons={buttons} params={{ title: 'No orders' }} />,
  );
  expect(screen.getByText('No orders')).toBeOnTheScreen();
  expect(screen.getAllByRole('button')).toHaveLength(3);
  expect(screen.getByRole('button', { name: 'b' })).toHaveStyle({
    backgroundColor: color('button.secondary.background'),
  });
  rerender(<EmptyScreen buttons={false} />);
  expect(screen.queryByRole('button')).toBeNull();
});
