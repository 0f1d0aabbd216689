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

const renderView = (props: KeyboardAwareViewProps = {}) => {
  render(
    <HeaderHeightContext.Provider value={90}>
      <KeyboardAwareView {...props} />
    </HeaderHeightContext.Provider>,
  );
  return getViewProps();
};
const getViewProps = () => screen.UNSAFE_getByType(KeyboardAvoidingView).props;

test('adds the tab bar height to the keyboard offset, except on modals', () => {
  expect(renderView()).toMatchObject({ behavior: 'padding', keyboardVerticalOffset: 90 + 34 + 44 });
  expect(renderView({ isModal: true }).keyboardVerticalOffset).toBe(90);
  expect(renderView({ keyboardVerticalOffset: 5, enabled: false })).toMatchObject({
    keyboardVerticalOffset: 5,
    enabled: false,
  });
});

test('stops making room for the keyboard once it has hidden, and starts again when it is about to reappear', () => {
  renderView();
  const getEnabledAfter = (event: string) => {
    act(() => void DeviceEventEmitter.emit(event, { endCoordinates: {} }));
    return getViewProps().enabled;
  };
  expect(getViewProps().enabled).toBe(true);
  expect(
    ['WillShow', 'DidShow', 'WillHide', 'DidHide', 'WillShow'].map((event) =>
      getEnabledAfter(`keyboard${event}`),
    ),
  ).toEqual([true, true, true, false, true]);
});

test.each([undefined, true])(
  'adds no padding for a keyboard with a height of 0 (enabled: %p)',
  async (enabled) => {
    renderView({ enabled });
    const getPadding = () => StyleSheet.flatten(screen.root.props.style).paddingBottom;
    await act(async () =>
      fireEvent(screen.root, 'layout', {
        persist() {},
        nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 700 } },
      }),
    );
    const showKeyboard = (screenY: number, height: number) =>
      act(async () => {
        DeviceEventEmitter.emit('keyboardWillShow', {
          endCoordinates: { screenX: 0, screenY, width: 390, height },
        });
      });
    await showKeyboard(0, 0);
    expect(getPadding()).toBe(0);
    await showKeyboard(544, 300);
    expect(getPadding()).toBe(700 - 544 + 90 + 34 + 44);
  },
);

describe('on iOS', () => {
  const isAdjustingInsets = () => screen.UNSAFE_getByType(ScrollView).props.automaticallyAdjustKeyboardInsets;
  const getEnabledStates = () =>
    screen.UNSAFE_getAllByType(KeyboardAvoidingView).map(({ props }) => props.enabled);

  test("uses the scroll view's insets to make room for the keyboard, unless the form has a footer", () => {
    render(<FormPage />);
    expect([isAdjustingInsets(), getEnabledStates()]).toEqual([true, [false]]);
    render(<FormPage footer={<View />} />);
    expect([isAdjustingInsets(), getEnabledStates()]).toEqual([false, [true]]);
    render(
      <KeyboardAwareView keyboardVerticalOffset={0}>
        <FormPage footer={<View />} />
      </KeyboardAwareView>,
    );
    expect([isAdjustingInsets(), getEnabledStates()]).toEqual([false, [true, false]]);
  });

  test.each([
    ['scrolls to the focused field if it is out of view', 700, 1],
    ['does not scroll if the focused field is visible', 200, 0],
  ])('%s', (_title, top, scrollCount) => {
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
    expect(measureLayout).toHaveBeenCalledTimes(scrollCount);
  });
});

describe('on Android', () => {
  const emitKeyboardEvent = (event: string, screenY?: number) =>
    act(() => void DeviceEventEmitter.emit(event, { endCoordinates: { screenY } }));
  const getMeasuredViews = () => screen.UNSAFE_getAllByType(View).filter(({ props }) => props.onLayout);
  const getPaddings = () =>
    getMeasuredViews().map(({ props }) => StyleSheet.flatten(props.style).paddingBottom ?? 0);
  function layOutViews(top: number, height: number) {
    for (const view of getMeasuredViews()) {
      view.instance.measure = (report: (...sizes: number[]) => void) => report(0, 0, 390, height, 0, top);
      fireEvent(view, 'layout', { nativeEvent: { layout: { y: 0, height } } });
    }
  }
  beforeEach(() => {
    device.os = 'android';
    emitKeyboardEvent('keyboardDidHide');
  });

  test('adds padding for the part of a form that the keyboard covers, even if the keyboard was already open', () => {
    emitKeyboardEvent('keyboardDidShow', 544);
    render(<FormScrollView />);
    layOutViews(79, 682);
    expect(getPaddings()).toEqual([217]);
    emitKeyboardEvent('keyboardDidHide');
    expect(getPaddings()).toEqual([0]);
  });

  test('adds padding only to the outer of two nested views', () => {
    render(
      <KeyboardAwareView keyboardVerticalOffset={79}>
        <FormScrollView />
      </KeyboardAwareView>,
    );
    layOutViews(79, 682);
    emitKeyboardEvent('keyboardDidShow', 544);
    expect(getPaddings()).toEqual([217, 0]);
  });
});
