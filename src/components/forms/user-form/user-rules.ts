/*
 * Builds the texts and validation rules for forms with customer details. `createUserRules` joins
 * the shared rules with those derived from each field's settings, then adds rules that compare
 * fields: confirmations, phone or e-mail, and verification codes. A rule returns an error message,
 * or undefined if the value is acceptable. Rules that depend on other fields read them from the
 * form values passed as second argument.
 */
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import {
  createRequiredRule,
  type GetText,
  getUserValidationSchema,
  type Rule,
  type RuleSet,
} from '@/helpers/validation';
import {
  formatRecipient,
  needsVerificationCode,
  type UserField,
  VERIFICATION_FIELD_NAMES,
} from './user-fields';

/**
 * Returns functions that look up a form's field texts. Missing texts fall back to those of the registration
 * form.
 */
export function getFieldTexts(group: 'register' | 'profileEdit' | 'passwordChange' | 'deleteUserAccount') {
  const getText = (key: string, defaultValue: string) =>
    t([`screens.${group}.formField.${key}`, `screens.register.formField.${key}`], { defaultValue });
  const getLabel = (name: string) => getText(`${name}.label`, '');
  const getErrorMessage: GetText = (name, rule, values) => {
    const key = `${name}.errors.${rule}`;
    // The last resort if neither form has a text for this error. Apart from `notMatch`, any rule
    // then shows the text for a required field.
    const fallbackKey =
      rule === 'notMatch' ? 'screens.register.errors.notMatch' : 'screens.register.errors.requiredField';
    // A confirmation is named after the field it repeats: errors of `passwordConfirmation` use the
    // label of `password`.
    const fieldName = getLabel(name.replace(/Confirmation$/, ''));
    return t([`screens.${group}.formField.${key}`, `screens.register.formField.${key}`, fallbackKey], {
      fieldName,
      ...values,
    });
  };
  return {
    label: getLabel,
    error: getErrorMessage,
    placeholder: (name: string) => getText(`${name}.placeholder`, ''),
    htmlLabel: (name: string) => getText(`${name}.htmlLabel`, ''),
    option: (name: string, code: string) => getText(`${name}.options.${code}`, code),
  };
}

/**
 * `user-fields.ts` imports this with `import type`, which is erased, so the two modules don't
 * import each other at runtime.
 */
export type FieldTexts = ReturnType<typeof getFieldTexts>;

function compilePattern(source: string) {
  try {
    return new RegExp(source);
  } catch {
    // If the regex is invalid in JavaScript, let the server validate the value.
    logger.warn(`The pattern ${source} does not compile`);
  }
}

function createFieldRules(field: UserField, texts: FieldTexts): Rule[] {
  const { name, type, validateFormat } = field;
  const getRequiredError = () => texts.error(name, 'required');
  const getFormatError = () => field.validateFormatErrorMessage || getRequiredError();
  if (type === 'checkbox') {
    // The pattern 'false' reverses a required checkbox: it has to stay unticked. Without a
    // pattern, it has to be ticked.
    const mustBeChecked = validateFormat !== 'false';
    const isChecked = (value: unknown) => String(value) === 'true';
    return field.required
      ? [(value) => (isChecked(value) === mustBeChecked ? undefined : getFormatError())]
      : [];
  }
  // Empty text passes, since the required rule handles it. Only a result of `false` is an error:
  // if the pattern doesn't compile, the result is undefined and the value passes. The pattern may
  // match anywhere in the text unless it has anchors.
  const formatRule: Rule = (value) => {
    const text = type === 'phone' ? formatRecipient(value) : String(value ?? '');
    return text && validateFormat && compilePattern(validateFormat)?.test(text) === false
      ? getFormatError()
      : undefined;
  };
  return field.required ? [createRequiredRule(getRequiredError), formatRule] : [formatRule];
}

/**
 * Creates the validation rules for a customer's details. If `requiresPhoneOrEmail` is set, the customer has
 * to enter at least one of the two.
 */
export function createUserRules(
  fields: readonly UserField[],
  texts: FieldTexts,
  requiresPhoneOrEmail = false,
): RuleSet {
  const sharedRules = getUserValidationSchema({ getText: texts.error });
  const rules: RuleSet = {};
  const findField = (fieldName: string) => fields.find(({ name }) => name === fieldName);

  for (const field of fields) {
    const { name } = field;
    rules[name] = [...(sharedRules[name] ?? []), ...createFieldRules(field, texts)];
    const confirmedField = name.endsWith('Confirmation')
      ? findField(name.replace(/Confirmation$/, ''))
      : undefined;
    if (!confirmedField) continue;
    // Phone values can be objects, for which `!==` would compare identity, so compare their
    // formatted strings.
    const plain = (value: unknown) =>
      confirmedField.type === 'phone' ? formatRecipient(value) : value || '';
    // Nothing is reported while the confirmed field is empty. Once it is filled, an empty
    // confirmation counts as missing and a different one as a mismatch.
    rules[name].push((value, form) =>
      plain(form[confirmedField.name]) && plain(form[confirmedField.name]) !== plain(value)
        ? texts.error(name, value ? 'notMatch' : 'required')
        : undefined,
    );
  }

  // This has to follow the loop above, which creates the lists that are extended here.
  for (const [contact, otherContact] of [
    ['phone', 'email'],
    ['email', 'phone'],
  ] as const) {
    const field = findField(contact);
    if (!field) continue;
    const { code } = VERIFICATION_FIELD_NAMES[contact];
    // Both fields get this rule, so both show the error until one is filled. If the form lacks the
    // other field, its value counts as empty.
    rules[contact]?.push((value, form) =>
      requiresPhoneOrEmail && !formatRecipient(value) && !formatRecipient(form[otherContact])
        ? texts.error(contact, 'required')
        : undefined,
    );
    // Whether a code is required depends on the current input: an unchanged saved number needs
    // none, but a newly typed one does.
    rules[code]?.push((value, form) =>
      !value && needsVerificationCode(field, form) ? texts.error(code, 'required') : undefined,
    );
  }
  return rules;
}
