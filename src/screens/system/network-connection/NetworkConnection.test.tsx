import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { type Navigator, NavigatorContext, navigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { connectivityFake } from '@/platform/connectivity/fake';
import { restartFake } from '@/platform/restart/fake';
import { NetworkConnectionScreen } from '.';

const back = jest.fn();

it.each([
  ['stays at the start, where nothing lies beneath it', false],
  ['goes when the connection is back', true],
])('%s', async (_, isReady) => {
  back.mockClear();
  restartFake.reset();
  if (isReady) stateStore.dispatch({ type: 'APP_LOADING_READY' });
  render(
    <Provider store={stateStore}>
      <NavigatorContext value={{ ...navigator, back } as Navigator}>
        <NetworkConnectionScreen />
      </NavigatorContext>
    </Provider>,
  );
  act(() => {
    connectivityFake.set(false);
    connectivityFake.set(true);
  });
  expect(back).toHaveBeenCalledTimes(isReady ? 1 : 0);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Try Again' })));
  expect(restartFake.count).toBe(1);
  screen.unmount();
});
