/*
 * Checks how `AccountService` turns system settings and form values into sign-in methods, required
 * fields and a WhatsApp link. Tests that depend on settings register them first, because the
 * service reads them on each call. The settings are shared between the tests, so their order
 * matters.
 */
import { SystemSettingService } from '@/core/settings';
import { AccountService } from './account-service';

const registerSettings = (settings: Record<string, unknown>) =>
  SystemSettingService.register({
    systemSettings: Object.entries(settings).map(([name, value]) => ({ name, value })),
  });

const LOGIN_SETTING = 'account.login.mobile.supported_codes';
const REGISTER_SETTING = 'account.register.mobile.supported_codes';

test('ignores configured sign-in methods that the app does not support', () => {
  registerSettings({ [LOGIN_SETTING]: ['email', 'omni_auth_otp_udid', 'phone_and_sms_token'] });
  expect(AccountService.getSupportedLoginApproaches()).toEqual([
    { code: 'email', inputType: 'email', verificationType: 'password' },
    { code: 'phone_and_sms_token', inputType: 'phone', verificationType: 'smsToken' },
  ]);
  // Relies on no earlier test having registered `REGISTER_SETTING`.
  expect(AccountService.getSupportedRegisterApproaches()).toEqual([]);
  // E-mail and phone methods are both enabled here, so neither field is required by all of them.
  expect(AccountService.getRequiredFields({ name: { required: true }, sex: {} })).toEqual(['name']);
  registerSettings({ [LOGIN_SETTING]: ['phone_udid_v2'] });
  // The form and the only sign-in method both require `phone`, yet it is returned once.
  expect(AccountService.getRequiredFields({ phone: { required: true } })).toEqual(['phone']);
});

const phoneAndEmail = { phone: '1', email: 'a@b.c' };
// In the first row the e-mail code is listed first, which proves that phone wins regardless of the
// configured order.
test.each([
  [
    'registers by phone if both fields are filled in',
    phoneAndEmail,
    ['email_and_email_token', 'phone_and_sms_token'],
    'phone_and_sms_token',
  ],
  [
    'registers by e-mail if registration by phone is disabled',
    phoneAndEmail,
    ['email_and_email_token'],
    'email_and_email_token',
  ],
  [
    'returns no registration method for a phone number if only registration by e-mail is enabled',
    { phone: '1' },
    ['email'],
    undefined,
  ],
  ['returns no registration method for an empty form', {}, ['email', 'phone_udid_v2'], undefined],
])('%s', (_title, form, codes, approach) => {
  registerSettings({ [REGISTER_SETTING]: codes });
  expect(AccountService.getRegistrationApproach(form)).toBe(approach);
});

test('includes the callback URL and the verification code in the WhatsApp message', () => {
  registerSettings({ 'frontend.app_url': 'https://shop.example//' });
  const link = new URL(
    AccountService.getWhatsappTokenRedirectUrl({
      token: 'a&b',
      whatsappMessage: 'code #1',
      whatsappPhone: '+852 1234 5678',
    }),
  );
  // Only the digits of the phone number are kept.
  expect(link.pathname).toBe('/85212345678');
  // `searchParams.get` decodes once, so the token's own encoding remains as `a%26b`. The pattern
  // also expects a single slash after the host, although the setting ends in two.
  expect(link.searchParams.get('text')).toMatch(
    /[^ ] https:\/\/shop\.example\/whatsapp-token-callback\?token=a%26b <code #1>$/,
  );
});

test('rejects an unknown verification code type', async () => {
  await expect(AccountService.getToken({ type: 'voice', value: '1' })).rejects.toThrow('voice');
});
