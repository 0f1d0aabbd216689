/*
 * Tests how the profile form turns a saved user into fields, and edited values back into an update
 * request. `setupForm` registers the shop settings, builds the fields and collects their starting
 * values. The tests then overwrite some values and check the fields, the validation errors or the
 * data to send. The settings live in a shared service, so tests that depend on them call
 * `setupForm` themselves.
 */
import { createUserRules } from '@/components/forms/user-form/user-rules';
import type { Json, User } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { validateForm } from '@/helpers/validation';
import { getDirtyProfile, profileEditTexts, renameSmsTokenError, resetFields } from './profile-fields';

/**
 * Has a birthday, an e-mail address and a phone number, but no last or screen name. `phone` starts
 * with the calling code from `phoneData`, so the number in the form is `12345678`.
 */
const profile: User = {
  id: 7,
  firstName: 'Ada',
  dateOfBirth: '1990-03-15',
  email: 'a@b.co',
  phone: '+85212345678',
  phoneData: { countryCallingCode: '852' },
  meta: { userPreferDistrict: 'closed' },
};

/**
 * Only `open` is enabled. `closed` is disabled but saved in `profile`, and `gone` is disabled and
 * unused, which covers three different cases for the options.
 */
const districtDefinition: Json = {
  metaModelName: 'user',
  fieldKey: 'user_prefer_district',
  fieldType: 'enum',
  metaDefinitionValueListItems: ['open', 'closed', 'gone'].map((value) => ({
    value,
    enabled: value === 'open',
  })),
};

function setupForm(user = profile, { requiresEmail = false, isProfileChecked = false } = {}) {
  const settings = {
    'theme.mobile.config': { enableUserProfileCheck: isProfileChecked },
    'account.user_edit_profile_fields': {
      phone: {},
      email: { required: requiresEmail },
      screen_name: {},
      last_name: {},
      first_name: {},
      date_of_birth: {},
    },
    'account.enable_birthday_edit': false,
    'account.email_token.required_for_email_update': true,
  };
  // Must come before `resetFields`, so that the fields are built under these settings.
  SystemSettingService.register({
    systemSettings: Object.entries(settings).map(([name, value]) => ({ name, value })),
  });
  const fields = resetFields(user, [districtDefinition]);
  const values = Object.fromEntries(fields.map(({ name, value }) => [name, value]));
  return { fields, values, findField: (fieldName: string) => fields.find(({ name }) => name === fieldName) };
}

test.each<
  [string, { isSysGeneratedEmail?: boolean; isProfileChecked?: boolean; requiresEmail?: boolean }, string]
>([
  ['clears a generated e-mail address if the profile check requires a real one', {}, ''],
  [
    'keeps a generated e-mail address if the shop does not check profiles',
    { isProfileChecked: false },
    'a@b.co',
  ],
  ['keeps a generated e-mail address if the field is optional', { requiresEmail: false }, 'a@b.co'],
  ['keeps a real e-mail address', { isSysGeneratedEmail: false }, 'a@b.co'],
])('%s', (_title, { isSysGeneratedEmail = true, ...options }, email) => {
  // Starts from the one combination that clears the address: generated, required and checked. Each
  // later case turns off one of the three, which shows that each condition is needed.
  const { values } = setupForm(
    { ...profile, isSysGeneratedEmail },
    { requiresEmail: true, isProfileChecked: true, ...options },
  );
  expect(values.email).toBe(email);
});

/**
 * Creates a form value with the saved calling code, so only the number can differ: `'87654321'` is
 * a change, `'12345678'` is not.
 */
const createPhoneValue = (phoneNumber: string) => ({ countryCallingCode: '+852', phoneNumber });

test('disables the birthday field only if a birthday is already saved', () => {
  const { findField } = setupForm();
  expect(findField('screenName')).toBeUndefined();
  expect(findField('dateOfBirth')?.disabled).toBe(true);
  // Builds a second form without a birthday. `findField` still reads the fields of the first one.
  expect(setupForm({ ...profile, dateOfBirth: null }).findField('dateOfBirth')?.disabled).toBe(false);
  // Checks the array length too, so `gone` must be absent, while the disabled `closed` stays
  // because it is the saved value.
  expect(findField('metaUserPreferDistrict')?.options).toMatchObject([
    { value: 'open' },
    { value: 'closed' },
  ]);
});

test.each<[string, Json, string[]]>([
  [
    'requires no verification codes if the contact details are unchanged',
    { phone: createPhoneValue('12345678') },
    [],
  ],
  [
    'requires verification codes for a changed phone number and e-mail address',
    { phone: createPhoneValue('87654321'), email: 'c@d.co' },
    ['emailToken', 'token'],
  ],
  [
    'lets customers remove their phone number and e-mail address if registration requires neither',
    { phone: createPhoneValue(''), email: '' },
    [],
  ],
])('%s', (_title, changes, invalidFields) => {
  const { fields, values } = setupForm();
  // Compares the names of all invalid fields, in order, so an unexpected error fails the test too.
  expect(
    Object.keys(validateForm(createUserRules(fields, profileEditTexts), { ...values, ...changes })),
  ).toEqual(invalidFields);
});

test.each<[string, Json, Json]>([
  ['omits an empty field that never had a value', { lastName: '' }, {}],
  ['sends an empty string for a cleared field', { firstName: '' }, { firstName: '' }],
  [
    'sends a changed phone number with its verification code',
    { phone: createPhoneValue('87654321'), token: '1' },
    { phone: '+852 87654321', smsToken: '1' },
  ],
  [
    'sends the phone number if only the calling code has changed',
    { phone: { ...createPhoneValue('12345678'), countryCallingCode: '+853' } },
    { phone: '+853 12345678' },
  ],
  ['sends an empty string if the phone number was removed', { phone: createPhoneValue('') }, { phone: '' }],
  [
    'omits fields that were changed back to their saved values',
    { phone: createPhoneValue('12345678'), token: '', email: 'a@b.co ' },
    {},
  ],
  [
    'sends a changed district in `mergeMeta`',
    { metaUserPreferDistrict: 'open' },
    { mergeMeta: { userPreferDistrict: 'open' } },
  ],
])('%s', (_title, changes, sentFields) => {
  const { fields, values } = setupForm();
  // Expects only the ID and an empty `mergeMeta` by default, so sending an unchanged value fails
  // the case. `toEqual` ignores keys whose value is `undefined`.
  expect(getDirtyProfile(7, fields, { ...values, ...changes })).toEqual({
    id: 7,
    mergeMeta: {},
    ...sentFields,
  });
});

test('maps the server error for `smsToken` to the form field `token`', () => {
  const createFailure = (errors: Json) => ({ validationError: { data: { user: { errors } } } });
  expect(renameSmsTokenError(createFailure({ smsToken: 'Wrong', email: 'Taken' }))).toEqual(
    createFailure({ token: 'Wrong', email: 'Taken' }),
  );
  expect(renameSmsTokenError(undefined)).toBeUndefined();
});
