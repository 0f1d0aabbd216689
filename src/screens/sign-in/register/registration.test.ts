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

const APPROACHES_SETTING = 'account.register.mobile.supported_codes';
const SMS_REQUIRED_SETTING = 'account.sms_token.required_for_registration';

function createFields(
  fieldSettings: Json,
  settings: Json = {},
  options: Partial<RegistrationFieldOptions> = {},
) {
  const allSettings = {
    'account.user_registration_fields': fieldSettings,
    [APPROACHES_SETTING]: ['phone_and_sms_token', 'email'],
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
const goldRank = { id: 2, code: 'gold', name: 'Gold' };
const createPhoneValue = (phoneNumber: string) => ({ countryCallingCode: '+852', phoneNumber });

test('returns the fields in a fixed order, each followed by its confirmation and verification fields', () => {
  const fields = createFields(
    {
      phone: {},
      nickname: {},
      first_name: {},
      password: { require_confirmation: true },
      email: { require_confirmation: false },
    },
    { [SMS_REQUIRED_SETTING]: true, 'account.email_token.required_for_registration': true },
    {
      metaDefinitions: [termsDefinition, { ...termsDefinition, fieldKey: 'other' }],
      availableRanks: [goldRank],
      selectedRank: goldRank,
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

const contactFields = { email: {}, phone: {} };
const eightDigitField = { first_name: { validate_format: '^\\d{8}$' } };
const passwordWithConfirmationField = { password: { require_confirmation: true } };

test.each<[string, Json, Json, Json, string[]]>([
  ['requires an e-mail address or a phone number', contactFields, {}, {}, ['email', 'phone']],
  ['accepts an e-mail address alone', contactFields, {}, { email: 'a@b.co' }, []],
  ['accepts a phone number alone', contactFields, {}, { phone: createPhoneValue('12345678') }, []],
  [
    'requires a phone number if customers can only register by phone',
    contactFields,
    { [APPROACHES_SETTING]: ['phone_udid_v2'] },
    { email: 'a@b.co' },
    ['phone'],
  ],
  [
    'requires an e-mail address if no registration method is supported',
    contactFields,
    { [APPROACHES_SETTING]: [] },
    { phone: createPhoneValue('12345678') },
    ['email'],
  ],
  [
    'requires a verification code if the customer enters a phone number',
    contactFields,
    { [SMS_REQUIRED_SETTING]: true },
    { phone: createPhoneValue('12345678') },
    ['token'],
  ],
  [
    'requires no verification code if there is no phone number',
    contactFields,
    { [SMS_REQUIRED_SETTING]: true },
    { email: 'a@b.co', phone: createPhoneValue('') },
    [],
  ],
  [
    'requires no verification code if the initial phone number is unchanged',
    { phone: { initial_value: '+852 12345678' } },
    { [SMS_REQUIRED_SETTING]: true },
    { phone: createPhoneValue('12345678') },
    [],
  ],
  [
    "rejects a value that does not match the field's pattern",
    eightDigitField,
    {},
    { firstName: '1234567' },
    ['firstName'],
  ],
  ['accepts an empty value for an optional field with a pattern', eightDigitField, {}, {}, []],
  [
    'requires the password confirmation if the customer enters a password',
    passwordWithConfirmationField,
    {},
    { password: '12345678' },
    ['passwordConfirmation'],
  ],
  ['accepts an empty optional password', passwordWithConfirmationField, {}, {}, []],
])('%s', (_title, fieldSettings, settings, values, invalidFields) => {
  const rules = createUserRules(createFields(fieldSettings, settings), registrationTexts, true);
  expect(Object.keys(validateForm(rules, values))).toEqual(invalidFields);
});

test("accepts any value and logs a warning if the field's pattern is invalid", () => {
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
  ['accepts a ticked checkbox', undefined, true, true],
  ['rejects an unticked checkbox', undefined, false, false],
  ['rejects an untouched checkbox that must be ticked', 'true', undefined, false],
  ['rejects a ticked checkbox that must stay unticked', 'false', true, false],
  ['accepts an untouched checkbox that must stay unticked', 'false', undefined, true],
])('%s', (_title, validateFormat, value, isValid) => {
  const fields = createFields({}, {}, { metaDefinitions: [{ ...termsDefinition, validateFormat }] });
  const messages = validateForm(createUserRules(fields, registrationTexts), {
    metaUserAgreementTerms: value,
  });
  expect(messages.metaUserAgreementTerms === undefined).toBe(isValid);
});

test('moves meta fields into `meta` and omits empty and form-only fields', () => {
  const fields = createFields(
    { ...contactFields, email: { require_confirmation: true }, last_name: {} },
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
