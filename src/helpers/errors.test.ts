/*
 * Checks which text the error helpers put in an alert, which failures produce no alert, and what
 * the OK button passes on. The helpers run against a fake alert that records what would be shown
 * and can press a button, so the tests compare its list of alerts with the expected text.
 */
import { waitFor } from '@testing-library/react-native';
import { alertFake } from '@/platform/alert/fake';
import { alertErrorMessage, HandleError, handleErrorMsg } from './errors';

/**
 * Both constants repeat the English translations word for word, so these tests depend on English
 * being the current language.
 */
const defaultMessage = 'Oops... Please contact our Customer Service Hotline for further assistance.';
const networkErrorMessage = 'Cannot connect to server. Please check your network connection.';
const createErrorResponse = (message: string) => ({
  generalError: { code: 1, message },
  validationError: {},
  batchActionErrors: [],
});

// `toMatchObject` also compares the length of an array, so an alert left over from an earlier test
// would make the next one fail.
beforeEach(() => alertFake.reset());

test('passes the failure to the callback when the alert is closed', async () => {
  const onOk = jest.fn();
  const failure = createErrorResponse('<p>Out of <b>stock</b></p>');
  HandleError(failure, null, onOk);
  // A message with markup is stripped in a promise, so its alert appears only after `HandleError`
  // has returned. Plain text is shown at once, which is why the other tests need no waiting.
  await waitFor(() => expect(alertFake.alerts).toMatchObject([{ title: 'Sorry', message: 'Out of stock' }]));
  alertFake.press('OK');
  expect(onOk).toHaveBeenCalledWith(failure);
});

test('shows no alert if there is no failure', () => {
  const onOk = jest.fn();
  HandleError(undefined, null, onOk);
  // `alertErrorMessage` ignores every empty value, including `false` and 0, whereas `HandleError`
  // ignores only `undefined` and `null`.
  for (const emptyValue of [undefined, null, '', {}, [], false, 0]) alertErrorMessage(emptyValue, onOk);
  expect([alertFake.alerts.length, onOk.mock.calls.length]).toEqual([0, 0]);
});

test.each([
  ['shows a string unchanged', 'Too late', 'Too late'],
  ['shows the message of an error response', createErrorResponse('Sold out'), 'Sold out'],
  [
    'shows the default message for an error response without a message',
    createErrorResponse(''),
    defaultMessage,
  ],
  ['shows the default message for an unexpected exception', new TypeError('x is undefined'), defaultMessage],
])('%s', (_title, failure, message) => {
  alertErrorMessage(failure);
  expect(alertFake.alerts).toMatchObject([{ message }]);
});

const fieldErrors = { errors: { message: { email: 'taken', phone: 'too short' } } };

// In the list of errors, "validationFailed" wins over "general" although it comes second, and the
// empty `error` string doesn't hide the list.
test.each([
  ['Network request failed', networkErrorMessage],
  [{ error: 'Network request failed' }, networkErrorMessage],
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
  [{ errors: [{ type: 'other', message: 'no' }] }, defaultMessage],
  [{ errors: { message: 'plain' } }, 'plain'],
  [fieldErrors, 'taken,too short'],
  [5, defaultMessage],
  [false, defaultMessage],
])('shows the failure %j as "%s"', (error, message) => {
  HandleError(error);
  expect(alertFake.alerts).toMatchObject([{ message }]);
});

test('puts each field error on its own line if the caller passes a formatter', () => {
  expect(handleErrorMsg(fieldErrors, (field, value) => `${field} ${value}`)).toBe(
    'email taken\nphone too short\n',
  );
});
