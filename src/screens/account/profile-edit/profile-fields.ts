import {
  codeFields,
  type FieldEntry,
  type FormValues,
  fieldEntries,
  phoneText,
  splitMeta,
  type UserField,
  usualField,
} from '@/components/forms/user-form/user-fields';
import { fieldTexts } from '@/components/forms/user-form/user-rules';
import { pascalCase } from '@/core/key-case';
import type { Json, MetaDefinition, User } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { AccountService } from '@/services/account/account-service';
import { PhoneService } from '@/services/address/phone-service';

const CANDIDATES = [
  'salutation',
  'firstName',
  'lastName',
  'gender',
  'dateOfBirth',
  'email',
  'password',
  'phone',
  'metaUserPreferDistrict',
  'locale',
];

export const texts = fieldTexts('profileEdit');

/** The customer's values under the names of the form. */
function storedValues(profile: Partial<User>): FormValues {
  const meta = Object.entries(profile.meta ?? {}).map(([key, value]) => [`meta${pascalCase(key)}`, value]);
  const all: FormValues = { ...profile, ...Object.fromEntries(meta) };
  return Object.fromEntries(CANDIDATES.map((name) => [name, all[name]]));
}

function isOnlyApproach(name: string) {
  const approaches = AccountService.getSupportedRegisterApproaches();
  return approaches.length > 0 && approaches.every(({ inputType }) => inputType === name);
}

function rowsOf(name: string, entry: FieldEntry, value: Json): UserField[] {
  const field: UserField = {
    ...entry,
    name,
    type: entry.type ?? 'text',
    label: texts.label(name),
    value,
    initialValue: value,
    required: entry.required === true || isOnlyApproach(name),
    disabled:
      name === 'dateOfBirth' &&
      Boolean(value) &&
      SystemSettingService.get('account.enable_birthday_edit') === false,
    ...usualField(name, entry, texts),
  };
  const checksEmail = SystemSettingService.get('account.email_token.required_for_email_update', false);
  return name === 'phone' || (name === 'email' && checksEmail)
    ? [field, ...codeFields(name, texts)]
    : [field];
}

/** The fields that the shop lets a customer change, with their stored values. */
export function resetFields(profile: Partial<User>, metaDefinitions: readonly MetaDefinition[]): UserField[] {
  const stored = storedValues(profile);
  const entries = fieldEntries('account.user_edit_profile_fields', metaDefinitions, stored);
  return CANDIDATES.flatMap((name) => {
    const entry = entries[name];
    if (!entry) return [];
    return rowsOf(
      name,
      entry,
      name === 'phone' ? PhoneService.getPhoneInput(profile) : (entry.value ?? stored[name]),
    );
  });
}

/** The record to save. A field that the customer has emptied goes out as an empty text, so that the server forgets it. */
export function getDirtyProfile(profile: Partial<User>, fields: readonly UserField[], values: FormValues) {
  const record = storedValues(profile);
  for (const { name, type } of fields.filter(({ frontendOnly }) => !frontendOnly)) {
    const value = type === 'phone' ? phoneText(values[name], ' ') : values[name];
    const emptied = type === 'checkbox' ? false : '';
    record[name] = value || (record[name] ? emptied : undefined);
  }
  const { token: smsToken, ...changes } = record;
  const { own, meta } = splitMeta({ ...changes, smsToken });
  return { ...own, id: profile.id, mergeMeta: meta };
}

/** The request calls the SMS code `smsToken`, the form `token`. */
export function withFormNames(failure: Json) {
  const { smsToken, ...errors } = failure?.validationError?.data?.user?.errors ?? {};
  if (!smsToken) return failure;
  return { ...failure, validationError: { data: { user: { errors: { ...errors, token: smsToken } } } } };
}
