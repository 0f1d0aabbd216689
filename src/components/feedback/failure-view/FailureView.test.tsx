import { act, render, screen } from '@testing-library/react-native';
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
