import { dayjs } from '@/core/dates';
import { isEmpty } from '@/core/json';
import { toCamelCase } from '@/core/key-case';
import type { Json, User } from '@/core/records';

type Form = Record<string, Json>;

/** Returns the error message for a field's value, or nothing when it is valid. */
export type Rule = (value: Json, form: Form) => string | undefined;

/** The rules by field. A form may replace them or add its own. */
export type RuleSet = Record<string, Rule[]>;

/** The text that tells which rule a field breaks. */
export type GetText = (field: string, rule: string, values?: Record<string, string>) => string;

interface Options {
  getText?: GetText;
}

const nameOfRule: GetText = (_, rule) => rule;

/** Numbers and booleans always count as filled; a phone does when it has a number. */
function isFilled(value: Json): boolean {
  if (typeof value === 'object' && value !== null && 'phoneNumber' in value) return !!value.phoneNumber;
  return typeof value === 'number' || typeof value === 'boolean' || !isEmpty(value);
}

export const required =
  (message: () => string): Rule =>
  (value) =>
    isFilled(value) ? undefined : message();

const whenFilled =
  (isRight: (value: Json, form: Form) => boolean, message: () => string): Rule =>
  (value, form) =>
    !isFilled(value) || isRight(value, form) ? undefined : message();

/** The message of the first broken rule for each field that breaks one. */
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

// dayjs would roll 30 February over into March.
const isDate = (text: string) =>
  dayjs(text).isValid() && dayjs(text.slice(0, 10), 'YYYY-MM-DD', true).isValid();

interface PhoneInput {
  countryCallingCode?: string | null;
  phoneNumber?: string | null;
}

/** A number without its calling code cannot be dialled, however many digits it has. */
const isPhone = ({ countryCallingCode, phoneNumber }: PhoneInput, pattern: RegExp) =>
  !!countryCallingCode && pattern.test(`${countryCallingCode}${phoneNumber ?? ''}`);

export function getUserValidationSchema({ getText = nameOfRule }: Options = {}): RuleSet {
  const email = whenFilled(isEmail, () => getText('email', 'invalid'));
  const equals = (field: string): Rule =>
    whenFilled(
      (value, form) => value === form[field],
      () => getText(`${field}Confirmation`, 'notMatch'),
    );
  return {
    email: [email],
    emailConfirmation: [email, equals('email')],
    password: [
      whenFilled(
        (password) => password.length >= 8,
        () => getText('password', 'minimum', { min: '8' }),
      ),
    ],
    passwordConfirmation: [equals('password')],
    phone: [
      whenFilled(
        (phone) => isPhone(phone, /^\+?\d{9,14}$/),
        () => getText('phone', 'invalid'),
      ),
    ],
    dateOfBirth: [whenFilled(isDate, () => getText('dateOfBirth', 'invalid'))],
  };
}

/** Unlike a user's phone, that of an address may hold hyphens, and a calling code alone is wrong. */
export const getAddressValidationSchema = ({ getText = nameOfRule }: Options = {}): RuleSet => ({
  phone: [
    (phone) =>
      isEmpty(phone) || isPhone(phone, /^\+?[\d-]{9,14}$/) ? undefined : getText('phone', 'invalid'),
  ],
});

const NOT_IN_PROFILE = ['email', 'emailConfirmation', 'password', 'passwordConfirmation', 'meta'];

/** Whether the user has filled in the required profile fields. A server-generated e-mail address does not count. */
export function isUserProfileComplete({
  config,
  user,
}: {
  config?: Record<string, { required?: boolean } | null> | null;
  user?: Partial<User> | null;
} = {}): boolean {
  const fields: [string, { required?: boolean } | null][] = Object.entries(toCamelCase(config ?? {}));
  const needed = fields.filter(([, field]) => field?.required).map(([name]) => name);
  const values: Form = user ?? {};
  return (
    needed.every((name) => NOT_IN_PROFILE.includes(name) || isFilled(values[name])) &&
    (!needed.includes('email') || (!values.isSysGeneratedEmail && isFilled(values.email)))
  );
}

/** Whether a code is a valid product barcode number; eight-digit codes are not checked. */
export function isGtinValid(code: unknown): boolean {
  if (typeof code !== 'string' || !/^\d{8,18}$/.test(code)) return false;
  if (code.length === 8) return true;
  const [check, ...digits] = [...code].reverse().map(Number);
  const sum = digits.reduce((total, digit, index) => total + digit * (index % 2 ? 1 : 3), 0);
  return (10 - (sum % 10)) % 10 === check;
}

const LATIN_AND_SIGNS =
  /^[\0-\u00ff\u2010-\u2027\u2030-\u205e\u20a0-\u20bd\u2100-\u214e\u2190-\u21ff\u2200-\u22ff\u2600-\u26e2\u2700-\u27bf\u27f0-\u27ff\u2900-\u297f]*$/;

/** Whether a text has only Latin characters and common symbols. */
export const isAscii = (value: unknown): boolean =>
  (typeof value === 'string' || typeof value === 'number') && LATIN_AND_SIGNS.test(String(value));
