import { act, render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { color, ThemeRoot } from '@/theme';
import { LoadedScreen, provideScreen } from './loaded-screen';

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
  provideScreen('BrandsScreen', Controller);
  render(
    <Provider store={stateStore}>
      <ThemeRoot>
        <LoadedScreen name="BrandsScreen" />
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
