import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { renderInRoute } from '@/navigation/render-screen';
import { connectivityFake } from '@/platform/connectivity/fake';
import { FailureView } from '.';

it('tries again by itself when the connection is back, and only then', async () => {
  connectivityFake.reset();
  const onRetry = jest.fn();
  render(<FailureView onRetry={onRetry} />);
  await act(async () => connectivityFake.set(true));
  expect(onRetry).not.toHaveBeenCalled();
  act(() => connectivityFake.set(false));
  act(() => connectivityFake.set(true));
  expect(onRetry).toHaveBeenCalledTimes(1);
});

it('shows the message of the server without its tags', async () => {
  render(
    <FailureView failure={{ generalError: { message: '<p>Closed <b>today</b></p>' } }} onRetry={() => {}} />,
  );
  expect(screen.queryByText(/<p>/)).toBeNull();
  expect(await screen.findByText('Closed today')).toBeOnTheScreen();
});

it('has the customer sign in before a retry that would be refused for want of it', async () => {
  const onRetry = jest.fn();
  const failure = { generalError: { code: 401, message: 'Please sign in again.' } };
  const { navigator, blur, focus } = renderInRoute(<FailureView failure={failure} onRetry={onRetry} />);
  fireEvent.press(await screen.findByRole('button'));
  expect(navigator.navigate).toHaveBeenCalledWith('LoginRegisterModal');
  blur();
  expect(onRetry).not.toHaveBeenCalled();
  focus();
  expect(onRetry).toHaveBeenCalledTimes(1);
});
