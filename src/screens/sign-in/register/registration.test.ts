import { createUserRules } from '@/components/forms/user-form/user-rules';
import type { Json, MetaDefinition } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { validateForm } from '@/helpers/validation';
import {
  buildRegistrationBody,
  type RegistrationFieldOptions,
  registrationTexts,
  resetFields,
} from './registration';

const APPROACHES = 'account.register.mobile.supported_codes';
const SMS_REQUIRED = 'account.sms_token.required_for_registration';

function createFields(
  fieldSettings: Json,
  settings: Json = {},
  options: Partial<RegistrationFieldOptions> = {},
) {
  const allSettings = {
    'account.user_registration_fields': fieldSettings,
    [APPROACHES]: ['phone_and_sms_token', 'email'],
    ...settings,
  };
  SystemSettingService.register({
    systemSettings: Object.entries(allSettings).map(([name, value]) => ({ name, value })),
  });
  return resetFields({ metaDefinitions: [], stores: [], ...options });
}

const termsDefinition: MetaDefinition = {
  id: 1,
  metaModelName: 'user',
  fieldKey: 'user_agreement_terms',
  fieldType: 'boolean',
  validatePresence: true,
};
const gold = { id: 2, code: 'gold', name: 'Gold' };
const createPhoneValue = (phoneNumber: string) => ({ countryCallingCode: '+852', phoneNumber });

test('returns known fields in a fixed order, each followed by its confirmation and code fields', () => {
  const fields = createFields(
    {
      phone: {},
      nickname: {},
      first_name: {},
      password: { require_confirmation: true },
      email: { require_confirmation: false },
    },
    { [SMS_REQUIRED]: true, 'account.email_token.required_for_registration': true },
    {
      metaDefinitions: [termsDefinition, { ...termsDefinition, fieldKey: 'other' }],
      availableRanks: [gold],
      selectedRank: gold,
    },
  );
  expect(fields.map(({ name }) => name).join(' ')).toBe(
    'metaCustomerRankCode email emailTokenButton emailToken password passwordConfirmation firstName phone smsTokenButton token metaUserAgreementTerms',
  );
  expect(fields[0]).toMatchObject({
    value: 'gold',
    disabled: true,
    options: [{ value: 'gold', name: 'Gold' }],
  });
  expect(fields.filter(({ type }) => type === 'password')).toHaveLength(2);
});

const contacts = { email: {}, phone: {} };
const eightDigits = { first_name: { validate_format: '^\\d{8}$' } };
const passwordWithConfirmation = { password: { require_confirmation: true } };

test.each<[string, Json, Json, Json, string[]]>([
  ['requires an e-mail address or a phone number', contacts, {}, {}, ['email', 'phone']],
  ['accepts an e-mail address alone', contacts, {}, { email: 'a@b.co' }, []],
  ['accepts a phone number alone', contacts, {}, { phone: createPhoneValue('12345678') }, []],
  [
    'requires a phone number if customers can only register by phone',
    contacts,
    { [APPROACHES]: ['phone_udid_v2'] },
    { email: 'a@b.co' },
    ['phone'],
  ],
  [
    'requires an e-mail address if no registration approach is supported',
    contacts,
    { [APPROACHES]: [] },
    { phone: createPhoneValue('12345678') },
    ['email'],
  ],
  [
    'requires the verification code for a phone number',
    contacts,
    { [SMS_REQUIRED]: true },
    { phone: createPhoneValue('12345678') },
    ['token'],
  ],
  [
    'requires no verification code if there is no phone number',
    contacts,
    { [SMS_REQUIRED]: true },
    { email: 'a@b.co', phone: createPhoneValue('') },
    [],
  ],
  [
    'requires no verification code for the initial phone number',
    { phone: { initial_value: '+852 12345678' } },
    { [SMS_REQUIRED]: true },
    { phone: createPhoneValue('12345678') },
    [],
  ],
  [
    'rejects a value that does not match the pattern',
    eightDigits,
    {},
    { firstName: '1234567' },
    ['firstName'],
  ],
  ['ignores the pattern of an empty optional field', eightDigits, {}, {}, []],
  [
    'requires the confirmation of a password',
    passwordWithConfirmation,
    {},
    { password: '12345678' },
    ['passwordConfirmation'],
  ],
  ['accepts an empty optional password', passwordWithConfirmation, {}, {}, []],
])('%s', (_title, fieldSettings, settings, values, invalidFields) => {
  const rules = createUserRules(createFields(fieldSettings, settings), registrationTexts, true);
  expect(Object.keys(validateForm(rules, values))).toEqual(invalidFields);
});

test('logs an invalid pattern and accepts every value', () => {
  const warnSpy = jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const rules = createUserRules(
    createFields({ first_name: { validate_format: '(' } }),
    registrationTexts,
    true,
  );
  expect(Object.keys(validateForm(rules, { firstName: 'Ada' }))).toEqual([]);
  expect(warnSpy).toHaveBeenCalledWith('The pattern ( does not compile');
});

test.each([
  ['accepts a ticked box', undefined, true, true],
  ['rejects an unticked box', undefined, false, false],
  ['rejects an untouched box that must be ticked', 'true', undefined, false],
  ['rejects a ticked box that must stay unticked', 'false', true, false],
  ['accepts an untouched box that must stay unticked', 'false', undefined, true],
])('%s', (_title, validateFormat, value, isValid) => {
  const fields = createFields({}, {}, { metaDefinitions: [{ ...termsDefinition, validateFormat }] });
  const messages = validateForm(createUserRules(fields, registrationTexts), {
    metaUserAgreementTerms: value,
  });
  expect(messages.metaUserAgreementTerms === undefined).toBe(isValid);
});

test('moves meta fields into `meta` and omits empty and form-only fields', () => {
  const fields = createFields(
    { ...contacts, email: { require_confirmation: true }, last_name: {} },
    {},
    { metaDefinitions: [termsDefinition] },
  );
  const values = { email: 'a@b.co', emailConfirmation: 'a@b.co', lastName: '', metaUserAgreementTerms: true };
  const body = { email: 'a@b.co', emailToken: '42', meta: { userAgreementTerms: true } };
  expect(
    buildRegistrationBody({ emailToken: '42' }, fields, { ...values, phone: createPhoneValue('12345678') }),
  ).toEqual({
    ...body,
    phone: '+852 12345678',
    approach: 'phone_and_sms_token',
  });
  expect(
    buildRegistrationBody({ emailToken: '42' }, fields, { ...values, phone: createPhoneValue('') }),
  ).toEqual({
    ...body,
    phone: '',
    approach: 'email',
  });
});
