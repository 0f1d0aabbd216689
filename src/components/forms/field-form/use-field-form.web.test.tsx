/*
 * Mounts a form made of `useFieldForm` and the real `Field` components in a browser document, then
 * checks where the focus lands and where errors appear. `Form` stores the hook's result in the
 * module-level `form` during render, so the tests act on the latest values. The root is shared and
 * stays mounted, so `beforeEach` re-renders the same form and its state carries over from one test
 * to the next.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Field, type FieldRecord } from '@/components/forms/field';
import { createRequiredRule } from '@/helpers/validation';
import { alertFake } from '@/platform/alert/fake';
import { device } from '@/platform/device';
import { type FieldForm, useFieldForm } from './use-field-form';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
// With this value, Enter submits the form. On other platforms, `handleEnter` would focus the next
// text field instead.
device.os = 'web';

/**
 * `secret` has a required rule although it is hidden. Its initial value is merged into the
 * validated values, so the rule passes and doesn't block the submit.
 */
const fieldRecords: FieldRecord[] = [
  { name: 'firstName', value: 'Ada' },
  { name: 'secret', visibility: 'hide', value: 'kept' },
  { name: 'title', type: 'select', options: ['Ms', 'Mr'], placeholder: 'Choose' },
  { name: 'email', type: 'email' },
  { name: 'terms', type: 'checkbox' },
];
const createRules = () => ({
  secret: [createRequiredRule(() => 'Hidden')],
  title: [createRequiredRule(() => 'Missing')],
});
const onSubmit = jest.fn();
let form: FieldForm;

function Form() {
  form = useFieldForm({ fields: fieldRecords, rules: createRules, onSubmit, record: 'user' });
  return form.fields.map((field) => <Field key={field.name} label={field.name} {...field} />);
}

const container = document.body.appendChild(document.createElement('div'));
const root = createRoot(container);
const getFocusedLabel = () => document.activeElement?.getAttribute('aria-label');
const getInput = (name: string) => container.querySelector<HTMLInputElement>(`input[aria-label=${name}]`)!;
/**
 * Sends the key to the focused element, so focus a control first. The async `act` lets the submit
 * and the focus effect finish before the test goes on.
 */
const pressKey = (key: string) =>
  act(async () => {
    const event = { key, bubbles: true, cancelable: true };
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', event));
    document.activeElement!.dispatchEvent(new KeyboardEvent('keyup', event));
  });

beforeEach(() => act(async () => root.render(<Form />)));

it('focuses the first visible field with an error on submit, even if it is a selector', async () => {
  await act(async () => getInput('firstName').focus());
  await pressKey('Enter');
  expect(getFocusedLabel()).toBe('title, Choose');
  expect(onSubmit).not.toHaveBeenCalled();
});

it('shows validation errors from the server below their fields, and all other errors in an alert', async () => {
  const submitWithFailure = (failure: object) => {
    onSubmit.mockRejectedValueOnce(failure);
    return act(() => form.submit());
  };
  // `title` is required and still empty. Without a value, validation would stop the submit before
  // `onSubmit` could reject.
  await act(async () => form.setValue('title', 'Ms'));
  await submitWithFailure({ generalError: { code: 1, message: 'Try later' } });
  expect(alertFake.alerts.at(-1)?.message).toBe('Try later');

  // `terms` comes first here, but the focus goes to `email` because the form searches in field
  // order. `other` matches no field, so its message goes to the alert.
  const errors = {
    terms: 'Please agree',
    email: { fullMessage: ['Taken'] },
    other: { fullMessage: ['Unknown'] },
  };
  await submitWithFailure({
    generalError: { message: 'Wrong' },
    validationError: { data: { user: { errors } } },
  });
  expect(alertFake.alerts.at(-1)?.message).toBe('Unknown');
  expect(getFocusedLabel()).toBe('email');
  expect(getInput('email').getAttribute('aria-invalid')).toBe('true');
  expect(container.textContent).toContain('Taken');

  await act(async () => form.setValue('email', 'ada@example.com'));
  expect(container.textContent).not.toContain('Taken');
  expect(container.textContent).toContain('Please agree');

  await act(async () => container.querySelector<HTMLElement>('[role=checkbox]')!.focus());
  await pressKey(' ');
  expect(form.values.terms).toBe(true);
  expect(container.textContent).not.toContain('Please agree');
});
