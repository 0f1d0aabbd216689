import type { FieldRecord } from '@/components/forms/field';
import type { PhoneValue } from '@/components/forms/phone-input';
import { __CONF__ } from '@/core/config';
import { dayjs } from '@/core/dates';
import { isRecord } from '@/core/json';
import { camelCase, pascalCase, toCamelCase } from '@/core/key-case';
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

/** Returns the values that the customer can select: all enabled ones, and the current one. */
export const getSelectableValues = (definition?: MetaDefinition, currentValue?: string | null) =>
  (definition?.metaDefinitionValueListItems ?? [])
    .filter(({ enabled, value }) => enabled !== false || value === currentValue)
    .map(({ name, value }) => ({ name: name ?? '', value }));

const META_TYPES = { boolean: 'checkbox', enum: 'select', string: undefined };

/**
 * Returns the fields that are configured in a server setting, by name. Adds a field for each of the
 * customer's meta definitions.
 */
export function getFieldEntries(
  setting: string,
  metaDefinitions: readonly MetaDefinition[],
  currentValues: FormValues = {},
): Record<string, FieldEntry> {
  const configuredFields = Object.entries(toCamelCase(SystemSettingService.get(setting) ?? {}));
  const entries: Record<string, FieldEntry> = Object.fromEntries(
    configuredFields.map(([name, entry]) => [name, isRecord(entry) ? entry : {}]),
  );
  for (const definition of metaDefinitions.filter(({ metaModelName }) => metaModelName === 'user')) {
    const name = `meta${pascalCase(definition.fieldKey ?? '')}`;
    entries[name] = {
      required: definition.validatePresence === true,
      type: META_TYPES[definition.fieldType ?? 'string'],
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

/** For each contact that can be verified, the names of its send button and its code field. */
export const VERIFICATION_FIELDS = {
  phone: { button: 'smsTokenButton', code: 'token' },
  email: { button: 'emailTokenButton', code: 'emailToken' },
} as const;

export type Contact = keyof typeof VERIFICATION_FIELDS;

export function createCodeFields(contact: Contact, texts: FieldTexts, value?: string): UserField[] {
  const { button, code } = VERIFICATION_FIELDS[contact];
  return [
    { name: button, type: 'sendTokenButton', frontendOnly: true },
    { name: code, type: 'pincode', label: texts.label(code), value },
  ];
}

/** Returns an empty string if the calling code or the number is missing. */
export const formatPhone = (phone?: Partial<PhoneValue> | null, separator = '') =>
  phone?.countryCallingCode && phone.phoneNumber
    ? phone.countryCallingCode + separator + phone.phoneNumber
    : '';

/** Converts the value of a phone or e-mail field to a string to which a code can be sent. */
export const getRecipient = (value: Json): string =>
  isRecord(value) ? formatPhone(value) : String(value ?? '').replace(/\s/g, '');

export function needsCode({ name, initialValue, unconfirmedValues = [] }: UserField, values: FormValues) {
  const recipient = getRecipient(values[name]);
  return (
    recipient !== '' &&
    [initialValue, ...unconfirmedValues].some((savedValue) => getRecipient(savedValue) !== recipient)
  );
}

/** Splits the values into standard fields and meta fields, whose names lose the prefix "meta". */
export function splitMetaFields(values: FormValues) {
  const own: FormValues = {};
  const meta: FormValues = {};
  for (const [name, value] of Object.entries(values)) {
    if (value === undefined || value === null) continue;
    if (name.startsWith('meta')) meta[camelCase(name.slice('meta'.length))] = value;
    else own[name] = value;
  }
  return { own, meta };
}
