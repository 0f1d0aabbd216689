import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { LoadingView } from '@/components/feedback/loading-views';
import { logger } from '@/core/logger';
import { NavigatorContext, navigator } from '@/core/navigator';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { restartFake } from '@/platform/restart/fake';
import { color, ThemeRoot } from '@/theme';
import { importScreen } from '../screens';
import { LazyScreen, registerScreen } from './lazy-screen';

jest.mock('../screens', () => ({ importScreen: jest.fn() }));

const getOpeningHours = () => SystemSettingService.get('opening_hours', 'unknown');
const Row = memo(() => <Text style={{ color: color('text') }}>{`Row: ${getOpeningHours()}`}</Text>);
const OpeningHoursScreen = () => {
  const openingHours = getOpeningHours();
  return (
    <>
      <Text>{`Screen: ${openingHours}`}</Text>
      <Row />
    </>
  );
};

test('re-renders a screen and its memoised rows when a setting changes', () => {
  registerScreen('BrandsScreen', OpeningHoursScreen);
  render(
    <Provider store={stateStore}>
      <ThemeRoot>
        <LazyScreen name="BrandsScreen" />
      </ThemeRoot>
    </Provider>,
  );
  const payload = [{ name: 'opening_hours', value: '9 to 5' }];
  act(() => {
    stateStore.dispatch({ type: 'FETCH_SYSTEM_SETTINGS_SUCCESS', payload, updatedAt: '2026-01-01' });
  });
  expect(screen.getByText('Screen: 9 to 5')).toBeOnTheScreen();
  expect(screen.getByText('Row: 9 to 5')).toBeOnTheScreen();
});

test('reloads the page after repeated loading failures, unless the customer has left the screen', async () => {
  jest.spyOn(logger, 'warn').mockImplementation();
  let fail = () => {};
  jest.mocked(importScreen).mockImplementation(
    () =>
      new Promise((_, reject) => {
        fail = () => reject(new Error('404'));
      }),
  );
  let blur = () => {};
  const onBlur = (listener: () => void) => {
    blur = listener;
    return () => {};
  };
  render(
    <Provider store={stateStore}>
      <NavigatorContext value={{ ...navigator, onBlur }}>
        <LazyScreen name="ArticlesScreen" />
      </NavigatorContext>
    </Provider>,
  );
  const failAndRetry = async () => {
    await act(async () => fail());
    fireEvent.press(screen.getByRole('button', { name: 'Try Again' }));
  };
  await failAndRetry();
  await failAndRetry();
  blur();
  await failAndRetry();
  expect(restartFake.count).toBe(0);
  await act(async () => fail());
  expect(restartFake.count).toBe(1);
});

test('keeps the spinner visible while a screen loads its data after its code', async () => {
  jest.useFakeTimers();
  const loadCode = () => new Promise((resolve) => setTimeout(resolve, 700));
  jest
    .mocked(importScreen)
    .mockImplementation(() => loadCode().then(() => () => <LoadingView message="Loading the data" />));
  function openOrders() {
    // Without a pause, the spinner would continue the spinner of the previous screen.
    jest.advanceTimersByTime(1000);
    render(
      <Provider store={stateStore}>
        <LazyScreen name="OrdersScreen" />
      </Provider>,
    );
  }
  openOrders();
  expect(screen.getByLabelText('Loading')).not.toBeVisible();
  await act(() => jest.advanceTimersByTimeAsync(700));
  expect(screen.getByText('Loading the data')).toBeOnTheScreen();
  expect(screen.getByLabelText('Loading')).toBeVisible();
  screen.unmount();
  openOrders();
  expect(screen.getByLabelText('Loading')).not.toBeVisible();
  jest.useRealTimers();
});
