import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, TextInput } from 'react-native';
import { Field, type FieldRecord } from '@/components/forms/field';
import { ToastProvider } from '@/components/overlays/toast-kit';
import { type RuleSet, required } from '@/helpers/validation';
import { type FieldForm, useFieldForm } from './use-field-form';

const onSubmit = jest.fn();
const records: FieldRecord[] = [
  { name: 'email', type: 'email', value: '' },
  { name: 'phone', value: '' },
  { name: 'terms', type: 'checkbox', value: false },
];
const needed = (name: string) => [required(() => `${name} is missing`)];
// Either of the two is enough.
const rules = ({ email, phone }: Record<string, unknown>): RuleSet => ({
  ...(!phone && { email: needed('Email') }),
  ...(!email && { phone: needed('Phone') }),
});
let form: FieldForm;

function Form({ fields = records }: { fields?: FieldRecord[] }) {
  form = useFieldForm({ fields, rules, onSubmit });
  return form.fields.map((field) => <Field key={field.name} label={field.name} {...field} />);
}
const input = (name: string) => screen.getByLabelText(name);
const messages = () =>
  ['Email is missing', 'Phone is missing', 'Taken'].filter((text) => screen.queryByText(text));
beforeEach(() => jest.clearAllMocks());

test('says what is wrong once a field is left, and for all fields once the form is sent', async () => {
  render(<Form />);
  expect([messages(), form.isValid, form.isDirty]).toEqual([[], false, false]);
  fireEvent(input('phone'), 'blur', {});
  expect(messages()).toEqual(['Phone is missing']);
  await act(() => form.submit());
  expect([messages(), onSubmit.mock.calls]).toEqual([['Email is missing', 'Phone is missing'], []]);

  fireEvent.changeText(input('phone'), '9');
  expect(messages()).toEqual(['Email is missing']);
  fireEvent(input('phone'), 'blur', {});
  expect([messages(), form.isValid, form.isDirty]).toEqual([[], true, true]);
  await act(() => form.submit());
  expect(onSubmit.mock.calls).toEqual([[{ email: '', phone: '9', terms: false }]]);
});

test('on a phone Enter leads to the next field that is typed into, and sends the form from the last', async () => {
  render(<Form />);
  const [, phone] = screen.UNSAFE_getAllByType(TextInput);
  const focus = jest.spyOn(phone!.instance, 'focus');
  expect(input('email').props).toMatchObject({ returnKeyType: 'next', submitBehavior: 'submit' });
  fireEvent(input('email'), 'submitEditing', {});
  expect([focus.mock.calls.length, messages()]).toEqual([1, []]);
  await act(async () => void fireEvent(input('phone'), 'submitEditing', {}));
  expect(messages()).toEqual(['Email is missing', 'Phone is missing']);
});

test('a disabled button can say what is wrong, or that nothing has been changed', async () => {
  const speak = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const show = (email: string) =>
    render(
      <ToastProvider>
        <Form fields={[{ name: 'email', type: 'email', value: email }]} />
      </ToastProvider>,
    );
  show('');
  await act(async () => form.explain());
  expect(messages()).toEqual(['Email is missing']);
  screen.unmount();
  show('ada@example.com');
  await act(async () => form.explain());
  expect(speak).toHaveBeenLastCalledWith('You have not changed anything yet.', expect.anything());
  expect(onSubmit).not.toHaveBeenCalled();
});
