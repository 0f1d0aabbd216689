import { act, render } from '@testing-library/react-native';
import { createSmsToken } from '@/api/endpoints/sign-in';
import { alertFake } from '@/platform/alert/fake';
import { connectSmsEvent, type SmsEventProps } from './connect-token-event';

jest.mock('@/api/endpoints/sign-in');

let smsProps: SmsEventProps;
const Screen = connectSmsEvent((props: SmsEventProps) => {
  smsProps = props;
  return null;
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(createSmsToken).mockReset();
  render(<Screen />);
});
afterEach(() => jest.useRealTimers());

test('pauses the resend countdown while a different phone number is entered', async () => {
  smsProps.sendSMSAlert({ fullPhoneNumber: '+1', cancelText: 'No', okayText: 'Yes' });
  expect(smsProps.smsTokenTimeout).toBeUndefined();
  await act(async () => alertFake.press('Yes'));
  act(() => jest.advanceTimersByTime(3000));
  act(() => smsProps.checkResetTime('+2'));
  expect(smsProps.smsTokenTimeout).toBe(0);
  act(() => jest.advanceTimersByTime(3000));
  act(() => smsProps.checkResetTime('+1'));
  expect(smsProps.smsTokenTimeout).toBe(7);
});

test('calls `onErrorDismiss` when the customer closes the alert about a failed request', async () => {
  const errorResponse = { generalError: { code: 10003, message: 'No such number' } };
  jest.mocked(createSmsToken).mockRejectedValue(errorResponse);
  const [onSent, onErrorDismiss] = [jest.fn(), jest.fn()];
  await act(() => smsProps.getSMSToken('+1', onSent, onErrorDismiss));
  alertFake.press('OK');
  expect(onErrorDismiss).toHaveBeenCalledWith(errorResponse);
  expect(onSent).not.toHaveBeenCalled();
});
