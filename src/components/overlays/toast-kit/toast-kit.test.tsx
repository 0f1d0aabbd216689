import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PortalHost } from '@/components/overlays/portal-view';
import { type Toast, ToastProvider, useToast } from '.';

jest.useFakeTimers();

let toast: Toast;
function TestScreen() {
  toast = useToast();
  return <Text>Screen</Text>;
}
const createApp = (layerCount = 0) => (
  <>
    <ToastProvider>
      <TestScreen />
    </ToastProvider>
    {layerCount > 0 && <PortalHost name="appToast" />}
    <PortalHost name="sheet" />
  </>
);
const getToasts = () => screen.queryAllByText(/One|Two|Three/);
const getToastTexts = () => getToasts().map((element) => element.props.children);
const advanceTime = (ms: number) => {
  act(() => jest.advanceTimersByTime(ms));
  // Lets the exit animation finish.
  act(() => jest.advanceTimersByTime(100));
};
const fireLayoutEvents = () =>
  act(() => {
    for (const element of getToasts())
      fireEvent(element, 'layout', { nativeEvent: { layout: { height: 60 } } });
  });

test('removes each message after its duration, or all messages on touch', () => {
  render(createApp());
  act(() => {
    toast.show('One', { duration: 1000 });
    toast.show('Two');
  });
  fireLayoutEvents();
  expect(getToastTexts()).toEqual(['One', 'Two']);
  advanceTime(1200);
  expect(getToastTexts()).toEqual(['Two']);
  advanceTime(1000);
  expect(getToastTexts()).toEqual([]);

  act(() => toast.show('Three'));
  fireLayoutEvents();
  const area = screen.getByTestId('toast-area');
  fireEvent(area, 'pressIn');
  // The touch area stays until the touch ends, so that the touch does not reach the screen below.
  expect(screen.queryByTestId('toast-area')).not.toBeNull();
  fireEvent(area, 'pressOut');
  advanceTime(200);
  expect(screen.queryByTestId('toast-area')).toBeNull();
});

test('shows each message only once, in the requested host or in the top layer', () => {
  render(createApp(1));
  act(() => {
    toast.show('One');
    toast.show('Two', { hostName: 'sheet' });
    toast.show('Three', { hostName: 'nowhere' });
  });
  expect(getToastTexts()).toEqual(['One', 'Two']);
  screen.rerender(createApp());
  expect(getToastTexts()).toEqual(['One', 'Two']);
});

test('moves a message to the next host without repeating its enter animation', () => {
  render(createApp());
  act(() => toast.show('One'));
  fireLayoutEvents();
  act(() => jest.advanceTimersByTime(500));
  screen.rerender(createApp(1));
  expect(getToasts()[0]).toBeVisible();
  advanceTime(1500);
  expect(getToastTexts()).toEqual([]);
});

test('removes the touch area if its host unmounts during a touch', () => {
  render(createApp(1));
  act(() => toast.show('One'));
  fireLayoutEvents();
  fireEvent(screen.getByTestId('toast-area'), 'pressIn');
  screen.rerender(createApp());
  advanceTime(200);
  expect(screen.queryByTestId('toast-area')).toBeNull();
});
