/*
 * Runs `CountDownButton` and `SendSmsButton` on a fake clock and reads the title and disabled
 * state after each step. Time moves only when a test advances or sets it, so the limits can be
 * checked to the millisecond. The steps within a test build on the time already passed and on
 * earlier calls to the mocks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SendSmsButton } from '@/components/buttons/send-sms-button';
import { SystemSettingService } from '@/core/settings';
import { CountDownButton } from './CountDownButton';

// Starting at 0 makes the system time equal to the time passed since the test began.
beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

/**
 * The label is read from whichever of the two props the rendered element carries.
 */
const getTitle = () =>
  screen.getByRole('button').props['aria-label'] ?? screen.getByRole('button').props.accessibilityLabel;
const isDisabled = () => screen.queryByRole('button', { disabled: true }) !== null;
/**
 * `act` applies the state updates that the timers cause before the next check reads the title.
 */
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('stays disabled after a press until the countdown ends', () => {
  const onPress = jest.fn();
  const onReset = jest.fn();
  render(<CountDownButton from={60} onPress={onPress} onReset={onReset} />);
  expect(getTitle()).toBe('Send Verification Code');
  expect(onReset).toHaveBeenCalledTimes(1);

  fireEvent.press(screen.getByRole('button'));
  // The first press has already disabled the button, so this one must not reach `onPress`.
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect([getTitle(), isDisabled()]).toEqual(['Resend code (60)', true]);
  advanceTime(1000);
  expect(getTitle()).toBe('Resend code (59)');
  // Simulate a suspended app: time passes, but no timer fires.
  jest.setSystemTime(50_500);
  advanceTime(1000);
  // The clock is now at 51,500 ms, which leaves 8,500 ms of 60,000, rounded up to 9. A countdown
  // that merely counted its ticks would show 58 here.
  expect(getTitle()).toBe('Resend code (9)');
  advanceTime(8499);
  // At 59,999 ms the button is still disabled, and the single `onReset` call is the one made on
  // mount.
  expect([isDisabled(), onReset.mock.calls.length]).toEqual([true, 1]);
  advanceTime(1);
  expect([getTitle(), isDisabled(), onReset.mock.calls.length]).toEqual(['Resend code', false, 2]);
});

test('starts the countdown when `value` changes if `startCountOn` is "valueChange"', () => {
  const props = { from: 10, startCountOn: 'valueChange', onPress: jest.fn() } as const;
  const { rerender } = render(<CountDownButton {...props} value={null} />);
  fireEvent.press(screen.getByRole('button'));
  // In this mode a press still calls `onPress` but starts nothing, so the button stays enabled.
  expect([props.onPress.mock.calls.length, isDisabled()]).toEqual([1, false]);
  rerender(<CountDownButton {...props} value={{ sent: 1 }} />);
  advanceTime(4000);
  expect(getTitle()).toBe('Resend code (6)');
  rerender(<CountDownButton {...props} value={{ sent: 2 }} />);
  // A new object counts as a change, so the countdown starts again at 10 instead of going on from
  // 6.
  expect(getTitle()).toBe('Resend code (10)');
});

test('disables the SMS button until the resend interval has passed', () => {
  const onReset = jest.fn();
  const { rerender } = render(<SendSmsButton onCountDownReset={onReset} />);
  expect([getTitle(), isDisabled()]).toEqual(['Send Verification Code', false]);
  rerender(<SendSmsButton isSmsTokenSent onCountDownReset={onReset} />);
  expect([getTitle(), isDisabled()]).toEqual(['Resend code (60)', true]);
  advanceTime(30_000);
  // Withdrawing the sent state halfway ends the countdown and brings back the first title.
  rerender(<SendSmsButton isSmsTokenSent={false} onCountDownReset={onReset} />);
  expect([getTitle(), isDisabled()]).toEqual(['Send Verification Code', false]);
  rerender(<SendSmsButton isSmsTokenSent title="Code" onCountDownReset={onReset} />);
  expect([getTitle(), isDisabled()]).toEqual(['Code', true]);
  advanceTime(59_999);
  // The abandoned countdown would have ended 30 seconds into this wait, so no call up to here
  // proves that it was cancelled. It also shows that `SendSmsButton` does not pass on the reset
  // made on mount.
  expect(onReset).not.toHaveBeenCalled();
  advanceTime(1);
  expect([isDisabled(), onReset.mock.calls.length]).toEqual([false, 1]);
});

test('skips the countdown if the resend interval is not a number', () => {
  jest.spyOn(SystemSettingService, 'get').mockReturnValue('never' as never);
  render(<SendSmsButton isSmsTokenSent />);
  // The title still changes to the resend text, but the button stays usable instead of waiting for
  // an invalid time.
  expect([getTitle(), isDisabled()]).toEqual(['Resend code', false]);
});
