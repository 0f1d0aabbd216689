/*
 * Renders the menu with a portal host and a fake navigator, then plays the parent's role by
 * changing `open` through `rerender`. The tests follow the menu through opening, the closing
 * animation, loss of focus and the back button. Fake timers let them step past the animation, and
 * the captured navigator listeners let them move focus by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { PortalHost } from '@/components/overlays/portal-view';
import { type Navigator, NavigatorContext } from '@/core/navigator';
import { pressBack } from '@/platform/back';
import { InsetsProvider } from '@/platform/window';
import FloatingActionMenu, { type FloatingActionMenuProps } from '.';

// The last test needs the real window module, so that the insets of its providers reach the menu.
jest.unmock('@/platform/window');
jest.useFakeTimers();

const onRequestOpen = jest.fn();
const onRequestClose = jest.fn();
const onPress = jest.fn();
const items = [
  { key: 'water', label: 'Water', icon: 'IconGift', IconComponent: () => <Text>Glass</Text>, onPress },
  { key: 'bill', label: 'Bill', icon: 'IconGift' },
];
/**
 * Holds the latest listeners the menu registered, so that a test can call them as if the navigator
 * had changed focus.
 */
const navigatorListeners: { focus?: () => void; blur?: () => void } = {};
const fakeNavigator = {
  isFocused: () => true,
  onFocus: (listener: () => void) => {
    navigatorListeners.focus = listener;
    return () => {};
  },
  onBlur: (listener: () => void) => {
    navigatorListeners.blur = listener;
    return () => {};
  },
} as unknown as Navigator;
/**
 * `props` is spread last, so a test can override the shared items and callbacks. The menu appears
 * inside `PortalHost`, which must therefore be rendered too.
 */
const createMenu = (props: FloatingActionMenuProps) => (
  <NavigatorContext.Provider value={fakeNavigator}>
    <FloatingActionMenu {...{ items, onRequestOpen, onRequestClose }} {...props} />
    <PortalHost />
  </NavigatorContext.Provider>
);
const getMainButton = () => screen.getByRole('button', { name: 'Options' });

test('opens and closes only when its parent changes `open`', () => {
  render(createMenu({ open: false }));
  fireEvent.press(getMainButton());
  // The press has only asked the parent to open the menu. As `open` is still false, no action is
  // shown.
  expect([onRequestOpen.mock.calls.length, screen.queryByText('Water')]).toEqual([1, null]);
  // With `box-none`, touches beside the button pass through to the screen below while the menu is
  // closed.
  expect(screen.toJSON()).toMatchObject({ props: { pointerEvents: 'box-none' } });

  screen.rerender(createMenu({ open: true }));
  expect(screen.toJSON()).toMatchObject({ props: { pointerEvents: 'auto' } });
  expect([screen.getByText('Glass'), screen.getByText('Bill')]).toHaveLength(2);
  fireEvent.press(screen.getByRole('button', { name: 'Water' }));
  fireEvent.press(getMainButton());
  expect(pressBack()).toBe(true);
  // The two close requests come from the main button and the back button; pressing an action makes
  // none. The menu stays open, because `open` has not changed.
  expect([onPress.mock.calls.length, onRequestClose.mock.calls.length]).toEqual([1, 2]);
  expect(screen.getByText('Bill')).toBeOnTheScreen();

  screen.rerender(createMenu({ open: false }));
  // 400 ms is longer than the 300 ms animation, whose end removes the actions.
  act(() => jest.advanceTimersByTime(400));
  expect([screen.queryByText('Bill'), pressBack()]).toEqual([null, false]);
});

test('removes its overlay even if another screen opens during the closing animation', () => {
  render(createMenu({ open: true }));
  screen.rerender(createMenu({ open: false }));
  // The blur unmounts the menu before its animation can report its end, so the controller has to
  // hide it at this point. Otherwise the overlay would return on focus and keep blocking touches.
  act(() => navigatorListeners.blur?.());
  act(() => jest.advanceTimersByTime(400));
  act(() => navigatorListeners.focus?.());
  expect(screen.toJSON()).toMatchObject({ props: { pointerEvents: 'box-none' } });

  // An open menu on a covered screen must not handle the back button.
  screen.rerender(createMenu({ open: true }));
  act(() => navigatorListeners.blur?.());
  expect(pressBack()).toBe(false);
});

test('positions the main button above the tab bar and the bottom safe area', () => {
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 47, right: 0, bottom: 34, left: 0 }}>
      <InsetsProvider insets={{ bottom: 0 }}>
        <NavigatorContext.Provider value={fakeNavigator}>
          <FloatingActionMenu />
        </NavigatorContext.Provider>
      </InsetsProvider>
      <PortalHost />
    </SafeAreaInsetsContext.Provider>,
  );
  // The tab screen's inset of 0 must not count: the portal host lies outside `InsetsProvider` and
  // sees 34. Adding the tab bar's 49 and the gap of 16 gives 99.
  expect(screen.toJSON()).toMatchObject({ children: [{ props: { style: { bottom: 34 + 49 + 16 } } }] });
});
