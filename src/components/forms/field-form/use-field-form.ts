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
import { handleFailure } from '@/services/account/expired-session';

type Values = Record<string, Json>;
type Messages = Record<string, FieldErrors | undefined>;

interface Options {
  /** In the order in which they are shown; the form starts with their values. */
  fields: readonly FieldRecord[];
  /** Returns the validation rules for the current values. */
  rules?: (values: Values) => RuleSet;
  /** Hides a field depending on the values of the others. */
  isHidden?: (name: string, values: Values) => boolean;
  /** Called with the values once they are valid. */
  onSubmit: (values: Values) => unknown;
  /**
   * The name of the server's record, such as "user", whose validation errors are shown beside their fields. Other
   * failures are shown in an alert.
   */
  record?: string;
}

interface State {
  /** The values of the fields that have been edited. */
  edited: Values;
  /** The touched fields; only these show their errors before the first submit. */
  left: string[];
  isSent: boolean;
  broken: Messages;
  /** The server's errors; each stays until its field is edited. */
  refused: Messages;
}

const FRESH: State = { edited: {}, left: [], isSent: false, broken: {}, refused: {} };

// These count as touched on blur, all other types as soon as they have a value.
const TYPED = ['text', 'email', 'password', 'newPassword', 'phone', 'textarea'];
const isTyped = ({ type = 'text' }: FieldRecord) => TYPED.includes(type);

const isSame = (one: Json, other: Json) => JSON.stringify(one || '') === JSON.stringify(other || '');

/** The state of a form that is rendered from field records: `form.fields` go to `Field` as they are. */
export function useFieldForm({ fields, rules, isHidden, onSubmit, record: recordName = '' }: Options) {
  const toast = useToast();
  const [state, setState] = useState(FRESH);
  const latest = useRef(state);
  latest.current = state;
  const handles = useRef(new Map<string, FieldHandle>());
  const [wanted, setWanted] = useState<{ name: string } | null>(null);
  // Focuses after the render, because the error messages shift the fields below them.
  useEffect(() => {
    if (wanted) handles.current.get(wanted.name)?.focus();
  }, [wanted]);

  const valuesWith = (edited: Values): Values => ({
    ...Object.fromEntries(fields.flatMap(({ name, value }) => (name ? [[name, value]] : []))),
    ...edited,
  });
  const values = valuesWith(state.edited);
  const shown = fields.filter(
    ({ name = '', visibility }) => visibility !== 'hide' && !isHidden?.(name, values),
  );
  const check = (edited: Values): Messages => {
    const checked = valuesWith(edited);
    return rules ? validateForm(rules(checked), checked) : {};
  };
  const focusFirst = (messages: Messages) => {
    const first = shown.find(({ name = '' }) => getErrorText(messages[name]));
    if (first?.name) setWanted({ name: first.name });
  };

  /** Shows the server's errors, focuses the first such field, and returns the messages that belong to no field. */
  const setErrors = (refused: Messages) => {
    setState((last) => ({ ...last, refused }));
    focusFirst(refused);
    const names = shown.map(({ name }) => name);
    return Object.entries(refused).flatMap(([name, error]) =>
      names.includes(name) ? [] : getErrorText(error),
    );
  };

  const refuse = (failure: Json) => {
    const refused: Messages = failure?.validationError?.data?.[recordName]?.errors ?? {};
    const others = setErrors(refused);
    if (isEmpty(refused)) handleFailure(failure);
    else alertErrorMessage(others.join('\n'));
  };
  const [submit, isSubmitting] = useAction(async () => {
    const { edited } = latest.current;
    const broken = check(edited);
    setState((last) => ({ ...last, isSent: true, broken, refused: {} }));
    if (Object.keys(broken).length > 0) focusFirst(broken);
    else await onSubmit(valuesWith(edited));
  }, refuse);

  const leave = (name: string) =>
    setState((last) => ({ ...last, left: [...last.left, name], broken: check(last.edited) }));

  const change = (name: string, value: Json) =>
    setState((last) => ({
      ...last,
      edited: { ...last.edited, [name]: value },
      broken: { ...last.broken, [name]: undefined },
      refused: { ...last.refused, [name]: undefined },
    }));

  /** Enter submits the form in a browser; on a phone it moves to the next text field. */
  const pressEnter = (next?: string) => {
    if (next && device.os !== 'web') handles.current.get(next)?.focus();
    else submit();
  };

  const props = fields.map((record): FieldProps => {
    const { name } = record;
    if (!name) return record;
    if (!shown.includes(record)) return { ...record, visibility: 'hide' };
    const isEdited = name in state.edited;
    const message = state.isSent || state.left.includes(name) ? state.broken[name] : undefined;
    const following = shown.slice(shown.indexOf(record) + 1);
    const next = following.find((field) => isTyped(field) && !field.disabled)?.name;
    return {
      ...record,
      ref: (handle) => {
        if (handle) handles.current.set(name, handle);
        else handles.current.delete(name);
      },
      value: isEdited ? state.edited[name] : record.value,
      errors: message ?? state.refused[name] ?? (isEdited ? undefined : record.errors),
      returnKeyType: device.os === 'web' ? 'go' : next ? 'next' : 'done',
      onChange: (value) => {
        change(name, value);
        if (!isTyped(record) && value !== '') leave(name);
        record.onChange?.(value);
      },
      onBlur: () => {
        leave(name);
        record.onBlur?.();
      },
      onSubmitEditing: record.onSubmitEditing ?? (() => pressEnter(next)),
    };
  });

  const isValid = Object.keys(check(state.edited)).length === 0;
  return {
    fields: props,
    values,
    isDirty: fields.some(
      ({ name = '', value, unanswered = [] }) =>
        name in state.edited && [value, ...unanswered].some((held) => !isSame(state.edited[name], held)),
    ),
    isValid,
    isSubmitting,
    /** Validates and calls `onSubmit`, or focuses the first invalid field. */
    submit,
    /** For a disabled button: shows what is wrong, or tells that nothing has been changed. */
    explain: () => (isValid ? toast.show(t('ui.form.unchanged')) : void submit()),
    setValue: change,
    setErrors,
    /** Drops all edits and errors. */
    reset: () => setState(FRESH),
  };
}

export type FieldForm = ReturnType<typeof useFieldForm>;
