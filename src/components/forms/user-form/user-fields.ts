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

/** A field in a record whose keys are the field names. */
export type FieldEntry = Omit<UserField, 'name'>;

/** Returns a meta definition's values as options. Omits disabled values, except for the current value. */
export const getSelectableValues = (definition?: MetaDefinition, currentValue?: string | null) =>
  (definition?.metaDefinitionValueListItems ?? [])
    .filter(({ enabled, value }) => enabled !== false || value === currentValue)
    .map(({ name, value }) => ({ name: name ?? '', value }));

const FIELD_TYPE_BY_META_TYPE = { boolean: 'checkbox', enum: 'select', string: undefined };

/**
 * Returns form fields by name. Combines the fields from a server setting with the shop's custom fields, which
 * are the meta definitions of the user record.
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

const getDateYearsAgo = (years: number) => dayjs().subtract(years, 'year').toDate();

/** Returns the properties that a field has in both the registration and the profile form. */
export function getSharedFieldProps(name: string, entry: FieldEntry, texts: FieldTexts): FieldEntry {
  const choice = (setting: string) => {
    const optionCodes: string[] = SystemSettingService.get(setting, []).filter(Boolean);
    const options = optionCodes.map((value) => ({ value, name: texts.option(name, value) }));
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
          minimumDate: getDateYearsAgo(100),
          maximumDate: getDateYearsAgo(13),
          defaultDate: getDateYearsAgo(14),
        },
      };
    default:
      return {};
  }
}

/**
 * The names of the two fields that verify a phone number or e-mail address: the send button and the code
 * field.
 */
export const VERIFICATION_FIELD_NAMES = {
  phone: { button: 'smsTokenButton', code: 'token' },
  email: { button: 'emailTokenButton', code: 'emailToken' },
} as const;

export type ContactField = keyof typeof VERIFICATION_FIELD_NAMES;

export function createVerificationFields(
  contact: ContactField,
  texts: FieldTexts,
  value?: string,
): UserField[] {
  const { button, code } = VERIFICATION_FIELD_NAMES[contact];
  return [
    { name: button, type: 'sendTokenButton', frontendOnly: true },
    { name: code, type: 'pincode', label: texts.label(code), value },
  ];
}

/**
 * Formats a phone number with its calling code. Returns an empty string if the number or the calling code is
 * missing.
 */
export const formatPhone = (phone?: Partial<PhoneValue> | null, separator = '') =>
  phone?.countryCallingCode && phone.phoneNumber
    ? phone.countryCallingCode + separator + phone.phoneNumber
    : '';

/** Converts the value of a phone or e-mail field to a string, such as "+85291234567". */
export const formatRecipient = (value: Json): string =>
  isRecord(value) ? formatPhone(value) : String(value ?? '').replace(/\s/g, '');

/**
 * Returns whether the customer has to verify the entered phone number or e-mail address. The saved value
 * needs no verification, unless an unconfirmed update may have replaced it on the server.
 */
export function needsVerificationCode(
  { name, initialValue, unconfirmedValues = [] }: UserField,
  values: FormValues,
) {
  const recipient = formatRecipient(values[name]);
  return (
    recipient !== '' &&
    [initialValue, ...unconfirmedValues].some((savedValue) => formatRecipient(savedValue) !== recipient)
  );
}

/** Separates standard fields from meta fields. Removes the prefix "meta" from the names of meta fields. */
export function splitMetaFields(values: FormValues) {
  const standardValues: FormValues = {};
  const metaValues: FormValues = {};
  for (const [name, value] of Object.entries(values)) {
    if (value === undefined || value === null) continue;
    if (name.startsWith('meta')) metaValues[camelCase(name.slice('meta'.length))] = value;
    else standardValues[name] = value;
  }
  return { standardValues, meta: metaValues };
}
