import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  DeviceEventEmitter,
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  TextInput,
  View,
} from 'react-native';
import { FormPage } from '@/components/forms/form-page/FormPage';
import { FormScrollView } from '@/components/forms/form-scroll-view';
import { HeaderHeightContext } from '@/core/navigator';
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { KeyboardAwareView, type KeyboardAwareViewProps } from '.';

afterEach(deviceFake.reset);

const show = (props: KeyboardAwareViewProps = {}) => {
  render(
    <HeaderHeightContext.Provider value={90}>
      <KeyboardAwareView {...props} />
    </HeaderHeightContext.Provider>,
  );
  return view();
};
const view = () => screen.UNSAFE_getByType(KeyboardAvoidingView).props;

test('the space below the screen counts, unless the screen lies above the tab bar', () => {
  expect(show()).toMatchObject({ behavior: 'padding', keyboardVerticalOffset: 90 + 34 + 44 });
  expect(show({ isModal: true }).keyboardVerticalOffset).toBe(90);
  expect(show({ keyboardVerticalOffset: 5, enabled: false })).toMatchObject({
    keyboardVerticalOffset: 5,
    enabled: false,
  });
});

test('it rests from the moment the keyboard has gone until it comes again', () => {
  show();
  const after = (event: string) => {
    act(() => void DeviceEventEmitter.emit(event, { endCoordinates: {} }));
    return view().enabled;
  };
  expect(view().enabled).toBe(true);
  expect(
    ['WillShow', 'DidShow', 'WillHide', 'DidHide', 'WillShow'].map((event) => after(`keyboard${event}`)),
  ).toEqual([true, true, true, false, true]);
});

test.each([undefined, true])(
  'it makes no room for a keyboard without a height (enabled: %p)',
  async (enabled) => {
    show({ enabled });
    const padding = () => StyleSheet.flatten(screen.root.props.style).paddingBottom;
    await act(async () =>
      fireEvent(screen.root, 'layout', {
        persist() {},
        nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 700 } },
      }),
    );
    const announce = (screenY: number, height: number) =>
      act(async () => {
        DeviceEventEmitter.emit('keyboardWillShow', {
          endCoordinates: { screenX: 0, screenY, width: 390, height },
        });
      });
    await announce(0, 0);
    expect(padding()).toBe(0);
    await announce(544, 300);
    expect(padding()).toBe(700 - 544 + 90 + 34 + 44);
  },
);

describe('a form on an iPhone makes room for the keyboard once', () => {
  const insets = () => screen.UNSAFE_getByType(ScrollView).props.automaticallyAdjustKeyboardInsets;
  const enabled = () => screen.UNSAFE_getAllByType(KeyboardAvoidingView).map(({ props }) => props.enabled);

  test('by its insets, unless a footer below it has to move as well', () => {
    render(<FormPage />);
    expect([insets(), enabled()]).toEqual([true, [false]]);
    render(<FormPage footer={<View />} />);
    expect([insets(), enabled()]).toEqual([false, [true]]);
    render(
      <KeyboardAwareView keyboardVerticalOffset={0}>
        <FormPage footer={<View />} />
      </KeyboardAwareView>,
    );
    expect([insets(), enabled()]).toEqual([false, [true, false]]);
  });

  test.each([
    [700, 1],
    [200, 0],
  ])('and scrolls to the focused field when it is hidden: at %i', (top, times) => {
    render(<FormPage footer={<View />} />);
    const measureLayout = jest.fn();
    const measureInWindow = (report: (...frame: number[]) => void) => report(0, top, 390, 44);
    const field = { measureInWindow, measureLayout } as never;
    jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field);
    const { instance } = screen.UNSAFE_getByType(ScrollView);
    Object.assign(instance, {
      getInnerViewRef: () => ({}),
      getNativeScrollRef: () => ({
        measure: (report: (...frame: number[]) => void) => report(0, 0, 390, 400, 0, 90),
        measureInWindow: (report: (...frame: number[]) => void) => report(0, 90, 390, 400),
      }),
    });
    act(() => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: {} }));
    expect(measureLayout).toHaveBeenCalledTimes(times);
  });
});

describe('on Android, where the window does not shrink', () => {
  const keyboard = (event: string, screenY?: number) =>
    act(() => void DeviceEventEmitter.emit(event, { endCoordinates: { screenY } }));
  const measuring = () => screen.UNSAFE_getAllByType(View).filter(({ props }) => props.onLayout);
  const paddings = () => measuring().map(({ props }) => StyleSheet.flatten(props.style).paddingBottom ?? 0);
  function place(top: number, height: number) {
    for (const one of measuring()) {
      one.instance.measure = (report: (...sizes: number[]) => void) => report(0, 0, 390, height, 0, top);
      fireEvent(one, 'layout', { nativeEvent: { layout: { y: 0, height } } });
    }
  }
  beforeEach(() => {
    device.os = 'android';
    keyboard('keyboardDidHide');
  });

  test('a form gives way by as much as is covered, also when the keyboard was open before it', () => {
    keyboard('keyboardDidShow', 544);
    render(<FormScrollView />);
    place(79, 682);
    expect(paddings()).toEqual([217]);
    keyboard('keyboardDidHide');
    expect(paddings()).toEqual([0]);
  });

  test('of two views inside each other only the outer one gives way', () => {
    render(
      <KeyboardAwareView keyboardVerticalOffset={79}>
        <FormScrollView />
      </KeyboardAwareView>,
    );
    place(79, 682);
    keyboard('keyboardDidShow', 544);
    expect(paddings()).toEqual([217, 0]);
  });
});
