import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { logger } from '@/core/logger';
import { systemBarsFake } from '@/platform/system-bars/fake';
import { ErrorBoundary } from './ErrorBoundary';

let isBroken = true;

function Shop() {
  if (isBroken) throw new Error('Broken');
  return <Text>Shop</Text>;
}

test('a failed start can be tried again: the splash does not cover the button', () => {
  jest.spyOn(logger, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  render(
    <ErrorBoundary name="The application">
      <Shop />
    </ErrorBoundary>,
  );
  expect(systemBarsFake.isSplashVisible).toBe(false);
  isBroken = false;
  fireEvent.press(screen.getByRole('button', { name: 'Try Again' }));
  screen.getByText('Shop');
});
