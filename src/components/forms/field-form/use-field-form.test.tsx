/*
 * Tests the form hook through rendered fields: when errors appear, how Enter moves between inputs,
 * and what happens on submission or on a press of the disabled submit button. `Form` stores the
 * hook's result in a module-level variable, so the tests can call its methods directly while they
 * change values through the inputs. Submissions are awaited inside `act`, so that their state
 * updates are applied before the assertions.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, TextInput } from 'react-native';
import { Field, type FieldRecord } from '@/components/forms/field';
import { ToastProvider } from '@/components/overlays/toast-kit';
import { createRequiredRule, type RuleSet } from '@/helpers/validation';
import { type FieldForm, useFieldForm } from './use-field-form';

const onSubmit = jest.fn();
/**
 * The empty text fields make the form invalid at first. No rule covers `terms`, so it can stay
 * false.
 */
const fieldRecords: FieldRecord[] = [
  { name: 'email', type: 'email', value: '' },
  { name: 'phone', value: '' },
  { name: 'terms', type: 'checkbox', value: false },
];
const createRequiredRules = (name: string) => [createRequiredRule(() => `${name} is missing`)];
// Requires an e-mail address or a phone number.
const createRules = ({ email, phone: phoneInput }: Record<string, unknown>): RuleSet => ({
  ...(!phoneInput && { email: createRequiredRules('Email') }),
  ...(!email && { phone: createRequiredRules('Phone') }),
});
/**
 * Replaced on each render, so read it again after an event instead of keeping a copy.
 */
let form: FieldForm;

/**
 * The rules are a function of the current values, so filling in one field can lift the requirement
 * on the other.
 */
function Form({ fields = fieldRecords }: { fields?: FieldRecord[] }) {
  form = useFieldForm({ fields, rules: createRules, onSubmit });
  return form.fields.map((field) => <Field key={field.name} label={field.name} {...field} />);
}
const getInput = (name: string) => screen.getByLabelText(name);
/**
 * Lists the visible messages in this fixed order, whatever their order on the screen.
 */
const getVisibleErrors = () =>
  ['Email is missing', 'Phone is missing', 'Taken'].filter((text) => screen.queryByText(text));
beforeEach(() => jest.clearAllMocks());

test('shows errors only for touched fields until the form is submitted', async () => {
  render(<Form />);
  // The form is invalid from the start, but no error shows yet because no field has been touched.
  expect([getVisibleErrors(), form.isValid, form.isDirty]).toEqual([[], false, false]);
  fireEvent(getInput('phone'), 'blur', {});
  expect(getVisibleErrors()).toEqual(['Phone is missing']);
  // A rejected submission also reveals the errors of untouched fields, and doesn't call
  // `onSubmit`.
  await act(() => form.submit());
  expect([getVisibleErrors(), onSubmit.mock.calls]).toEqual([['Email is missing', 'Phone is missing'], []]);

  // Typing a phone number removes the phone error at once. The e-mail error stays until the blur,
  // although the e-mail address is no longer required.
  fireEvent.changeText(getInput('phone'), '9');
  expect(getVisibleErrors()).toEqual(['Email is missing']);
  fireEvent(getInput('phone'), 'blur', {});
  expect([getVisibleErrors(), form.isValid, form.isDirty]).toEqual([[], true, true]);
  await act(() => form.submit());
  // The submitted values include the fields that were left unchanged.
  expect(onSubmit.mock.calls).toEqual([[{ email: '', phone: '9', terms: false }]]);
});

test('moves to the next text field on Enter, and submits the form after the last field', async () => {
  render(<Form />);
  // The second text input belongs to the phone field. Spying on its `focus` method shows where
  // Enter leads.
  const [, phone] = screen.UNSAFE_getAllByType(TextInput);
  const focus = jest.spyOn(phone!.instance, 'focus');
  // With `submitBehavior` set to "submit", Enter sends the event without blurring the input.
  expect(getInput('email').props).toMatchObject({ returnKeyType: 'next', submitBehavior: 'submit' });
  fireEvent(getInput('email'), 'submitEditing', {});
  expect([focus.mock.calls.length, getVisibleErrors()]).toEqual([1, []]);
  // The async callback lets `act` wait for the submission that Enter starts.
  await act(async () => void fireEvent(getInput('phone'), 'submitEditing', {}));
  expect(getVisibleErrors()).toEqual(['Email is missing', 'Phone is missing']);
});

test('shows validation errors when the disabled submit button is pressed, or a toast if the form is unchanged', async () => {
  // The toast is detected through its screen reader announcement.
  const announceSpy = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const renderForm = (email: string) =>
    render(
      <ToastProvider>
        <Form fields={[{ name: 'email', type: 'email', value: email }]} />
      </ToastProvider>,
    );
  renderForm('');
  await act(async () => form.explainDisabledSubmit());
  expect(getVisibleErrors()).toEqual(['Email is missing']);
  // Removes the first form, so that the next one starts with its own initial value.
  screen.unmount();
  // This form is valid but unchanged, so there is no error to show and the toast explains the
  // disabled button instead.
  renderForm('ada@example.com');
  await act(async () => form.explainDisabledSubmit());
  expect(announceSpy).toHaveBeenLastCalledWith('You have not changed anything yet.', expect.anything());
  expect(onSubmit).not.toHaveBeenCalled();
});
