import { createUserRules } from '@/components/forms/user-form/user-rules';
import type { Json, User } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { validateForm } from '@/helpers/validation';
import { getDirtyProfile, resetFields, texts, withFormNames } from './profile-fields';

const profile: User = {
  id: 7,
  firstName: 'Ada',
  dateOfBirth: '1990-03-15',
  email: 'a@b.co',
  phone: '+85212345678',
  phoneData: { countryCallingCode: '852' },
  meta: { userPreferDistrict: 'closed' },
};

const districts: Json = {
  metaModelName: 'user',
  fieldKey: 'user_prefer_district',
  fieldType: 'enum',
  metaDefinitionValueListItems: ['open', 'closed', 'gone'].map((value) => ({
    value,
    enabled: value === 'open',
  })),
};

function formOf(user = profile) {
  const settings = {
    'account.user_edit_profile_fields': {
      phone: {},
      email: {},
      screen_name: {},
      last_name: {},
      first_name: {},
      date_of_birth: {},
    },
    'account.enable_birthday_edit': false,
    'account.email_token.required_for_email_update': true,
  };
  SystemSettingService.register({
    systemSettings: Object.entries(settings).map(([name, value]) => ({ name, value })),
  });
  const fields = resetFields(user, [districts]);
  const values = Object.fromEntries(fields.map(({ name, value }) => [name, value]));
  return { fields, values, named: (wanted: string) => fields.find(({ name }) => name === wanted) };
}

const phone = (phoneNumber: string) => ({ countryCallingCode: '+852', phoneNumber });

test('a birthday is locked once it is set, and only enabled districts and the current one are offered', () => {
  const { named } = formOf();
  expect(named('screenName')).toBeUndefined();
  expect(named('dateOfBirth')?.disabled).toBe(true);
  expect(formOf({ ...profile, dateOfBirth: null }).named('dateOfBirth')?.disabled).toBe(false);
  expect(named('metaUserPreferDistrict')?.options).toMatchObject([{ value: 'open' }, { value: 'closed' }]);
});

test.each<[string, Json, string[]]>([
  ['nothing', { phone: phone('12345678') }, []],
  ['both contacts', { phone: phone('87654321'), email: 'c@d.co' }, ['emailToken', 'token']],
  ['both contacts to nothing, without register approaches', { phone: phone(''), email: '' }, []],
])('changing %s', (_, changes, broken) => {
  const { fields, values } = formOf();
  expect(Object.keys(validateForm(createUserRules(fields, texts), { ...values, ...changes }))).toEqual(
    broken,
  );
});

test.each<[string, Json, Json]>([
  ['a field that was never filled', { lastName: '' }, {}],
  ['an emptied field', { firstName: '' }, { firstName: '' }],
  [
    'a phone number with its code',
    { phone: phone('87654321'), token: '1' },
    { phone: '+852 87654321', smsToken: '1' },
  ],
  [
    'the calling code alone',
    { phone: { ...phone('12345678'), countryCallingCode: '+853' } },
    { phone: '+853 12345678' },
  ],
  ['no phone number any more', { phone: phone('') }, { phone: '' }],
  ['fields that were changed back', { phone: phone('12345678'), token: '', email: 'a@b.co ' }, {}],
  ['the district', { metaUserPreferDistrict: 'open' }, { mergeMeta: { userPreferDistrict: 'open' } }],
])('only changes are sent: %s', (_, changes, sent) => {
  const { fields, values } = formOf();
  expect(getDirtyProfile(7, fields, { ...values, ...changes })).toEqual({ id: 7, mergeMeta: {}, ...sent });
});

test('an error of the SMS code finds its field', () => {
  const failure = (errors: Json) => ({ validationError: { data: { user: { errors } } } });
  expect(withFormNames(failure({ smsToken: 'Wrong', email: 'Taken' }))).toEqual(
    failure({ token: 'Wrong', email: 'Taken' }),
  );
  expect(withFormNames(undefined)).toBeUndefined();
});
