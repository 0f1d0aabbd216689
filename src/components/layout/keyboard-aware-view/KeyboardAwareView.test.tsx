import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, KeyboardAvoidingView } from 'react-native';
import { HeaderHeightContext } from '@/core/navigator';
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { KeyboardAwareView, type KeyboardAwareViewProps } from '.';

afterEach(deviceFake.reset);

const draw = (props: KeyboardAwareViewProps = {}) => {
  render(
    <HeaderHeightContext.Provider value={90}>
      <KeyboardAwareView {...props} />
    </HeaderHeightContext.Provider>,
  );
  return view();
};
const view = () => screen.UNSAFE_getByType(KeyboardAvoidingView).props;

test('the room below the screen counts, unless the screen lies above the tab bar', () => {
  expect(draw()).toMatchObject({ behavior: 'padding', keyboardVerticalOffset: 90 + 34 + 44 });
  expect(draw({ isModal: true }).keyboardVerticalOffset).toBe(90);
  device.os = 'android';
  expect(draw()).toMatchObject({ behavior: 'height', keyboardVerticalOffset: -80 });
  expect(draw({ keyboardVerticalOffset: 5, enabled: false })).toMatchObject({
    keyboardVerticalOffset: 5,
    enabled: false,
  });
});

test('it rests from the moment the keyboard has gone until it comes again', () => {
  draw();
  const after = (event: string) => {
    act(() => void DeviceEventEmitter.emit(event, {}));
    return view().enabled;
  };
  expect(view().enabled).toBe(true);
  expect(
    ['WillShow', 'DidShow', 'WillHide', 'DidHide', 'WillShow'].map((event) => after(`keyboard${event}`)),
  ).toEqual([true, true, true, false, true]);
});
