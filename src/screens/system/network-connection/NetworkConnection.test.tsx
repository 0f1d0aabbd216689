/*
 * Renders the offline screen with fakes for connectivity and restarting, and checks when it closes
 * itself and that its button restarts the app.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { connectivityFake } from '@/platform/connectivity/fake';
import { restartFake } from '@/platform/restart/fake';

it.each([
  ['keeps the offline screen open when the connection returns during launch', false],
  ['closes the offline screen when the connection returns after launch', true],
])('%s', async (_title, isReady) => {
  restartFake.reset();
  // Must come before rendering, because the controller keeps the readiness that it had when it
  // mounted.
  if (isReady) stateStore.dispatch({ type: 'APP_LOADING_READY' });
  const { navigator } = await renderScreen('NetworkConnectionModal');
  act(() => {
    // The controller ignores the change to offline. Only the return can call `back`.
    connectivityFake.set(false);
    connectivityFake.set(true);
  });
  expect(navigator.back).toHaveBeenCalledTimes(isReady ? 1 : 0);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Try Again' })));
  expect(restartFake.count).toBe(1);
  screen.unmount();
});
