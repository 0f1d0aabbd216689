import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { BottomSheet } from '.';

jest.unmock('@/platform/window');
jest.useFakeTimers();

test('leaves space for the status bar above a nested sheet', () => {
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 47, right: 0, bottom: 34, left: 0 }}>
      <BottomSheet visible title="Options">
        <BottomSheet visible title="Quantity">
          <Text>9999</Text>
        </BottomSheet>
      </BottomSheet>
    </SafeAreaInsetsContext.Provider>,
  );
  const heights = screen.getAllByTestId('status-bar-spacer').map((spacer) => spacer.props.style.height);
  expect(heights).toEqual([47, 47]);
});
