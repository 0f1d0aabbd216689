import {
  createCodeFields,
  createSharedField,
  type FieldEntry,
  type FormValues,
  formatPhone,
  getFieldEntries,
  getRecipient,
  splitMeta,
  type UserField,
} from '@/components/forms/user-form/user-fields';
import { getFieldTexts } from '@/components/forms/user-form/user-rules';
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

export const texts = getFieldTexts('profileEdit');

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
    ...createSharedField(name, entry, texts),
  };
  const checksEmail = SystemSettingService.get('account.email_token.required_for_email_update', false);
  return name === 'phone' || (name === 'email' && checksEmail)
    ? [field, ...createCodeFields(name, texts)]
    : [field];
}

/** The fields that the shop lets a customer change, with their stored values. */
export function resetFields(profile: Partial<User>, metaDefinitions: readonly MetaDefinition[]): UserField[] {
  const stored = storedValues(profile);
  const entries = getFieldEntries('account.user_edit_profile_fields', metaDefinitions, stored);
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

/** An emptied field goes out as an empty text, so that the server forgets its value. */
function sentValue({ type }: UserField, value: Json) {
  if (type === 'phone') return formatPhone(value, ' ');
  if (type === 'email') return getRecipient(value);
  return value || (type === 'checkbox' ? false : '');
}

/**
 * What the customer has changed since the form opened. The other fields stay out, because another device or customer
 * service may have changed them since.
 */
export function getDirtyProfile(
  id: User['id'] | undefined,
  fields: readonly UserField[],
  values: FormValues,
) {
  const changes: FormValues = {};
  for (const field of fields) {
    const value = sentValue(field, values[field.name]);
    const held = [field.initialValue, ...(field.unanswered ?? [])];
    if (!field.frontendOnly && held.some((one) => sentValue(field, one) !== value))
      changes[field.name] = value;
  }
  const { token: smsToken, ...others } = changes;
  const { own, meta } = splitMeta({ ...others, smsToken });
  return { ...own, id, mergeMeta: meta };
}

/** The fields after a save that got no reply. A password or a code cannot be changed back. */
export const withUnanswered = (fields: readonly UserField[], values: FormValues) =>
  fields.map((field) =>
    CANDIDATES.includes(field.name) && field.name !== 'password'
      ? { ...field, unanswered: [...(field.unanswered ?? []), values[field.name]] }
      : field,
  );

/** The request calls the SMS code `smsToken`, the form `token`. */
export function withFormNames(failure: Json) {
  const { smsToken, ...errors } = failure?.validationError?.data?.user?.errors ?? {};
  if (!smsToken) return failure;
  return { ...failure, validationError: { data: { user: { errors: { ...errors, token: smsToken } } } } };
}
