/*
 * Covers what the failure view does besides showing a message: retrying after a reconnection,
 * removing HTML, and signing in before a retry. A fake stands in for the device's connectivity,
 * and `blur` and `focus` imitate leaving the screen and returning to it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { renderInRoute } from '@/navigation/render-screen';
import { connectivityFake } from '@/platform/connectivity/fake';
import { FailureView } from '.';

it('retries automatically when the device is back online', async () => {
  connectivityFake.reset();
  const onRetry = jest.fn();
  render(<FailureView onRetry={onRetry} />);
  // Being online from the start is no reconnection; only a change from offline to online may
  // retry. The await also lets the first connectivity query settle.
  await act(async () => connectivityFake.set(true));
  expect(onRetry).not.toHaveBeenCalled();
  act(() => connectivityFake.set(false));
  act(() => connectivityFake.set(true));
  expect(onRetry).toHaveBeenCalledTimes(1);
});

it("removes HTML tags from the server's error message", async () => {
  render(
    <FailureView failure={{ generalError: { message: '<p>Closed <b>today</b></p>' } }} onRetry={() => {}} />,
  );
  expect(screen.queryByText(/<p>/)).toBeNull();
  expect(await screen.findByText('Closed today')).toBeOnTheScreen();
});

it('opens the sign-in before retrying if the session has expired', async () => {
  const onRetry = jest.fn();
  const failure = { generalError: { code: 401, message: 'Please sign in again.' } };
  const { navigator, blur, focus } = renderInRoute(<FailureView failure={failure} onRetry={onRetry} />);
  fireEvent.press(await screen.findByRole('button'));
  expect(navigator.navigate).toHaveBeenCalledWith('LoginRegisterModal');
  // Leaving for the sign-in must not retry yet; the return to the screen does so, once.
  blur();
  expect(onRetry).not.toHaveBeenCalled();
  focus();
  expect(onRetry).toHaveBeenCalledTimes(1);
});
