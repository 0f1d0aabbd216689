import {
  createVerificationFields,
  type FieldEntry,
  type FormValues,
  formatPhone,
  formatRecipient,
  getFieldEntries,
  getSharedFieldProps,
  splitMetaFields,
  type UserField,
} from '@/components/forms/user-form/user-fields';
import { getFieldTexts } from '@/components/forms/user-form/user-rules';
import { pascalCase } from '@/core/key-case';
import type { Json, MetaDefinition, User } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { PROFILE_FORM_FIELDS } from '@/helpers/validation';
import { AccountService } from '@/services/account/account-service';
import { PhoneService } from '@/services/address/phone-service';

export const profileEditTexts = getFieldTexts('profileEdit');

/** Returns the customer's stored values, keyed by form field name. */
function getStoredValues(profile: Partial<User>): FormValues {
  const metaEntries = Object.entries(profile.meta ?? {}).map(([key, value]) => [
    `meta${pascalCase(key)}`,
    value,
  ]);
  const allValues: FormValues = { ...profile, ...Object.fromEntries(metaEntries) };
  return Object.fromEntries(PROFILE_FORM_FIELDS.map((name) => [name, allValues[name]]));
}

function isRequiredForRegistration(name: string) {
  const registrationMethods = AccountService.getSupportedRegisterApproaches();
  return registrationMethods.length > 0 && registrationMethods.every(({ inputType }) => inputType === name);
}

function createFields(name: string, entry: FieldEntry, value: Json): UserField[] {
  const field: UserField = {
    ...entry,
    name,
    type: entry.type ?? 'text',
    label: profileEditTexts.label(name),
    value,
    initialValue: value,
    required: entry.required === true || isRequiredForRegistration(name),
    disabled:
      name === 'dateOfBirth' &&
      Boolean(value) &&
      SystemSettingService.get('account.enable_birthday_edit') === false,
    ...getSharedFieldProps(name, entry, profileEditTexts),
  };
  const requiresEmailCode = SystemSettingService.get('account.email_token.required_for_email_update', false);
  return name === 'phone' || (name === 'email' && requiresEmailCode)
    ? [field, ...createVerificationFields(name, profileEditTexts)]
    : [field];
}

/** Returns the fields that the shop lets customers edit, with their stored values. */
export function resetFields(profile: Partial<User>, metaDefinitions: readonly MetaDefinition[]): UserField[] {
  const storedValues = getStoredValues(profile);
  const entries = getFieldEntries('account.user_edit_profile_fields', metaDefinitions, storedValues);
  const isProfileChecked = SystemSettingService.getThemeConfig('enableUserProfileCheck', false);
  // Start with an empty e-mail field if the profile check rejects the address, which the server generated.
  if (isProfileChecked && entries.email?.required && profile.isSysGeneratedEmail) storedValues.email = '';
  return PROFILE_FORM_FIELDS.flatMap((name) => {
    const entry = entries[name];
    if (!entry) return [];
    return createFields(
      name,
      entry,
      name === 'phone' ? PhoneService.getPhoneInput(profile) : (entry.value ?? storedValues[name]),
    );
  });
}

/**
 * Converts a field's value for the request. Cleared fields become empty strings, so that the server deletes
 * the old values.
 */
function toRequestValue({ type }: UserField, value: Json) {
  if (type === 'phone') return formatPhone(value, ' ');
  if (type === 'email') return formatRecipient(value);
  return value || (type === 'checkbox' ? false : '');
}

/**
 * Returns only the fields that the customer has changed since the form opened. Sending unchanged fields could
 * overwrite changes made in the meantime on another device or by customer service.
 */
export function getDirtyProfile(
  id: User['id'] | undefined,
  fields: readonly UserField[],
  values: FormValues,
) {
  const changes: FormValues = {};
  for (const field of fields) {
    const value = toRequestValue(field, values[field.name]);
    const possibleSavedValues = [field.initialValue, ...(field.unconfirmedValues ?? [])];
    if (
      !field.frontendOnly &&
      possibleSavedValues.some((savedValue) => toRequestValue(field, savedValue) !== value)
    )
      changes[field.name] = value;
  }
  const { token: smsToken, ...otherChanges } = changes;
  const { standardValues, meta } = splitMetaFields({ ...otherChanges, smsToken });
  return { ...standardValues, id, mergeMeta: meta };
}

/**
 * Adds the values of an unconfirmed save to the fields. The server may have stored these values, so
 * `getDirtyProfile` includes a field even if the customer changes it back. Skips passwords and verification
 * codes, which can't be changed back.
 */
export const addUnconfirmedValues = (fields: readonly UserField[], values: FormValues) =>
  fields.map((field) =>
    PROFILE_FORM_FIELDS.includes(field.name) && field.name !== 'password'
      ? { ...field, unconfirmedValues: [...(field.unconfirmedValues ?? []), values[field.name]] }
      : field,
  );

/** Renames the server's `smsToken` error to `token`, the name of the form field. */
export function renameSmsTokenError(failure: Json) {
  const { smsToken, ...errors } = failure?.validationError?.data?.user?.errors ?? {};
  if (!smsToken) return failure;
  return { ...failure, validationError: { data: { user: { errors: { ...errors, token: smsToken } } } } };
}
