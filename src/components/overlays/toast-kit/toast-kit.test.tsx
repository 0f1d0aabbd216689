import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PortalHost } from '@/components/overlays/portal-view';
import { type Toast, ToastProvider, useToast } from '.';

jest.useFakeTimers();

let toast: Toast;
function Screen() {
  toast = useToast();
  return <Text>Screen</Text>;
}
const toastView = (layers = 0) => (
  <>
    <ToastProvider>
      <Screen />
    </ToastProvider>
    {layers > 0 && <PortalHost name="appToast" />}
    <PortalHost name="sheet" />
  </>
);
const toasts = () => screen.queryAllByText(/One|Two|Three/);
const texts = () => toasts().map((one) => one.props.children);
const pass = (ms: number) => {
  act(() => jest.advanceTimersByTime(ms));
  // Lets the exit animation finish.
  act(() => jest.advanceTimersByTime(100));
};
const layOut = () =>
  act(() => {
    for (const one of toasts()) fireEvent(one, 'layout', { nativeEvent: { layout: { height: 60 } } });
  });

test('each message lives for its time, and a touch closes them all', () => {
  render(toastView());
  act(() => {
    toast.show('One', { duration: 1000 });
    toast.show('Two');
  });
  layOut();
  expect(texts()).toEqual(['One', 'Two']);
  pass(1200);
  expect(texts()).toEqual(['Two']);
  pass(1000);
  expect(texts()).toEqual([]);

  act(() => toast.show('Three'));
  layOut();
  const area = screen.getByTestId('toast-area');
  fireEvent(area, 'pressIn');
  // The rest of the touch must not reach what lies beneath.
  expect(screen.queryByTestId('toast-area')).not.toBeNull();
  fireEvent(area, 'pressOut');
  pass(200);
  expect(screen.queryByTestId('toast-area')).toBeNull();
});

test('a message appears once, in the uppermost layer or in the host that it names', () => {
  render(toastView(1));
  act(() => {
    toast.show('One');
    toast.show('Two', { hostName: 'sheet' });
    toast.show('Three', { hostName: 'nowhere' });
  });
  expect(texts()).toEqual(['One', 'Two']);
  screen.rerender(toastView());
  expect(texts()).toEqual(['One', 'Two']);
});

test('a message goes on in the next host without appearing anew', () => {
  render(toastView());
  act(() => toast.show('One'));
  layOut();
  act(() => jest.advanceTimersByTime(500));
  screen.rerender(toastView(1));
  expect(toasts()[0]).toBeVisible();
  pass(1500);
  expect(texts()).toEqual([]);
});

test('a touch that outlasts its host takes no other one', () => {
  render(toastView(1));
  act(() => toast.show('One'));
  layOut();
  fireEvent(screen.getByTestId('toast-area'), 'pressIn');
  screen.rerender(toastView());
  pass(200);
  expect(screen.queryByTestId('toast-area')).toBeNull();
});
