import { act, render } from '@testing-library/react-native';
import { createSmsToken } from '@/api/endpoints/sign-in';
import { alertFake } from '@/platform/alert/fake';
import { connectSmsEvent, type SmsEventProps } from './connect-token-event';

jest.mock('@/api/endpoints/sign-in');

let sms: SmsEventProps;
const Screen = connectSmsEvent((props: SmsEventProps) => {
  sms = props;
  return null;
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(createSmsToken).mockReset();
  render(<Screen />);
});
afterEach(() => jest.useRealTimers());

test('the wait for a confirmed number pauses while another one is typed', async () => {
  sms.sendSMSAlert({ fullPhoneNumber: '+1', cancelText: 'No', okayText: 'Yes' });
  expect(sms.smsTokenTimeout).toBeUndefined();
  await act(async () => alertFake.press('Yes'));
  act(() => jest.advanceTimersByTime(3000));
  act(() => sms.checkResetTime('+2'));
  expect(sms.smsTokenTimeout).toBe(0);
  act(() => jest.advanceTimersByTime(3000));
  act(() => sms.checkResetTime('+1'));
  expect(sms.smsTokenTimeout).toBe(7);
});

test('a refusal is shown, and handed on when its alert closes', async () => {
  const refusal = { generalError: { code: 10003, message: 'No such number' } };
  jest.mocked(createSmsToken).mockRejectedValue(refusal);
  const [onSent, onErrorDismiss] = [jest.fn(), jest.fn()];
  await act(() => sms.getSMSToken('+1', onSent, onErrorDismiss));
  alertFake.press('OK');
  expect(onErrorDismiss).toHaveBeenCalledWith(refusal);
  expect(onSent).not.toHaveBeenCalled();
});
