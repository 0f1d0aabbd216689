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

/** A field of the registration or the profile form, as the server's settings describe it. */
export interface UserField extends FieldRecord {
  name: string;
  /** The value stays in the form and is never sent. */
  frontendOnly?: boolean;
  requireConfirmation?: boolean;
  validateFormat?: string | null;
  validateFormatErrorMessage?: string | null;
  /** The phone number or e-mail address that needs no verification code. */
  initialValue?: Json;
}

export type FieldEntry = Omit<UserField, 'name'>;

/** The values that may be chosen: the enabled ones, and the one that the customer has already. */
export const getEnabledValues = (definition?: MetaDefinition, current?: string | null) =>
  (definition?.metaDefinitionValueListItems ?? [])
    .filter(({ enabled, value }) => enabled !== false || value === current)
    .map(({ name, value }) => ({ name: name ?? '', value }));

const META_TYPES = { boolean: 'checkbox', enum: 'select', string: undefined };

/** The entries of a field setting by name; the customer's meta definitions add their own. */
export function getFieldEntries(
  setting: string,
  metaDefinitions: readonly MetaDefinition[],
  current: FormValues = {},
): Record<string, FieldEntry> {
  const given = Object.entries(toCamelCase(SystemSettingService.get(setting) ?? {}));
  const entries: Record<string, FieldEntry> = Object.fromEntries(
    given.map(([name, entry]) => [name, isRecord(entry) ? entry : {}]),
  );
  for (const definition of metaDefinitions.filter(({ metaModelName }) => metaModelName === 'user')) {
    const name = `meta${pascalCase(definition.fieldKey ?? '')}`;
    entries[name] = {
      required: definition.validatePresence === true,
      type: META_TYPES[definition.fieldType ?? 'string'],
      options: getEnabledValues(definition, current[name]),
      validateFormat: definition.validateFormat,
      validateFormatErrorMessage: definition.validateFormatErrorMessage,
    };
  }
  return entries;
}

const yearsAgo = (years: number) => dayjs().subtract(years, 'year').toDate();

/** The settings that a field has in both the registration and the profile form. */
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
      // Masked unless the setting says otherwise.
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

/** The two fields that can be verified, each with the names of its send button and its code field. */
export const VERIFIED = {
  phone: { button: 'smsTokenButton', code: 'token' },
  email: { button: 'emailTokenButton', code: 'emailToken' },
} as const;

export type Contact = keyof typeof VERIFIED;

export function createCodeFields(contact: Contact, texts: FieldTexts, value?: string): UserField[] {
  const { button, code } = VERIFIED[contact];
  return [
    { name: button, type: 'sendTokenButton', frontendOnly: true },
    { name: code, type: 'pincode', label: texts.label(code), value },
  ];
}

/** Empty unless both parts are there. */
export const formatPhone = (phone?: Partial<PhoneValue> | null, separator = '') =>
  phone?.countryCallingCode && phone.phoneNumber
    ? phone.countryCallingCode + separator + phone.phoneNumber
    : '';

/** A phone number or an e-mail address as the text to which a code is sent. */
export const getRecipient = (value: Json): string =>
  isRecord(value) ? formatPhone(value) : String(value ?? '').replace(/\s/g, '');

export function needsCode({ name, initialValue, unanswered = [] }: UserField, values: FormValues) {
  const recipient = getRecipient(values[name]);
  return recipient !== '' && [initialValue, ...unanswered].some((held) => getRecipient(held) !== recipient);
}

/** Splits the values into standard fields and meta fields; the latter lose their prefix. */
export function splitMeta(values: FormValues) {
  const own: FormValues = {};
  const meta: FormValues = {};
  for (const [name, value] of Object.entries(values)) {
    if (value === undefined || value === null) continue;
    if (name.startsWith('meta')) meta[camelCase(name.slice('meta'.length))] = value;
    else own[name] = value;
  }
  return { own, meta };
}
