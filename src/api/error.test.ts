import { convertResponseToErrorObject, getErrorMessageByCode } from './error';

const createGeneralError = (message: string) => ({ type: 'general', message });

test.each([
  [
    "returns the app's own message for a known error code",
    { code: 20401, errors: [createGeneralError('No')] },
    'Promo code has expired',
  ],
  [
    "returns the server's message for an unknown error code",
    { code: 99999, errors: [createGeneralError('No')] },
    'No',
  ],
  [
    'returns a generic message with the error code if the server sends no message',
    { code: 99999 },
    'Oops, Something went wrong (99999)',
  ],
  [
    "returns the server's message for an expired session",
    { code: 401, errors: [createGeneralError('Sign in')] },
    'Sign in',
  ],
])('%s', (_, body, message) => {
  expect(convertResponseToErrorObject(body)?.generalError).toEqual({ code: body.code, message });
});

test('groups errors by record type, validation field and batch action', () => {
  const failure = convertResponseToErrorObject({
    errors: [
      createGeneralError('Not possible'),
      { type: 'validation_failed', data: { user: { errors: { email: {} } } } },
      { errorCode: 20704, message: 'Only 2 left', source: { type: 'Cart', id: 'a' } },
      { errorCode: 70000, message: 'Only today', source: { type: 'Cart', id: 'b' } },
      { errorCode: 70001, source: { type: 'CouponToken' } },
      { errorCode: 70002, message: 'Of nothing' },
    ],
    batchActionErrors: [
      { errorCode: 20500, source: { actionType: 'update_cart', actionParams: { id: 1 } } },
      { message: 'Odd' },
    ],
    actions: [{ code: 'ACTION_USER_REGISTER' }],
  });
  expect(failure).toEqual({
    generalError: { code: 0, message: 'Not possible' },
    validationError: { data: { user: { errors: { email: {} } } } },
    Cart: [
      { code: 20704, id: 'a', message: 'Out of stock' },
      { code: 70000, id: 'b', message: 'Only today' },
    ],
    CouponToken: [{ code: 70001, id: '', message: 'Not possible' }],
    batchActionErrors: [
      { index: 0, code: 20500, actionType: 'update_cart', actionParams: { id: 1 }, message: 'Invalid SKU' },
      { index: 1, code: 0, actionType: '', actionParams: {}, message: 'Odd' },
    ],
    actions: [{ code: 'ACTION_USER_REGISTER' }],
  });
  expect(convertResponseToErrorObject({})).toBeUndefined();
  expect(getErrorMessageByCode()).toBe('Oops, Something went wrong');
});
