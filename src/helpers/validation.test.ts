import {
  getAddressValidationSchema,
  getUserValidationSchema,
  isAscii,
  isGtinValid,
  isUserProfileComplete,
  required,
  validateForm,
} from './validation';

const phone = (phoneNumber: string, countryCallingCode = '+852') => ({ countryCallingCode, phoneNumber });

test.each([
  [{}, {}],
  [{ email: 'a.b+c@shop.co.uk', emailConfirmation: '', password: '', phone: phone('') }, {}],
  [{ email: 'a@b' }, { email: 'invalid' }],
  [{ email: 'a@b.c', emailConfirmation: 'A@b.c' }, { emailConfirmation: 'notMatch' }],
  [{ email: 'a@b.c', emailConfirmation: 'A' }, { emailConfirmation: 'invalid' }],
  [{ password: '1234567' }, { password: 'minimum' }],
  [{ password: '12345678', passwordConfirmation: '12345679' }, { passwordConfirmation: 'notMatch' }],
  [{ phone: phone('21234567') }, {}],
  [{ phone: phone('2123 4567') }, { phone: 'invalid' }],
  [{ phone: phone('21234567', '') }, { phone: 'invalid' }],
  [{ phone: phone('13800138000', '') }, { phone: 'invalid' }],
  [{ dateOfBirth: '1990-02-28' }, {}],
  [{ dateOfBirth: '1990-02-30' }, { dateOfBirth: 'invalid' }],
  [{ dateOfBirth: 'Invalid Date' }, { dateOfBirth: 'invalid' }],
])('the user form %j', (form, messages) => {
  expect(validateForm(getUserValidationSchema(), form)).toEqual(messages);
});

test.each([
  [undefined, {}],
  [{}, {}],
  [phone('2123-4567'), {}],
  [phone(''), { phone: 'invalid' }],
  [phone('13800138000', ''), { phone: 'invalid' }],
])('the phone %j of an address', (value, messages) => {
  expect(validateForm(getAddressValidationSchema(), { phone: value })).toEqual(messages);
});

test('a form words its messages and adds its own rules', () => {
  const getText = (field: string, rule: string, values?: object) =>
    `${field}.${rule} ${JSON.stringify(values)}`;
  const rules = getUserValidationSchema({ getText });
  rules.phone?.unshift(required(() => 'phone.required'));
  expect(validateForm(rules, { password: 'short', phone: phone('') })).toEqual({
    password: 'password.minimum {"min":"8"}',
    phone: 'phone.required',
  });
});

test.each([
  [{ first_name: { required: true }, gender: { required: false } }, { firstName: 'Ann' }, true],
  [{ first_name: { required: true } }, { firstName: '' }, false],
  [{ password: { required: true }, meta: { required: true } }, {}, true],
  [{ email: { required: true } }, { email: 'a@b.c', isSysGeneratedEmail: true }, false],
  [{ email: { required: true } }, { email: 'a@b.c' }, true],
  [undefined, undefined, true],
])('a profile that requires %j', (config, user, complete) => {
  expect(isUserProfileComplete({ config, user })).toBe(complete);
});

test('a product barcode carries its check digit', () => {
  for (const code of ['4006381333931', '036000291452', '12345678', '10614141000415']) {
    expect([code, isGtinValid(code)]).toEqual([code, true]);
  }
  // Any single wrong digit shows.
  for (let place = 0; place < 13; place++) {
    const wrong = [...'4006381333931'].map((digit, at) => (at === place ? (Number(digit) + 1) % 10 : digit));
    expect(isGtinValid(wrong.join(''))).toBe(false);
  }
  for (const code of ['1234567', '1'.repeat(20), '400638133393X', 4006381333931, null]) {
    expect(isGtinValid(code)).toBe(false);
  }
});

test('names in Latin letters stand under their letter', () => {
  expect(['Café – 5 €', '', 12].map(isAscii)).toEqual([true, true, true]);
  expect(['茶', 'Łódź', null, {}].map(isAscii)).toEqual([false, false, false, false]);
});
