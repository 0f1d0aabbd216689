import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SendSmsButton } from '@/components/buttons/send-sms-button';
import { SystemSettingService } from '@/core/settings';
import { CountDownButton } from './CountDownButton';

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

const title = () =>
  screen.getByRole('button').props['aria-label'] ?? screen.getByRole('button').props.accessibilityLabel;
const isDisabled = () => screen.queryByRole('button', { disabled: true }) !== null;
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a press starts the wait, which lasts as long as it says', () => {
  const onPress = jest.fn();
  const onReset = jest.fn();
  render(<CountDownButton from={60} onPress={onPress} onReset={onReset} />);
  expect(title()).toBe('Send Verification Code');
  expect(onReset).toHaveBeenCalledTimes(1);

  fireEvent.press(screen.getByRole('button'));
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect([title(), isDisabled()]).toEqual(['Resend code (60)', true]);
  pass(1000);
  expect(title()).toBe('Resend code (59)');
  // The app was suspended: the clock moved on while no timer fired.
  jest.setSystemTime(50_500);
  pass(1000);
  expect(title()).toBe('Resend code (9)');
  pass(8499);
  expect([isDisabled(), onReset.mock.calls.length]).toEqual([true, 1]);
  pass(1);
  expect([title(), isDisabled(), onReset.mock.calls.length]).toEqual(['Resend code', false, 2]);
});

test('a new value starts the wait, a press does not', () => {
  const props = { from: 10, startCountOn: 'valueChange', onPress: jest.fn() } as const;
  const { rerender } = render(<CountDownButton {...props} value={null} />);
  fireEvent.press(screen.getByRole('button'));
  expect([props.onPress.mock.calls.length, isDisabled()]).toEqual([1, false]);
  rerender(<CountDownButton {...props} value={{ sent: 1 }} />);
  pass(4000);
  expect(title()).toBe('Resend code (6)');
  rerender(<CountDownButton {...props} value={{ sent: 2 }} />);
  expect(title()).toBe('Resend code (10)');
});

test('the SMS button waits while a code is sent', () => {
  const onReset = jest.fn();
  const { rerender } = render(<SendSmsButton onCountDownReset={onReset} />);
  expect([title(), isDisabled()]).toEqual(['Send Verification Code', false]);
  rerender(<SendSmsButton isSmsTokenSent onCountDownReset={onReset} />);
  expect([title(), isDisabled()]).toEqual(['Resend code (60)', true]);
  pass(30_000);
  rerender(<SendSmsButton isSmsTokenSent={false} onCountDownReset={onReset} />);
  expect([title(), isDisabled()]).toEqual(['Send Verification Code', false]);
  rerender(<SendSmsButton isSmsTokenSent title="Code" onCountDownReset={onReset} />);
  expect([title(), isDisabled()]).toEqual(['Code', true]);
  pass(59_999);
  expect(onReset).not.toHaveBeenCalled();
  pass(1);
  expect([isDisabled(), onReset.mock.calls.length]).toEqual([false, 1]);
});

test('an interval that is no time starts no wait', () => {
  jest.spyOn(SystemSettingService, 'get').mockReturnValue('never' as never);
  render(<SendSmsButton isSmsTokenSent />);
  expect([title(), isDisabled()]).toEqual(['Resend code', false]);
});
