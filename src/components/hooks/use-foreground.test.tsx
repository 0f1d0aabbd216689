import { act } from '@testing-library/react-native';
import { renderInRoute } from '@/navigation/render-screen';
import { appStateFake } from '@/platform/app-state/fake';
import { connectivityFake } from '@/platform/connectivity/fake';
import { useOnReturn } from './use-foreground';

const refresh = jest.fn();
function Screen() {
  useOnReturn(refresh);
  return null;
}

const returnToApp = () =>
  act(async () => {
    appStateFake.set('background');
    appStateFake.set('active');
  });

beforeEach(() => refresh.mockReset());

test("doesn't refresh a covered screen until the customer returns to it", async () => {
  const { blur, focus } = renderInRoute(<Screen />);
  await returnToApp();
  expect(refresh).toHaveBeenCalledTimes(1);

  blur();
  await returnToApp();
  await returnToApp();
  expect(refresh).toHaveBeenCalledTimes(1);
  focus();
  expect(refresh).toHaveBeenCalledTimes(2);
  blur();
  focus();
  expect(refresh).toHaveBeenCalledTimes(2);
});

test('refreshes the screen again when the device is back online, until this succeeds', async () => {
  const reconnect = () =>
    act(async () => {
      connectivityFake.set(false);
      connectivityFake.set(true);
    });
  renderInRoute(<Screen />);
  await reconnect();
  expect(refresh).not.toHaveBeenCalled();

  refresh.mockResolvedValueOnce(false).mockResolvedValueOnce(false);
  await returnToApp();
  for (const expectedCallCount of [2, 3, 3]) {
    await reconnect();
    expect(refresh).toHaveBeenCalledTimes(expectedCallCount);
  }
});
