import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Field, type FieldRecord } from '@/components/forms/field';
import { required } from '@/helpers/validation';
import { alertFake } from '@/platform/alert/fake';
import { device } from '@/platform/device';
import { type FieldForm, useFieldForm } from './use-field-form';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
device.os = 'web';

const records: FieldRecord[] = [
  { name: 'firstName', value: 'Ada' },
  { name: 'secret', visibility: 'hide', value: 'kept' },
  { name: 'title', type: 'select', options: ['Ms', 'Mr'], placeholder: 'Choose' },
  { name: 'email', type: 'email' },
  { name: 'terms', type: 'checkbox' },
];
const rules = () => ({ secret: [required(() => 'Hidden')], title: [required(() => 'Missing')] });
const onSubmit = jest.fn();
let form: FieldForm;

function Form() {
  form = useFieldForm({ fields: records, rules, onSubmit, record: 'user' });
  return form.fields.map((field) => <Field key={field.name} label={field.name} {...field} />);
}

const page = document.body.appendChild(document.createElement('div'));
const root = createRoot(page);
const focused = () => document.activeElement?.getAttribute('aria-label');
const input = (name: string) => page.querySelector<HTMLInputElement>(`input[aria-label=${name}]`)!;
const press = (key: string) =>
  act(async () => {
    const event = { key, bubbles: true, cancelable: true };
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', event));
    document.activeElement!.dispatchEvent(new KeyboardEvent('keyup', event));
  });

it('leads to the first visible field that is wrong, whatever its kind', async () => {
  await act(async () => root.render(<Form />));
  await act(async () => input('firstName').focus());
  await press('Enter');
  expect(focused()).toBe('title, Choose');
  expect(onSubmit).not.toHaveBeenCalled();
});

it('tells what the server refused beside the fields until these are edited, and the rest in an alert', async () => {
  const refuse = (failure: object) => {
    onSubmit.mockRejectedValueOnce(failure);
    return act(() => form.submit());
  };
  await act(async () => form.setValue('title', 'Ms'));
  await refuse({ generalError: { code: 1, message: 'Try later' } });
  expect(alertFake.shown.at(-1)?.message).toBe('Try later');

  const errors = {
    terms: 'Please agree',
    email: { fullMessage: ['Taken'] },
    other: { fullMessage: ['Unknown'] },
  };
  await refuse({ generalError: { message: 'Wrong' }, validationError: { data: { user: { errors } } } });
  expect(alertFake.shown.at(-1)?.message).toBe('Unknown');
  expect(focused()).toBe('email');
  expect(input('email').getAttribute('aria-invalid')).toBe('true');
  expect(page.textContent).toContain('Taken');

  await act(async () => form.setValue('email', 'ada@example.com'));
  expect(page.textContent).not.toContain('Taken');
  expect(page.textContent).toContain('Please agree');

  await act(async () => page.querySelector<HTMLElement>('[role=checkbox]')!.focus());
  await press(' ');
  expect(form.values.terms).toBe(true);
  expect(page.textContent).not.toContain('Please agree');
});
