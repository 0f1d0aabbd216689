import { SystemSettingService } from '@/core/settings';
import { AccountService } from './account-service';

const set = (settings: Record<string, unknown>) =>
  SystemSettingService.register({
    systemSettings: Object.entries(settings).map(([name, value]) => ({ name, value })),
  });

const LOGIN = 'account.login.mobile.supported_codes';
const REGISTER = 'account.register.mobile.supported_codes';

test('only known ways to sign in are offered, in the order of the setting', () => {
  set({ [LOGIN]: ['email', 'omni_auth_otp_udid', 'phone_and_sms_token'] });
  expect(AccountService.getSupportedLoginApproaches()).toEqual([
    { code: 'email', inputType: 'email', verificationType: 'password' },
    { code: 'phone_and_sms_token', inputType: 'phone', verificationType: 'smsToken' },
  ]);
  expect(AccountService.getSupportedRegisterApproaches()).toEqual([]);
  expect(AccountService.getRequiredFields({ name: { required: true }, sex: {} })).toEqual(['name']);
  set({ [LOGIN]: ['phone_udid_v2'] });
  expect(AccountService.getRequiredFields({ phone: { required: true } })).toEqual(['phone']);
});

const both = { phone: '1', email: 'a@b.c' };
test.each([
  [both, ['email_and_email_token', 'phone_and_sms_token'], 'phone_and_sms_token'],
  [both, ['email_and_email_token'], 'email_and_email_token'],
  [{ phone: '1' }, ['email'], undefined],
  [{}, ['email', 'phone_udid_v2'], undefined],
])('a form with %j registers by one of %j: %s', (form, codes, approach) => {
  set({ [REGISTER]: codes });
  expect(AccountService.getRegistrationApproach(form)).toBe(approach);
});

test('the link to WhatsApp carries the whole message', () => {
  set({ 'frontend.app_url': 'https://shop.example//' });
  const link = new URL(
    AccountService.getWhatsappTokenRedirectUrl({
      token: 'a&b',
      whatsappMessage: 'code #1',
      whatsappPhone: '+852 1234 5678',
    }),
  );
  expect(link.pathname).toBe('/85212345678');
  expect(link.searchParams.get('text')).toMatch(
    /[^ ] https:\/\/shop\.example\/whatsapp-token-callback\?token=a%26b <code #1>$/,
  );
});

test('codes come by nothing else', async () => {
  await expect(AccountService.getToken({ type: 'voice', value: '1' })).rejects.toThrow('voice');
});
