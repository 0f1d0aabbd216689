import { createUserRules } from '@/components/forms/user-form/user-rules';
import type { Json, MetaDefinition } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { validateForm } from '@/helpers/validation';
import { type RegistrationInputs, registrationBody, resetFields, texts } from './registration';

const APPROACHES = 'account.register.mobile.supported_codes';
const SMS_REQUIRED = 'account.sms_token.required_for_registration';

function fieldsOf(entries: Json, settings: Json = {}, inputs: Partial<RegistrationInputs> = {}) {
  const all = {
    'account.user_registration_fields': entries,
    [APPROACHES]: ['phone_and_sms_token', 'email'],
    ...settings,
  };
  SystemSettingService.register({
    systemSettings: Object.entries(all).map(([name, value]) => ({ name, value })),
  });
  return resetFields({ metaDefinitions: [], stores: [], ...inputs });
}

const terms: MetaDefinition = {
  id: 1,
  metaModelName: 'user',
  fieldKey: 'user_agreement_terms',
  fieldType: 'boolean',
  validatePresence: true,
};
const gold = { id: 2, code: 'gold', name: 'Gold' };
const phone = (phoneNumber: string) => ({ countryCallingCode: '+852', phoneNumber });

test('known names stand in their fixed order, each followed by its confirmation and code', () => {
  const fields = fieldsOf(
    {
      phone: {},
      nickname: {},
      first_name: {},
      password: { require_confirmation: true },
      email: { require_confirmation: false },
    },
    { [SMS_REQUIRED]: true, 'account.email_token.required_for_registration': true },
    { metaDefinitions: [terms, { ...terms, fieldKey: 'other' }], availableRanks: [gold], selectedRank: gold },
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
const repeated = { password: { require_confirmation: true } };

test.each<[string, Json, Json, Json, string[]]>([
  ['neither contact', contacts, {}, {}, ['email', 'phone']],
  ['an e-mail alone', contacts, {}, { email: 'a@b.co' }, []],
  ['a phone alone', contacts, {}, { phone: phone('12345678') }, []],
  [
    'an e-mail where only phones register',
    contacts,
    { [APPROACHES]: ['phone_udid_v2'] },
    { email: 'a@b.co' },
    ['phone'],
  ],
  ['a phone without any approach', contacts, { [APPROACHES]: [] }, { phone: phone('12345678') }, ['email']],
  ['a phone without its code', contacts, { [SMS_REQUIRED]: true }, { phone: phone('12345678') }, ['token']],
  ['no phone and no code', contacts, { [SMS_REQUIRED]: true }, { email: 'a@b.co', phone: phone('') }, []],
  [
    'the initial phone',
    { phone: { initial_value: '+852 12345678' } },
    { [SMS_REQUIRED]: true },
    { phone: phone('12345678') },
    [],
  ],
  ['a value against its pattern', eightDigits, {}, { firstName: '1234567' }, ['firstName']],
  ['no value for a pattern', eightDigits, {}, {}, []],
  ['a password without its confirmation', repeated, {}, { password: '12345678' }, ['passwordConfirmation']],
  ['no optional password', repeated, {}, {}, []],
])('%s', (_, entries, settings, values, broken) => {
  const rules = createUserRules(fieldsOf(entries, settings), texts, true);
  expect(Object.keys(validateForm(rules, values))).toEqual(broken);
});

test('a pattern that does not compile is reported and accepts everything', () => {
  const warned = jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const rules = createUserRules(fieldsOf({ first_name: { validate_format: '(' } }), texts, true);
  expect(Object.keys(validateForm(rules, { firstName: 'Ada' }))).toEqual([]);
  expect(warned).toHaveBeenCalledWith('The pattern ( does not compile');
});

test.each([
  [undefined, true, true],
  [undefined, false, false],
  ['true', undefined, false],
  ['false', true, false],
  ['false', undefined, true],
])('a required box with the format %s and the value %s passes: %s', (validateFormat, value, passes) => {
  const fields = fieldsOf({}, {}, { metaDefinitions: [{ ...terms, validateFormat }] });
  const messages = validateForm(createUserRules(fields, texts), { metaUserAgreementTerms: value });
  expect(messages.metaUserAgreementTerms === undefined).toBe(passes);
});

test('meta fields travel apart, the phone with one space, and what is empty or only for the form stays behind', () => {
  const fields = fieldsOf(
    { ...contacts, email: { require_confirmation: true }, last_name: {} },
    {},
    { metaDefinitions: [terms] },
  );
  const values = { email: 'a@b.co', emailConfirmation: 'a@b.co', lastName: '', metaUserAgreementTerms: true };
  const body = { email: 'a@b.co', emailToken: '42', meta: { userAgreementTerms: true } };
  expect(registrationBody({ emailToken: '42' }, fields, { ...values, phone: phone('12345678') })).toEqual({
    ...body,
    phone: '+852 12345678',
    approach: 'phone_and_sms_token',
  });
  expect(registrationBody({ emailToken: '42' }, fields, { ...values, phone: phone('') })).toEqual({
    ...body,
    phone: '',
    approach: 'email',
  });
});
