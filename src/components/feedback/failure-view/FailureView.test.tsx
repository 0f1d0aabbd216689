import { act, render } from '@testing-library/react-native';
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
