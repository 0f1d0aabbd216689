import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { logger } from '@/core/logger';
import { NavigatorContext, navigator } from '@/core/navigator';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { restartFake } from '@/platform/restart/fake';
import { color, ThemeRoot } from '@/theme';
import { importScreen } from '../screens';
import { LazyScreen, registerScreen } from './lazy-screen';

jest.mock('../screens', () => ({ importScreen: jest.fn() }));

const hours = () => SystemSettingService.get('opening_hours', 'unknown');
const Row = memo(() => <Text style={{ color: color('text') }}>{`Row: ${hours()}`}</Text>);
const Controller = () => {
  const shown = hours();
  return (
    <>
      <Text>{`Screen: ${shown}`}</Text>
      <Row />
    </>
  );
};

test('a screen and its memoised rows show a new setting without following it themselves', () => {
  registerScreen('BrandsScreen', Controller);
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

test('a screen that fails again reloads the page only for a customer who still waits for it', async () => {
  jest.spyOn(logger, 'warn').mockImplementation();
  let fail = () => {};
  jest.mocked(importScreen).mockImplementation(
    () =>
      new Promise((_, reject) => {
        fail = () => reject(new Error('404'));
      }),
  );
  let leave = () => {};
  const onBlur = (listener: () => void) => {
    leave = listener;
    return () => {};
  };
  render(
    <Provider store={stateStore}>
      <NavigatorContext value={{ ...navigator, onBlur }}>
        <LazyScreen name="ArticlesScreen" />
      </NavigatorContext>
    </Provider>,
  );
  const failAndPress = async () => {
    await act(async () => fail());
    fireEvent.press(screen.getByRole('button', { name: 'Try Again' }));
  };
  await failAndPress();
  await failAndPress();
  leave();
  await failAndPress();
  expect(restartFake.count).toBe(0);
  await act(async () => fail());
  expect(restartFake.count).toBe(1);
});
