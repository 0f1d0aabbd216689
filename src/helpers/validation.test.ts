import {
  createRequiredRule,
  getAddressValidationSchema,
  getUserValidationSchema,
  isAscii,
  isGtinValid,
  isUserProfileComplete,
  validateForm,
} from './validation';

const createPhone = (phoneNumber: string, countryCallingCode = '+852') => ({
  countryCallingCode,
  phoneNumber,
});

test.each([
  [{}, {}],
  [{ email: 'a.b+c@shop.co.uk', emailConfirmation: '', password: '', phone: createPhone('') }, {}],
  [{ email: 'a@b' }, { email: 'invalid' }],
  [{ email: 'a@b.c', emailConfirmation: 'A@b.c' }, { emailConfirmation: 'notMatch' }],
  [{ email: 'a@b.c', emailConfirmation: 'A' }, { emailConfirmation: 'invalid' }],
  [{ password: '1234567' }, { password: 'minimum' }],
  [{ password: '12345678', passwordConfirmation: '12345679' }, { passwordConfirmation: 'notMatch' }],
  [{ phone: createPhone('21234567') }, {}],
  [{ phone: createPhone('2123 4567') }, { phone: 'invalid' }],
  [{ phone: createPhone('21234567', '') }, { phone: 'invalid' }],
  [{ phone: createPhone('13800138000', '') }, { phone: 'invalid' }],
  [{ dateOfBirth: '1990-02-28' }, {}],
  [{ dateOfBirth: '1990-02-30' }, { dateOfBirth: 'invalid' }],
  [{ dateOfBirth: 'Invalid Date' }, { dateOfBirth: 'invalid' }],
])('validates the user form %j and returns the errors %j', (form, messages) => {
  expect(validateForm(getUserValidationSchema(), form)).toEqual(messages);
});

test.each([
  [undefined, {}],
  [{}, {}],
  [createPhone('2123-4567'), {}],
  [createPhone(''), { phone: 'invalid' }],
  [createPhone('13800138000', ''), { phone: 'invalid' }],
])('validates an address with the phone number %j and returns the errors %j', (value, messages) => {
  expect(validateForm(getAddressValidationSchema(), { phone: value })).toEqual(messages);
});

test('uses custom error messages and additional validation rules', () => {
  const getText = (field: string, rule: string, values?: object) =>
    `${field}.${rule} ${JSON.stringify(values)}`;
  const rules = getUserValidationSchema({ getText });
  rules.phone?.unshift(createRequiredRule(() => 'phone.required'));
  expect(validateForm(rules, { password: 'short', phone: createPhone('') })).toEqual({
    password: 'password.minimum {"min":"8"}',
    phone: 'phone.required',
  });
});

test.each([
  [{ first_name: { required: true }, gender: { required: false } }, { firstName: 'Ann' }, true],
  [{ first_name: { required: true } }, { firstName: '' }, false],
  [{ password: { required: true }, meta: { required: true } }, {}, true],
  // The form can't contain an occupation, and the user record has the district in `meta`.
  [{ occupation: { required: true }, meta_user_prefer_district: { required: true } }, {}, true],
  [{ email: { required: true } }, { email: 'a@b.c', isSysGeneratedEmail: true }, false],
  [{ email: { required: true } }, { email: 'a@b.c' }, true],
  [undefined, undefined, true],
])('checks whether the user has filled in the required fields %j', (config, user, isComplete) => {
  expect(isUserProfileComplete({ config, user })).toBe(isComplete);
});

test('accepts a product barcode only if its check digit is correct', () => {
  for (const code of ['4006381333931', '036000291452', '12345678', '10614141000415']) {
    expect([code, isGtinValid(code)]).toEqual([code, true]);
  }
  // The check digit must detect any single wrong digit.
  for (let position = 0; position < 13; position++) {
    const wrongDigits = [...'4006381333931'].map((digit, index) =>
      index === position ? (Number(digit) + 1) % 10 : digit,
    );
    expect(isGtinValid(wrongDigits.join(''))).toBe(false);
  }
  for (const code of ['1234567', '1'.repeat(20), '400638133393X', 4006381333931, null]) {
    expect(isGtinValid(code)).toBe(false);
  }
});

test('accepts only Latin characters and common symbols as ASCII', () => {
  expect(['Café – 5 €', '', 12].map(isAscii)).toEqual([true, true, true]);
  expect(['茶', 'Łódź', null, {}].map(isAscii)).toEqual([false, false, false, false]);
});
