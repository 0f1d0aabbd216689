import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, View } from 'react-native';
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { WebPageSafeArea } from './WebPageSafeArea';

afterEach(deviceFake.reset);

const getBottomPaddings = () =>
  screen.UNSAFE_getAllByType(View).map(({ props }) => StyleSheet.flatten(props.style)?.paddingBottom ?? 0);

test.each([
  ['ios', [34, 0]],
  ['android', [34, 266]],
] as const)('adds padding for the system buttons and, on Android, for the keyboard: %s', (os, expected) => {
  device.os = os;
  render(<WebPageSafeArea>{null}</WebPageSafeArea>);
  const innerView = screen.UNSAFE_getAllByType(View)[1]!;
  innerView.instance.measure = (callback: (...frame: number[]) => void) => callback(0, 0, 390, 720, 0, 90);
  fireEvent(innerView, 'layout', {
    persist() {},
    nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 720 } },
  });
  const endCoordinates = { screenX: 0, screenY: 544, width: 390, height: 300 };
  act(() => void DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates }));
  act(() => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates }));
  expect(getBottomPaddings()).toEqual(expected);
});
