/*
 * Tests sign-in, registration, profile changes and password resets through real requests to a test
 * server. Codes and links that a customer would receive by message are read back from the dev
 * message list, which lets a test follow a flow from request to confirmation. The helpers build
 * sessions whose headers can be passed straight on to later requests. The sample data is reset
 * before each test, because many of them use up tokens or change customers.
 */
import { type Json, setupTestServer } from './testing';

const shop = setupTestServer();

// Without this, a changed password or a deleted customer would break later tests, and old messages
// would still be in the list.
beforeEach(() => shop.send('POST /dev/reset', { body: {} }));

/**
 * Returns the whole response, not just the data, so that tests can also check rejected sign-ins.
 * The device header is sent only if a device is given.
 */
const signIn = (session: Json, device?: string) =>
  shop.send('POST sessions', {
    body: { data: { session } },
    headers: device ? { 'x-device-udid': device } : {},
  });

const password = 'shop-server';
const memberPhone = '+85200000001';

/**
 * Takes the first entry as the newest message. The result is undefined if nothing has been sent
 * since the reset.
 */
const getLastMessage = async () => (await shop.send('GET /dev/messages')).body.messages[0];

/**
 * The code is read from the message that the request causes, so nothing else may send a message in
 * between.
 */
async function requestSmsCode(phone: string) {
  await shop.fetchData('POST sms_tokens', { body: { data: { sms_token: { phone } } } });
  return (await getLastMessage()).code;
}

/**
 * Returns an object that fits as the options of shop.send: its headers carry the session token,
 * and its id is used to build user routes.
 */
async function signInByEmail(email = 'member') {
  const { body } = await signIn({ approach: 'email', email: `${email}@example.com`, password });
  const { auth_token: token, user_id: id } = body.data.session;
  return { id, headers: { 'x-auth-token': token } };
}

// The last column is the expected error code, or undefined if the sign-in should succeed. The
// first row writes the address with a capital M, so it also checks that case is ignored.
test.each([
  ['accepts the correct password', { approach: 'email', email: 'Member@example.com', password }, undefined],
  ['rejects a wrong password', { approach: 'email', email: 'member@example.com', password: 'x' }, 40007],
  ['rejects an unknown e-mail address', { approach: 'email', email: 'nobody@example.com', password }, 40003],
  ['rejects a wrong SMS code', { approach: 'phone_and_sms_token', phone: memberPhone, token: '1' }, 10012],
  [
    'rejects a wrong e-mail code',
    { approach: 'email_and_email_token', email: 'member@example.com', email_token: '1' },
    10011,
  ],
  ['rejects an invalid social account', { approach: 'omni_auth_otp_udid', token: 'x' }, 401],
  ['rejects an invalid phone number', { approach: 'phone_udid_v2', phone: 'hello' }, 10003],
])('%s at sign-in', async (_, session, code) => {
  const { status, body } = await signIn(session);
  // Code 401 comes with the same HTTP status, and the other error codes come with 422. For
  // example, 40007 expects [40007, 422], while undefined expects [undefined, 200].
  expect([body.code, status]).toEqual(code ? [code, code === 401 ? 401 : 422] : [undefined, 200]);
});

test('signs in with only a phone number on a verified device', async () => {
  // This is memberPhone written with spaces, so the server has to normalise numbers before it
  // compares them.
  const phoneSession = { approach: 'phone_udid_v2', phone: '+852 0000 0001' };
  // The number is known but the device is not, so the app is told to verify by SMS. The unknown
  // number in the next request leads to registration instead.
  expect((await signIn(phoneSession, 'phone-1')).body.actions).toEqual([{ code: 'ACTION_VERIFY_SMS_TOKEN' }]);
  expect((await signIn({ ...phoneSession, phone: '+85200000009' }, 'phone-1')).body.actions).toEqual([
    { code: 'ACTION_USER_REGISTER' },
  ]);
  const token = await requestSmsCode(memberPhone);
  // A second code for the same number straight after the first is refused, even if the number is
  // formatted differently.
  expect(
    (await shop.send('POST sms_tokens', { body: { data: { sms_token: { phone: '+852 0000 0001' } } } })).body
      .code,
  ).toBe(10004);
  // Using the code on phone-1 is what makes that device verified for the phone-only sign-in
  // further down.
  expect(
    (await signIn({ approach: 'phone_and_sms_token', phone: memberPhone, token }, 'phone-1')).status,
  ).toBe(200);
  // The code was used up by the previous sign-in, so it now fails with the same error as a wrong
  // code.
  expect(
    (await signIn({ approach: 'phone_and_sms_token', phone: memberPhone, token }, 'phone-2')).body.code,
  ).toBe(10012);
  expect((await signIn(phoneSession, 'phone-1')).status).toBe(200);
  // The failed attempt must not have verified phone-2, so the server still asks for a further
  // step.
  expect((await signIn(phoneSession, 'phone-2')).body.actions).toBeDefined();
});

test('accepts a WhatsApp token only after the customer has opened the confirmation link', async () => {
  const { whatsapp_token: whatsappToken } = await shop.fetchData('POST sms_tokens/whatsapp_token', {
    body: { data: { sms_token: { phone: memberPhone } } },
  });
  const session = { approach: 'phone_and_sms_token', phone: memberPhone, token: whatsappToken.token };
  // The same session is sent before and after the link is opened, so the confirmation alone
  // accounts for the different result.
  expect((await signIn(session)).status).toBe(401);
  await fetch((await getLastMessage()).link);
  expect((await signIn(session)).status).toBe(200);
});

/**
 * Has no token, because each test must first request a fresh code for this number.
 */
const newCustomer = {
  approach: 'phone_and_sms_token',
  phone: '+852 0000 0009',
  first_name: 'Ada',
  last_name: 'Chan',
  password: 'long enough',
  password_confirmation: 'long enough',
  meta: { user_prefer_district: '中環' },
};

// Each row replaces fields of a valid registration and names the fields that must be reported as
// wrong.
test.each<[string, Json, string[]]>([
  ['a phone number that is already in use', { phone: memberPhone }, ['phone']],
  ['an e-mail address that is already in use', { email: 'friend@example.com' }, ['email']],
  ['a wrong verification code', { token: '1' }, ['token']],
  ['a short password', { password: 'short' }, ['password']],
  ['two different passwords', { password_confirmation: 'something else' }, ['password_confirmation']],
  [
    'an unknown referral code',
    { affiliated_user_membership_code: 'M9999' },
    ['affiliated_user_membership_code'],
  ],
])('rejects a registration with %s', async (_, invalidFields, errorFields) => {
  // The code is valid for newCustomer.phone, and a row's own fields are spread after it, so '1'
  // can replace it. In the first row the phone changes but the code does not, and still only the
  // phone may be reported.
  const token = await requestSmsCode(newCustomer.phone);
  const { status, body } = await shop.send('POST registrations', {
    body: { data: { registration: { ...newCustomer, token, ...invalidFields } } },
  });
  // The second entry of the error list holds the messages by field.
  const { errors } = body.errors[1].data.user;
  expect([status, Object.keys(errors)]).toEqual([422, errorFields]);
  expect(errors[errorFields[0] as string].full_message[0]).toMatch(/\w/);
});

test('registers a customer who can then sign in by phone, and counts the referral', async () => {
  const token = await requestSmsCode(newCustomer.phone);
  // The device header matters: registering with a valid code also verifies phone-9, which the
  // phone-only sign-in below depends on.
  const { registration } = await shop.fetchData('POST registrations', {
    body: { data: { registration: { ...newCustomer, token, affiliated_user_membership_code: 'M0002' } } },
    headers: { 'x-device-udid': 'phone-9' },
  });
  const headers = { 'x-auth-token': registration.auth_token };
  const { user } = await shop.fetchData(`GET users/${registration.user_id}`, { headers });
  expect(user).toMatchObject({
    name: 'Ada Chan',
    phone_data: { formatted: '+852 0000 0009', country_calling_code: '852' },
    meta: { user_prefer_district: '中環' },
    password_set_by_user: true,
  });
  const loyalty = await shop.fetchData(`GET users/${registration.user_id}/loyalty_information`, { headers });
  expect(loyalty.loyalty_information.current_customer_rank.code).toBe('base');
  expect((await signIn({ approach: 'phone_udid_v2', phone: newCustomer.phone }, 'phone-9')).status).toBe(200);
  // M0002 is the friend's referral code, so the friend's own record must now count one referred
  // customer.
  const friend = await signInByEmail('friend');
  const { user: referrer } = await shop.fetchData(`GET users/${friend.id}`, friend);
  expect(referrer.affiliation_data.total_affiliated_user_count).toBe(1);
});

// The last column lists the fields that must be reported as wrong. An empty list means that the
// change is accepted.
test.each<[string, Json, string[]]>([
  ['accepts a new name', { first_name: 'Eve' }, []],
  ["accepts the customer's own phone number in another format", { phone: '+852 0000 0001' }, []],
  ['requires a verification code for a new phone number', { phone: '+85200000009' }, ['token']],
  ['requires a verification code for a new e-mail address', { email: 'nobody@example.com' }, ['email_token']],
  [
    'requires the current password to set a new one',
    { password: 'long enough', password_confirmation: 'long enough' },
    ['current_password'],
  ],
  [
    'accepts a new password together with the current password',
    { current_password: password, password: 'long enough', password_confirmation: 'long enough' },
    [],
  ],
  [
    "rejects the customer's own referral code",
    { affiliated_user_membership_code: 'M0001' },
    ['affiliated_user_membership_code'],
  ],
])('%s', async (_, user, errorFields) => {
  const customer = await signInByEmail();
  const { body } = await shop.send(`PUT users/${customer.id}`, { ...customer, body: { data: { user } } });
  // An accepted change has no errors in its body, so the fallback turns it into an empty list for
  // the comparison.
  expect(Object.keys(body.errors?.[1].data.user.errors ?? {})).toEqual(errorFields);
});

test("hides other customers' records, and rejects requests after the sign-out", async () => {
  const customer = await signInByEmail();
  // Another customer's record gives 404, just like a record that does not exist. A request without
  // a token gives 401.
  expect((await shop.send('GET users/2', customer)).body.code).toBe(404);
  expect((await shop.send(`GET users/${customer.id}`)).status).toBe(401);
  await shop.send('DELETE sessions', customer);
  expect((await shop.send(`GET users/${customer.id}`, customer)).status).toBe(401);
});

test("ends the customer's other sessions when the password changes", async () => {
  // The sign-ins run one after the other. The first two belong to the same customer, and the third
  // shows that other customers are not affected.
  const [currentSession, otherSession, friendSession] = [
    await signInByEmail(),
    await signInByEmail(),
    await signInByEmail('friend'),
  ];
  const user = { current_password: password, password: 'long enough', password_confirmation: 'long enough' };
  await shop.fetchData(`PUT users/${currentSession.id}`, { ...currentSession, body: { data: { user } } });
  const statusRequests = [currentSession, otherSession, friendSession].map(
    async (session) => (await shop.send(`GET users/${session.id}`, session)).status,
  );
  // Promise.all keeps the order of the sessions: the one that changed the password stays valid,
  // the customer's other one ends, and the friend's remains.
  expect(await Promise.all(statusRequests)).toEqual([200, 401, 200]);
});

test('signs out a deleted customer, and rejects their next sign-in', async () => {
  const customer = await signInByEmail('friend');
  await shop.fetchData(`DELETE users/${customer.id}`, { ...customer, body: {} });
  expect((await shop.send(`GET users/${customer.id}`, customer)).status).toBe(401);
  // The deleted customer's address gives the same error as an address that was never registered.
  expect((await signIn({ approach: 'email', email: 'friend@example.com', password })).body.code).toBe(40003);
});

test('signs in with a linked Facebook account, and links a new Facebook account to the signed-in customer', async () => {
  // Each callback uses up its token, so every new attempt has to request another one.
  const requestToken = async () =>
    (
      await shop.fetchData('POST users/omni_auth_otps', {
        body: { data: { omni_auth_otp: { provider: 'facebook', mode: 'sdk' } } },
      })
    ).omni_auth_otp.token;
  const oneTimeToken = await requestToken();
  // The headers decide what the callback does: without a session it leads to a sign-in, and with
  // one it links the account to that customer.
  const openCallback = async (token: string, account: string, headers = {}) =>
    shop.send(`GET /auth/facebook_auth/callback?token=${token}&access_token=${account}`, { headers });
  // The callback answers with a second token, and it is this one that the sign-in needs. Opening
  // the callback again with the first token fails.
  const { omni_auth_otp: token } = (await openCallback(oneTimeToken, 'test-customer')).body;
  expect((await openCallback(oneTimeToken, 'test-customer')).status).toBe(401);
  const session = (await signIn({ approach: 'omni_auth_otp_udid', token })).body.data.session;
  expect(session.user_id).toBe(4);

  const customer = await signInByEmail();
  await openCallback(await requestToken(), 'mine', customer.headers);
  const fetchLinkedProviders = async () =>
    (await shop.fetchData(`GET users/${customer.id}`, customer)).user.connected_social_login_providers;
  expect(await fetchLinkedProviders()).toEqual(['facebook']);
  await shop.fetchData('DELETE authentications/by_provider/facebook', customer);
  expect(await fetchLinkedProviders()).toEqual([]);
});

test('resets a forgotten password with the link from the password message', async () => {
  await shop.fetchData('POST users/reset_password_request', {
    body: { data: { user: { email: 'nobody@example.com' } } },
  });
  // The request for an unknown address is answered like any other, but no message is sent.
  expect(await getLastMessage()).toBeUndefined();
  await shop.fetchData('POST users/reset_password_request', {
    body: { data: { user: { email: 'member@example.com' } } },
  });
  const token = new URL((await getLastMessage()).link).searchParams.get('token');
  const passwordForm = { token, password: 'a new password', password_confirmation: 'a new password' };
  expect((await shop.send('POST /dev/password', { body: passwordForm })).status).toBe(200);
  // The token from the link works once. After the password has been changed, it is no longer
  // found.
  expect((await shop.send('POST /dev/password', { body: passwordForm })).status).toBe(404);
  expect(
    (await signIn({ approach: 'email', email: 'member@example.com', password: 'a new password' })).status,
  ).toBe(200);
});

test('rejects a registration with an unconfirmed WhatsApp token, and accepts a confirmed token only once', async () => {
  const phone = '+852 00000009';
  const { whatsapp_token: whatsappToken } = await shop.fetchData('POST sms_tokens/whatsapp_token', {
    body: { data: { sms_token: { phone } } },
  });
  // Sends the same registration both times, so the only difference between the two results is the
  // confirmation in between.
  const register = () =>
    shop.send('POST registrations', {
      body: { data: { registration: { phone, token: whatsappToken.token } } },
    });
  const errorResponse = await register();
  expect(errorResponse.status).toBe(422);
  expect(JSON.stringify(errorResponse.body)).toContain('"token"');
  await shop.send(`GET /whatsapp-token-callback?token=${whatsappToken.token}`);
  expect((await register()).status).toBe(200);
  // Registering has used up the token, so it cannot serve for a sign-in afterwards.
  expect(
    (await signIn({ approach: 'phone_and_sms_token', phone, token: whatsappToken.token })).status,
  ).not.toBe(200);
});
