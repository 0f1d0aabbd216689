import { useEffect, useRef, useState } from 'react';
import type { FieldHandle, FieldProps, FieldRecord } from '@/components/forms/field';
import { type FieldErrors, getErrorText } from '@/components/forms/form-input';
import { useAction } from '@/components/hooks/action';
import { useToast } from '@/components/overlays/toast-kit';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import type { Json } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { type RuleSet, validateForm } from '@/helpers/validation';
import { device } from '@/platform/device';
import { useLatest } from '@/platform/use-latest';
import { handleFailure } from '@/services/account/expired-session';

type FormValues = Record<string, Json>;
type ErrorsByField = Record<string, FieldErrors | undefined>;

interface FieldFormOptions {
  /** The fields in display order, with their initial values. */
  fields: readonly FieldRecord[];
  /** Returns the validation rules for the current values. */
  rules?: (values: FormValues) => RuleSet;
  /** Returns whether to hide a field, depending on the form's values. */
  isHidden?: (name: string, values: FormValues) => boolean;
  /** Called with the form's values on submit, but only if they are valid. */
  onSubmit: (values: FormValues) => unknown;
  /**
   * The name of the API record that the form edits, such as "user". The server's validation errors for this
   * record are shown below their fields. All other errors are shown in an alert.
   */
  record?: string;
}

interface FormState {
  /** Values of the fields that the customer has edited. */
  editedValues: FormValues;
  /** Names of the touched fields. Before the first submit, only these show their validation errors. */
  touchedFields: string[];
  isSubmitted: boolean;
  validationErrors: ErrorsByField;
  /** The server's validation errors. Each error stays visible until its field is edited. */
  serverErrors: ErrorsByField;
}

const INITIAL_STATE: FormState = {
  editedValues: {},
  touchedFields: [],
  isSubmitted: false,
  validationErrors: {},
  serverErrors: {},
};

// Fields of these types count as touched once they lose focus. All other fields count as touched as soon as
// they have a value.
const TEXT_FIELD_TYPES = ['text', 'email', 'password', 'newPassword', 'phone', 'textarea'];
const isTextField = ({ type = 'text' }: FieldRecord) => TEXT_FIELD_TYPES.includes(type);

const isSameValue = (value: Json, otherValue: Json) =>
  JSON.stringify(value || '') === JSON.stringify(otherValue || '');

/** Manages the state of a form. Pass each item of the returned `fields` to a `Field`. */
export function useFieldForm({
  fields,
  rules,
  isHidden,
  onSubmit,
  record: recordName = '',
}: FieldFormOptions) {
  const toast = useToast();
  const [state, setState] = useState(INITIAL_STATE);
  const stateRef = useLatest(state);
  const fieldHandlesRef = useRef(new Map<string, FieldHandle>());
  const [fieldToFocus, setFieldToFocus] = useState<{ name: string } | null>(null);
  // Wait until the error messages have rendered before focusing a field. Otherwise, they would move the field
  // after the form has scrolled to it.
  useEffect(() => {
    if (fieldToFocus) fieldHandlesRef.current.get(fieldToFocus.name)?.focus();
  }, [fieldToFocus]);

  const mergeWithInitialValues = (editedValues: FormValues): FormValues => ({
    ...Object.fromEntries(fields.flatMap(({ name, value }) => (name ? [[name, value]] : []))),
    ...editedValues,
  });
  const values = mergeWithInitialValues(state.editedValues);
  const visibleFields = fields.filter(
    ({ name = '', visibility }) => visibility !== 'hide' && !isHidden?.(name, values),
  );
  const validate = (editedValues: FormValues): ErrorsByField => {
    const mergedValues = mergeWithInitialValues(editedValues);
    return rules ? validateForm(rules(mergedValues), mergedValues) : {};
  };
  const focusFirstInvalidField = (errors: ErrorsByField) => {
    const invalidField = visibleFields.find(({ name = '' }) => getErrorText(errors[name]));
    if (invalidField?.name) setFieldToFocus({ name: invalidField.name });
  };

  /**
   * Shows the server's errors below their fields and focuses the first invalid field. Returns the error
   * messages of hidden fields, so that the caller can show them elsewhere.
   */
  const setErrors = (serverErrors: ErrorsByField) => {
    setState((previousState) => ({ ...previousState, serverErrors }));
    focusFirstInvalidField(serverErrors);
    const visibleFieldNames = visibleFields.map(({ name }) => name);
    return Object.entries(serverErrors).flatMap(([name, error]) =>
      visibleFieldNames.includes(name) ? [] : getErrorText(error),
    );
  };

  const handleSubmitFailure = (failure: Json) => {
    const serverErrors: ErrorsByField = failure?.validationError?.data?.[recordName]?.errors ?? {};
    const hiddenFieldMessages = setErrors(serverErrors);
    if (isEmpty(serverErrors)) handleFailure(failure);
    else alertErrorMessage(hiddenFieldMessages.join('\n'));
  };
  const [submit, isSubmitting] = useAction(async () => {
    const { editedValues } = stateRef.current;
    const validationErrors = validate(editedValues);
    setState((previousState) => ({
      ...previousState,
      isSubmitted: true,
      validationErrors,
      serverErrors: {},
    }));
    if (Object.keys(validationErrors).length > 0) focusFirstInvalidField(validationErrors);
    else await onSubmit(mergeWithInitialValues(editedValues));
  }, handleSubmitFailure);

  const markFieldTouched = (name: string) =>
    setState((previousState) => ({
      ...previousState,
      touchedFields: [...previousState.touchedFields, name],
      validationErrors: validate(previousState.editedValues),
    }));

  const setFieldValue = (name: string, value: Json) =>
    setState((previousState) => ({
      ...previousState,
      editedValues: { ...previousState.editedValues, [name]: value },
      validationErrors: { ...previousState.validationErrors, [name]: undefined },
      serverErrors: { ...previousState.serverErrors, [name]: undefined },
    }));

  /**
   * On phones, focuses the next text field. In browsers, or if there is no next text field, submits the form.
   */
  const handleEnter = (nextFieldName?: string) => {
    if (nextFieldName && device.os !== 'web') fieldHandlesRef.current.get(nextFieldName)?.focus();
    else submit();
  };

  const fieldProps = fields.map((record): FieldProps => {
    const { name } = record;
    if (!name) return record;
    if (!visibleFields.includes(record)) return { ...record, visibility: 'hide' };
    const isEdited = name in state.editedValues;
    const validationError =
      state.isSubmitted || state.touchedFields.includes(name) ? state.validationErrors[name] : undefined;
    const followingFields = visibleFields.slice(visibleFields.indexOf(record) + 1);
    const nextFieldName = followingFields.find((field) => isTextField(field) && !field.disabled)?.name;
    return {
      ...record,
      ref: (handle) => {
        if (handle) fieldHandlesRef.current.set(name, handle);
        else fieldHandlesRef.current.delete(name);
      },
      value: isEdited ? state.editedValues[name] : record.value,
      errors: validationError ?? state.serverErrors[name] ?? (isEdited ? undefined : record.errors),
      returnKeyType: device.os === 'web' ? 'go' : nextFieldName ? 'next' : 'done',
      onChange: (value) => {
        setFieldValue(name, value);
        if (!isTextField(record) && value !== '') markFieldTouched(name);
        record.onChange?.(value);
      },
      onBlur: () => {
        markFieldTouched(name);
        record.onBlur?.();
      },
      onSubmitEditing: record.onSubmitEditing ?? (() => handleEnter(nextFieldName)),
    };
  });

  const isValid = Object.keys(validate(state.editedValues)).length === 0;
  return {
    fields: fieldProps,
    values,
    isDirty: fields.some(
      ({ name = '', value, unconfirmedValues = [] }) =>
        name in state.editedValues &&
        [value, ...unconfirmedValues].some(
          (initialValue) => !isSameValue(state.editedValues[name], initialValue),
        ),
    ),
    isValid,
    isSubmitting,
    /** Validates the form, then calls `onSubmit` or focuses the first invalid field. */
    submit,
    /**
     * Shows why the submit button is disabled, either with the validation errors or with a toast if nothing
     * has changed.
     */
    explainDisabledSubmit: () => (isValid ? toast.show(t('ui.form.unchanged')) : void submit()),
    setValue: setFieldValue,
    setErrors,
    /** Discards all edits and errors. */
    reset: () => setState(INITIAL_STATE),
  };
}

export type FieldForm = ReturnType<typeof useFieldForm>;
