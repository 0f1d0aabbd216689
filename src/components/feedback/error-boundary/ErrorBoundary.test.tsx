/*
 * Makes a child fail while rendering, then checks that the error boundary uncovers its failure
 * view and that the retry button renders the child again.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { logger } from '@/core/logger';
import { systemBarsFake } from '@/platform/system-bars/fake';
import { ErrorBoundary } from './ErrorBoundary';

/**
 * `Shop` reads this on each render, so it must be cleared before the press, or the retry would
 * fail again.
 */
let shouldThrow = true;

function Shop() {
  if (shouldThrow) throw new Error('Broken');
  return <Text>Shop</Text>;
}

test('hides the splash screen after a failed launch, so that the customer can retry', () => {
  jest.spyOn(logger, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  render(
    <ErrorBoundary name="The application">
      <Shop />
    </ErrorBoundary>,
  );
  expect(systemBarsFake.isSplashVisible).toBe(false);
  shouldThrow = false;
  fireEvent.press(screen.getByRole('button', { name: 'Try Again' }));
  screen.getByText('Shop');
});
