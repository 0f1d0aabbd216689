import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { PortalHost } from '@/components/overlays/portal-view';
import { type Navigator, NavigatorContext } from '@/core/navigator';
import { pressBack } from '@/platform/back';
import { InsetsProvider } from '@/platform/window';
import FloatingActionMenu, { type FloatingActionMenuProps } from '.';

jest.unmock('@/platform/window');
jest.useFakeTimers();

const onRequestOpen = jest.fn();
const onRequestClose = jest.fn();
const onPress = jest.fn();
const items = [
  { key: 'water', label: 'Water', icon: 'IconGift', IconComponent: () => <Text>Glass</Text>, onPress },
  { key: 'bill', label: 'Bill', icon: 'IconGift' },
];
const hear: { focus?: () => void; blur?: () => void } = {};
const inFront = {
  isFocused: () => true,
  onFocus: (focus: () => void) => {
    hear.focus = focus;
    return () => {};
  },
  onBlur: (blur: () => void) => {
    hear.blur = blur;
    return () => {};
  },
} as unknown as Navigator;
const menu = (props: FloatingActionMenuProps) => (
  <NavigatorContext.Provider value={inFront}>
    <FloatingActionMenu {...{ items, onRequestOpen, onRequestClose }} {...props} />
    <PortalHost />
  </NavigatorContext.Provider>
);
const main = () => screen.getByRole('button', { name: 'Options' });

test('the owner opens and closes the menu, and no layer lies over the screen before', () => {
  render(menu({ open: false }));
  fireEvent.press(main());
  expect([onRequestOpen.mock.calls.length, screen.queryByText('Water')]).toEqual([1, null]);
  expect(screen.toJSON()).toMatchObject({ props: { pointerEvents: 'box-none' } });

  screen.rerender(menu({ open: true }));
  expect(screen.toJSON()).toMatchObject({ props: { pointerEvents: 'auto' } });
  expect([screen.getByText('Glass'), screen.getByText('Bill')]).toHaveLength(2);
  fireEvent.press(screen.getByRole('button', { name: 'Water' }));
  fireEvent.press(main());
  expect(pressBack()).toBe(true);
  expect([onPress.mock.calls.length, onRequestClose.mock.calls.length]).toEqual([1, 2]);
  expect(screen.getByText('Bill')).toBeOnTheScreen();

  screen.rerender(menu({ open: false }));
  act(() => jest.advanceTimersByTime(400));
  expect([screen.queryByText('Bill'), pressBack()]).toEqual([null, false]);
});

test('an action that opens another screen leaves nothing over the screen to come back to', () => {
  render(menu({ open: true }));
  screen.rerender(menu({ open: false }));
  act(() => hear.blur?.());
  act(() => jest.advanceTimersByTime(400));
  act(() => hear.focus?.());
  expect(screen.toJSON()).toMatchObject({ props: { pointerEvents: 'box-none' } });

  // An open menu behind another screen does not take that screen's back key.
  screen.rerender(menu({ open: true }));
  act(() => hear.blur?.());
  expect(pressBack()).toBe(false);
});

test('the button stands above the tab bar, whose screens know nothing of the edge below it', () => {
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 47, right: 0, bottom: 34, left: 0 }}>
      <InsetsProvider insets={{ bottom: 0 }}>
        <NavigatorContext.Provider value={inFront}>
          <FloatingActionMenu />
        </NavigatorContext.Provider>
      </InsetsProvider>
      <PortalHost />
    </SafeAreaInsetsContext.Provider>,
  );
  expect(screen.toJSON()).toMatchObject({ children: [{ props: { style: { bottom: 34 + 49 + 16 } } }] });
});
