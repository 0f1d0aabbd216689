import type { FieldRecord } from '@/components/forms/field';
import type { PhoneValue } from '@/components/forms/phone-input';
import { __CONF__ } from '@/core/config';
import { dayjs } from '@/core/dates';
import { isRecord } from '@/core/json';
import { camelCase, convertKeysToCamelCase, pascalCase } from '@/core/key-case';
import type { Json, MetaDefinition } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import type { FieldTexts } from './user-rules';

export type FormValues = Record<string, Json>;

/** A field of the registration or profile form, as configured in the server's settings. */
export interface UserField extends FieldRecord {
  name: string;
  /** Whether the value stays in the form and is never sent to the server. */
  frontendOnly?: boolean;
  requireConfirmation?: boolean;
  validateFormat?: string | null;
  validateFormatErrorMessage?: string | null;
  /** The saved phone number or e-mail address, which needs no new verification code. */
  initialValue?: Json;
}

export type FieldEntry = Omit<UserField, 'name'>;

/** Returns a meta definition's values as options. Omits disabled values, except for the current one. */
export const getSelectableValues = (definition?: MetaDefinition, currentValue?: string | null) =>
  (definition?.metaDefinitionValueListItems ?? [])
    .filter(({ enabled, value }) => enabled !== false || value === currentValue)
    .map(({ name, value }) => ({ name: name ?? '', value }));

const FIELD_TYPE_BY_META_TYPE = { boolean: 'checkbox', enum: 'select', string: undefined };

/**
 * Returns form fields by name: those from a server setting, and one for each meta definition of the user
 * record.
 */
export function getFieldEntries(
  setting: string,
  metaDefinitions: readonly MetaDefinition[],
  currentValues: FormValues = {},
): Record<string, FieldEntry> {
  const configuredFields = Object.entries(convertKeysToCamelCase(SystemSettingService.get(setting) ?? {}));
  const entries: Record<string, FieldEntry> = Object.fromEntries(
    configuredFields.map(([name, entry]) => [name, isRecord(entry) ? entry : {}]),
  );
  for (const definition of metaDefinitions.filter(({ metaModelName }) => metaModelName === 'user')) {
    const name = `meta${pascalCase(definition.fieldKey ?? '')}`;
    entries[name] = {
      required: definition.validatePresence === true,
      type: FIELD_TYPE_BY_META_TYPE[definition.fieldType ?? 'string'],
      options: getSelectableValues(definition, currentValues[name]),
      validateFormat: definition.validateFormat,
      validateFormatErrorMessage: definition.validateFormatErrorMessage,
    };
  }
  return entries;
}

const yearsAgo = (years: number) => dayjs().subtract(years, 'year').toDate();

/** Returns the properties that a field has in both the registration and the profile form. */
export function createSharedField(name: string, entry: FieldEntry, texts: FieldTexts): FieldEntry {
  const choice = (setting: string) => {
    const codes: string[] = SystemSettingService.get(setting, []).filter(Boolean);
    const options = codes.map((value) => ({ value, name: texts.option(name, value) }));
    return options.length > 0 ? { type: 'select', options } : {};
  };
  switch (name) {
    case 'email':
    case 'phone':
      return { type: name };
    case 'password':
      // Mask the password, unless the setting specifies another type.
      return { type: entry.type ?? 'password', autoComplete: 'new-password' };
    case 'salutation':
    case 'gender':
      return choice(`account.${name}_selection`);
    case 'locale':
      return { type: 'select', ...choice('user.locale.available_locales.mobile') };
    case 'dateOfBirth':
      return {
        type: 'datepicker',
        options: {
          inputFormat: __CONF__.DATE_OF_BIRTH_FORMAT,
          minimumDate: yearsAgo(100),
          maximumDate: yearsAgo(13),
          defaultDate: yearsAgo(14),
        },
      };
    default:
      return {};
  }
}

/** The names of the fields that verify each contact: the send button and the code field. */
export const VERIFICATION_FIELDS = {
  phone: { button: 'smsTokenButton', code: 'token' },
  email: { button: 'emailTokenButton', code: 'emailToken' },
} as const;

export type ContactField = keyof typeof VERIFICATION_FIELDS;

export function createVerificationFields(
  contact: ContactField,
  texts: FieldTexts,
  value?: string,
): UserField[] {
  const { button, code } = VERIFICATION_FIELDS[contact];
  return [
    { name: button, type: 'sendTokenButton', frontendOnly: true },
    { name: code, type: 'pincode', label: texts.label(code), value },
  ];
}

/** Formats a phone number with its calling code. Returns an empty string if either is missing. */
export const formatPhone = (phone?: Partial<PhoneValue> | null, separator = '') =>
  phone?.countryCallingCode && phone.phoneNumber
    ? phone.countryCallingCode + separator + phone.phoneNumber
    : '';

/** Returns the phone number or e-mail address from a field's value as a string. */
export const getRecipient = (value: Json): string =>
  isRecord(value) ? formatPhone(value) : String(value ?? '').replace(/\s/g, '');

/**
 * Returns whether the customer has to verify the entered phone number or e-mail address. The saved one needs
 * no code, unless an unconfirmed write may have replaced it.
 */
export function needsVerificationCode(
  { name, initialValue, unconfirmedValues = [] }: UserField,
  values: FormValues,
) {
  const recipient = getRecipient(values[name]);
  return (
    recipient !== '' &&
    [initialValue, ...unconfirmedValues].some((savedValue) => getRecipient(savedValue) !== recipient)
  );
}

/** Separates standard fields from meta fields. Removes the prefix "meta" from the names of meta fields. */
export function splitMetaFields(values: FormValues) {
  const standardValues: FormValues = {};
  const meta: FormValues = {};
  for (const [name, value] of Object.entries(values)) {
    if (value === undefined || value === null) continue;
    if (name.startsWith('meta')) meta[camelCase(name.slice('meta'.length))] = value;
    else standardValues[name] = value;
  }
  return { standardValues, meta };
}
