import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import {
  type GetText,
  getUserValidationSchema,
  type Rule,
  type RuleSet,
  required,
} from '@/helpers/validation';
import { getRecipient, needsCode, type UserField, VERIFIED } from './user-fields';

/** The texts of a form's fields, falling back to those of the registration form. */
export function getFieldTexts(group: 'register' | 'profileEdit' | 'passwordChange' | 'deleteUserAccount') {
  const text = (key: string, defaultValue: string, values?: Record<string, string>) =>
    t([`screens.${group}.formField.${key}`, `screens.register.formField.${key}`], {
      ...values,
      defaultValue,
    });
  const label = (name: string) => text(`${name}.label`, '');
  const error: GetText = (name, rule, values) => {
    const key = `${name}.errors.${rule}`;
    const general =
      rule === 'notMatch' ? 'screens.register.errors.notMatch' : 'screens.register.errors.requiredField';
    const fieldName = label(name.replace(/Confirmation$/, ''));
    return t([`screens.${group}.formField.${key}`, `screens.register.formField.${key}`, general], {
      fieldName,
      ...values,
    });
  };
  return {
    label,
    error,
    placeholder: (name: string) => text(`${name}.placeholder`, ''),
    htmlLabel: (name: string) => text(`${name}.htmlLabel`, ''),
    option: (name: string, code: string) => text(`${name}.options.${code}`, code),
  };
}

export type FieldTexts = ReturnType<typeof getFieldTexts>;

function patternOf(source: string) {
  try {
    return new RegExp(source);
  } catch {
    // The server checks the value again, so a pattern in its own dialect must not lock the form.
    logger.warn(`The pattern ${source} does not compile`);
  }
}

function ownRules(field: UserField, texts: FieldTexts): Rule[] {
  const { name, type, validateFormat } = field;
  const missing = () => texts.error(name, 'required');
  const malformed = () => field.validateFormatErrorMessage || missing();
  if (type === 'checkbox') {
    const mustBeTicked = validateFormat !== 'false';
    const isTicked = (value: unknown) => String(value) === 'true';
    return field.required ? [(value) => (isTicked(value) === mustBeTicked ? undefined : malformed())] : [];
  }
  const matches: Rule = (value) => {
    const text = type === 'phone' ? getRecipient(value) : String(value ?? '');
    return text && validateFormat && patternOf(validateFormat)?.test(text) === false
      ? malformed()
      : undefined;
  };
  return field.required ? [required(missing), matches] : [matches];
}

/** The rules of the fields of a customer's form. With `eitherContact` one of phone and e-mail must be given. */
export function createUserRules(
  fields: readonly UserField[],
  texts: FieldTexts,
  eitherContact = false,
): RuleSet {
  const shared = getUserValidationSchema({ getText: texts.error });
  const rules: RuleSet = {};
  const named = (wanted: string) => fields.find(({ name }) => name === wanted);

  for (const field of fields) {
    const { name } = field;
    rules[name] = [...(shared[name] ?? []), ...ownRules(field, texts)];
    const main = name.endsWith('Confirmation') ? named(name.replace(/Confirmation$/, '')) : undefined;
    if (!main) continue;
    const plain = (value: unknown) => (main.type === 'phone' ? getRecipient(value) : value || '');
    rules[name].push((value, form) =>
      plain(form[main.name]) && plain(form[main.name]) !== plain(value)
        ? texts.error(name, value ? 'notMatch' : 'required')
        : undefined,
    );
  }

  for (const [contact, other] of [
    ['phone', 'email'],
    ['email', 'phone'],
  ] as const) {
    const field = named(contact);
    if (!field) continue;
    const { code } = VERIFIED[contact];
    // Each rule reads the other field's value, never its outcome, so the two cannot loop.
    rules[contact]?.push((value, form) =>
      eitherContact && !getRecipient(value) && !getRecipient(form[other])
        ? texts.error(contact, 'required')
        : undefined,
    );
    rules[code]?.push((value, form) =>
      !value && needsCode(field, form) ? texts.error(code, 'required') : undefined,
    );
  }
  return rules;
}
