import { waitFor } from '@testing-library/react-native';
import { alertFake } from '@/platform/alert/fake';
import { alertErrorMessage, HandleError, handleErrorMsg } from './errors';

const apology = 'Oops... Please contact our Customer Service Hotline for further assistance.';
const offline = 'Cannot connect to server. Please check your network connection.';
const refused = (message: string) => ({
  generalError: { code: 1, message },
  validationError: {},
  batchActionErrors: [],
});

beforeEach(() => alertFake.reset());

test('one alert tells the failure and hands it back', async () => {
  const onOk = jest.fn();
  const failure = refused('<p>Out of <b>stock</b></p>');
  HandleError(failure, null, onOk);
  await waitFor(() => expect(alertFake.shown).toMatchObject([{ title: 'Sorry', message: 'Out of stock' }]));
  alertFake.press('OK');
  expect(onOk).toHaveBeenCalledWith(failure);
});

test('nothing is shown without a failure', () => {
  const onOk = jest.fn();
  HandleError(undefined, null, onOk);
  for (const nothing of [undefined, null, '', {}, [], false, 0]) alertErrorMessage(nothing, onOk);
  expect([alertFake.shown.length, onOk.mock.calls.length]).toEqual([0, 0]);
});

test.each([
  ['a text', 'Too late', 'Too late'],
  ['a refusal', refused('Sold out'), 'Sold out'],
  ['a refusal without a message', refused(''), apology],
  ['an unexpected failure', new TypeError('x is undefined'), apology],
])('alertErrorMessage with %s', (_, failure, message) => {
  alertErrorMessage(failure);
  expect(alertFake.shown).toMatchObject([{ message }]);
});

const fields = { errors: { message: { email: 'taken', phone: 'too short' } } };

test.each([
  ['Network request failed', offline],
  [{ error: 'Network request failed' }, offline],
  [
    {
      error: '',
      errors: [
        { type: 'general', message: 'no' },
        { type: 'validationFailed', message: 'wrong' },
      ],
    },
    'wrong',
  ],
  [{ errors: [{ type: 'other', message: 'no' }] }, apology],
  [{ errors: { message: 'plain' } }, 'plain'],
  [fields, 'taken,too short'],
  [5, apology],
  [false, apology],
])('HandleError with %j', (error, message) => {
  HandleError(error);
  expect(alertFake.shown).toMatchObject([{ message }]);
});

test('a formatter writes one line for each field', () => {
  expect(handleErrorMsg(fields, (field, value) => `${field} ${value}`)).toBe(
    'email taken\nphone too short\n',
  );
});
