import { dayjs } from '@/core/dates';
import { isEmpty } from '@/core/json';
import { convertKeysToCamelCase } from '@/core/key-case';
import type { Json, User } from '@/core/records';

type Form = Record<string, Json>;

/** Returns the error message for a field's value, or `undefined` if the value is valid. */
export type Rule = (value: Json, form: Form) => string | undefined;

/** Validation rules by field. A form can replace them or add its own. */
export type RuleSet = Record<string, Rule[]>;

/** Returns the error message for a field that violates a rule. */
export type GetText = (field: string, rule: string, values?: Record<string, string>) => string;

interface SchemaOptions {
  getText?: GetText;
}

const getRuleName: GetText = (_, rule) => rule;

/**
 * Returns whether a field has a value. Numbers and booleans always count as a value. A phone field needs a
 * phone number, not just a calling code.
 */
function isFilled(value: Json): boolean {
  if (typeof value === 'object' && value !== null && 'phoneNumber' in value) return !!value.phoneNumber;
  return typeof value === 'number' || typeof value === 'boolean' || !isEmpty(value);
}

export const createRequiredRule =
  (message: () => string): Rule =>
  (value) =>
    isFilled(value) ? undefined : message();

/** Creates a rule that accepts empty values. Required fields also need `createRequiredRule`. */
const createOptionalRule =
  (isValid: (value: Json, form: Form) => boolean, message: () => string): Rule =>
  (value, form) =>
    !isFilled(value) || isValid(value, form) ? undefined : message();

/** Returns the first error message of each invalid field. */
export function validateForm(rules: RuleSet, form: Form): Record<string, string> {
  const messages: Record<string, string> = {};
  for (const [field, fieldRules] of Object.entries(rules)) {
    for (const rule of fieldRules) {
      const message = rule(form[field], form);
      if (message === undefined) continue;
      messages[field] = message;
      break;
    }
  }
  return messages;
}

const isEmail = (text: string) => /^[^\s@,;:<>()]+@[^\s@,;:<>()./]+(\.[^\s@,;:<>()./]+)+$/.test(text);

// Also parse the date in strict mode. Otherwise, dayjs would accept 30 February and convert it to a date in
// March.
const isDate = (text: string) =>
  dayjs(text).isValid() && dayjs(text.slice(0, 10), 'YYYY-MM-DD', true).isValid();

interface PhoneInput {
  countryCallingCode?: string | null;
  phoneNumber?: string | null;
}

/**
 * Returns whether a phone number is valid. The calling code is required, because the number cannot be dialled
 * without it.
 */
const isPhone = ({ countryCallingCode, phoneNumber }: PhoneInput, pattern: RegExp) =>
  !!countryCallingCode && pattern.test(`${countryCallingCode}${phoneNumber ?? ''}`);

export function getUserValidationSchema({ getText = getRuleName }: SchemaOptions = {}): RuleSet {
  const emailRule = createOptionalRule(isEmail, () => getText('email', 'invalid'));
  const createMatchRule = (field: string): Rule =>
    createOptionalRule(
      (value, form) => value === form[field],
      () => getText(`${field}Confirmation`, 'notMatch'),
    );
  return {
    email: [emailRule],
    emailConfirmation: [emailRule, createMatchRule('email')],
    password: [
      createOptionalRule(
        (password) => password.length >= 8,
        () => getText('password', 'minimum', { min: '8' }),
      ),
    ],
    passwordConfirmation: [createMatchRule('password')],
    phone: [
      createOptionalRule(
        (phone) => isPhone(phone, /^\+?\d{9,14}$/),
        () => getText('phone', 'invalid'),
      ),
    ],
    dateOfBirth: [createOptionalRule(isDate, () => getText('dateOfBirth', 'invalid'))],
  };
}

/**
 * Returns the validation rules for an address. Unlike in the user form, the phone number can contain hyphens,
 * and a calling code without a phone number is invalid.
 */
export const getAddressValidationSchema = ({ getText = getRuleName }: SchemaOptions = {}): RuleSet => ({
  phone: [
    (phone) =>
      isEmpty(phone) || isPhone(phone, /^\+?[\d-]{9,14}$/) ? undefined : getText('phone', 'invalid'),
  ],
});

/** The names of all fields that the profile form can contain, in the order of the form. */
export const PROFILE_FORM_FIELDS = [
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

/** Fields that the user record doesn't contain under these names. */
const UNCHECKED_FIELDS = ['password', 'metaUserPreferDistrict'];
const CHECKED_FIELDS = PROFILE_FORM_FIELDS.filter((name) => !UNCHECKED_FIELDS.includes(name));

/**
 * Returns whether the user has filled in all required profile fields. A server-generated e-mail address
 * counts as missing. Ignores fields that the form can't contain, because customers could never fill them in.
 */
export function isUserProfileComplete({
  config,
  user,
}: {
  config?: Record<string, { required?: boolean } | null> | null;
  user?: Partial<User> | null;
} = {}): boolean {
  const fields: [string, { required?: boolean } | null][] = Object.entries(
    convertKeysToCamelCase(config ?? {}),
  );
  const requiredFields = fields.filter(([, field]) => field?.required).map(([name]) => name);
  const profileValues: Form = user ?? {};
  return (
    requiredFields.every((name) => !CHECKED_FIELDS.includes(name) || isFilled(profileValues[name])) &&
    !(requiredFields.includes('email') && profileValues.isSysGeneratedEmail)
  );
}

/**
 * Returns whether a code is a valid product barcode. Does not verify the check digit of eight-digit codes.
 */
export function isGtinValid(code: unknown): boolean {
  if (typeof code !== 'string' || !/^\d{8,18}$/.test(code)) return false;
  if (code.length === 8) return true;
  const [checkDigit, ...digits] = [...code].reverse().map(Number);
  const sum = digits.reduce((total, digit, index) => total + digit * (index % 2 ? 1 : 3), 0);
  return (10 - (sum % 10)) % 10 === checkDigit;
}

const LATIN_TEXT_PATTERN =
  /^[\0-\u00ff\u2010-\u2027\u2030-\u205e\u20a0-\u20bd\u2100-\u214e\u2190-\u21ff\u2200-\u22ff\u2600-\u26e2\u2700-\u27bf\u27f0-\u27ff\u2900-\u297f]*$/;

/** Returns whether a value contains only Latin characters and common symbols. */
export const isAscii = (value: unknown): boolean =>
  (typeof value === 'string' || typeof value === 'number') && LATIN_TEXT_PATTERN.test(String(value));
