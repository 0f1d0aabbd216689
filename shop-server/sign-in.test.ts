import { type Json, setupTestServer } from './testing';

const shop = setupTestServer();

beforeEach(() => shop.send('POST /dev/reset', { body: {} }));

const signIn = (session: Json, device?: string) =>
  shop.send('POST sessions', {
    body: { data: { session } },
    headers: device ? { 'x-device-udid': device } : {},
  });

const password = 'shop-server';
const member = '+85200000001';

const lastMessage = async () => (await shop.send('GET /dev/messages')).body.messages[0];

async function askForCode(phone: string) {
  await shop.fetchData('POST sms_tokens', { body: { data: { sms_token: { phone } } } });
  return (await lastMessage()).code;
}

async function signedIn(email = 'member') {
  const { body } = await signIn({ approach: 'email', email: `${email}@example.com`, password });
  const { auth_token: token, user_id: id } = body.data.session;
  return { id, headers: { 'x-auth-token': token } };
}

test.each([
  ['a right password', { approach: 'email', email: 'Member@example.com', password }, undefined],
  ['a wrong password', { approach: 'email', email: 'member@example.com', password: 'x' }, 40007],
  ['an unknown address', { approach: 'email', email: 'nobody@example.com', password }, 40003],
  ['a wrong SMS code', { approach: 'phone_and_sms_token', phone: member, token: '1' }, 10012],
  [
    'a wrong e-mail code',
    { approach: 'email_and_email_token', email: 'member@example.com', email_token: '1' },
    10011,
  ],
  ['a made-up social account', { approach: 'omni_auth_otp_udid', token: 'x' }, 401],
  ['what is no phone number', { approach: 'phone_udid_v2', phone: 'hello' }, 10003],
])('sign-in with %s', async (_, session, code) => {
  const { status, body } = await signIn(session);
  expect([body.code, status]).toEqual(code ? [code, code === 401 ? 401 : 422] : [undefined, 200]);
});

test('a phone number is enough once its device was confirmed', async () => {
  const byPhone = { approach: 'phone_udid_v2', phone: '+852 0000 0001' };
  expect((await signIn(byPhone, 'phone-1')).body.actions).toEqual([{ code: 'ACTION_VERIFY_SMS_TOKEN' }]);
  expect((await signIn({ ...byPhone, phone: '+85200000009' }, 'phone-1')).body.actions).toEqual([
    { code: 'ACTION_USER_REGISTER' },
  ]);
  const token = await askForCode(member);
  expect(
    (await shop.send('POST sms_tokens', { body: { data: { sms_token: { phone: '+852 0000 0001' } } } })).body
      .code,
  ).toBe(10004);
  expect((await signIn({ approach: 'phone_and_sms_token', phone: member, token }, 'phone-1')).status).toBe(
    200,
  );
  expect((await signIn({ approach: 'phone_and_sms_token', phone: member, token }, 'phone-2')).body.code).toBe(
    10012,
  );
  expect((await signIn(byPhone, 'phone-1')).status).toBe(200);
  expect((await signIn(byPhone, 'phone-2')).body.actions).toBeDefined();
});

test('a WhatsApp token counts after its message was sent', async () => {
  const { whatsapp_token: ours } = await shop.fetchData('POST sms_tokens/whatsapp_token', {
    body: { data: { sms_token: { phone: member } } },
  });
  const session = { approach: 'phone_and_sms_token', phone: member, token: ours.token };
  expect((await signIn(session)).status).toBe(401);
  await fetch((await lastMessage()).link);
  expect((await signIn(session)).status).toBe(200);
});

const applicant = {
  approach: 'phone_and_sms_token',
  phone: '+852 0000 0009',
  first_name: 'Ada',
  last_name: 'Chan',
  password: 'long enough',
  password_confirmation: 'long enough',
  meta: { user_prefer_district: '中環' },
};

test.each<[string, Json, string[]]>([
  ['a phone in use', { phone: member }, ['phone']],
  ['an e-mail address in use', { email: 'friend@example.com' }, ['email']],
  ['a wrong code', { token: '1' }, ['token']],
  ['a short password', { password: 'short' }, ['password']],
  ['two passwords', { password_confirmation: 'something else' }, ['password_confirmation']],
  [
    'an unknown referral code',
    { affiliated_user_membership_code: 'M9999' },
    ['affiliated_user_membership_code'],
  ],
])('registration refuses %s', async (_, wrong, fields) => {
  const token = await askForCode(applicant.phone);
  const { status, body } = await shop.send('POST registrations', {
    body: { data: { registration: { ...applicant, token, ...wrong } } },
  });
  const { errors } = body.errors[1].data.user;
  expect([status, Object.keys(errors)]).toEqual([422, fields]);
  expect(errors[fields[0] as string].full_message[0]).toMatch(/\w/);
});

test('a new customer registers, is found by phone and raises the referrer’s count', async () => {
  const token = await askForCode(applicant.phone);
  const { registration } = await shop.fetchData('POST registrations', {
    body: { data: { registration: { ...applicant, token, affiliated_user_membership_code: 'M0002' } } },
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
  const standing = await shop.fetchData(`GET users/${registration.user_id}/loyalty_information`, { headers });
  expect(standing.loyalty_information.current_customer_rank.code).toBe('base');
  expect((await signIn({ approach: 'phone_udid_v2', phone: applicant.phone }, 'phone-9')).status).toBe(200);
  const friend = await signedIn('friend');
  const { user: referrer } = await shop.fetchData(`GET users/${friend.id}`, friend);
  expect(referrer.affiliation_data.total_affiliated_user_count).toBe(1);
});

test.each<[string, Json, string[]]>([
  ['a name', { first_name: 'Eve' }, []],
  ['its own phone, written otherwise', { phone: '+852 0000 0001' }, []],
  ['a new phone without a code', { phone: '+85200000009' }, ['token']],
  ['a new e-mail address without a code', { email: 'nobody@example.com' }, ['email_token']],
  [
    'a password without the old one',
    { password: 'long enough', password_confirmation: 'long enough' },
    ['current_password'],
  ],
  [
    'a password',
    { current_password: password, password: 'long enough', password_confirmation: 'long enough' },
    [],
  ],
  [
    'its own referral code',
    { affiliated_user_membership_code: 'M0001' },
    ['affiliated_user_membership_code'],
  ],
])('a customer changes %s', async (_, user, fields) => {
  const me = await signedIn();
  const { body } = await shop.send(`PUT users/${me.id}`, { ...me, body: { data: { user } } });
  expect(Object.keys(body.errors?.[1].data.user.errors ?? {})).toEqual(fields);
});

test('customers see nobody else, and nothing after signing out', async () => {
  const me = await signedIn();
  expect((await shop.send('GET users/2', me)).body.code).toBe(404);
  expect((await shop.send(`GET users/${me.id}`)).status).toBe(401);
  await shop.send('DELETE sessions', me);
  expect((await shop.send(`GET users/${me.id}`, me)).status).toBe(401);
});

test('a new password ends the other sign-ins of the customer', async () => {
  const [phone, other, friend] = [await signedIn(), await signedIn(), await signedIn('friend')];
  const user = { current_password: password, password: 'long enough', password_confirmation: 'long enough' };
  await shop.fetchData(`PUT users/${phone.id}`, { ...phone, body: { data: { user } } });
  const looks = [phone, other, friend].map(
    async (who) => (await shop.send(`GET users/${who.id}`, who)).status,
  );
  expect(await Promise.all(looks)).toEqual([200, 401, 200]);
});

test('a removed customer’s phone and address are free again', async () => {
  const me = await signedIn('friend');
  await shop.fetchData(`DELETE users/${me.id}`, { ...me, body: {} });
  expect((await shop.send(`GET users/${me.id}`, me)).status).toBe(401);
  expect((await signIn({ approach: 'email', email: 'friend@example.com', password })).body.code).toBe(40003);
});

test('a Facebook account finds its customer, and is joined to whoever is signed in', async () => {
  const otp = async () =>
    (
      await shop.fetchData('POST users/omni_auth_otps', {
        body: { data: { omni_auth_otp: { provider: 'facebook', mode: 'sdk' } } },
      })
    ).omni_auth_otp.token;
  const once = await otp();
  const callback = async (token: string, account: string, headers = {}) =>
    shop.send(`GET /auth/facebook_auth/callback?token=${token}&access_token=${account}`, { headers });
  const { omni_auth_otp: token } = (await callback(once, 'test-customer')).body;
  expect((await callback(once, 'test-customer')).status).toBe(401);
  const session = (await signIn({ approach: 'omni_auth_otp_udid', token })).body.data.session;
  expect(session.user_id).toBe(4);

  const me = await signedIn();
  await callback(await otp(), 'mine', me.headers);
  const linked = async () =>
    (await shop.fetchData(`GET users/${me.id}`, me)).user.connected_social_login_providers;
  expect(await linked()).toEqual(['facebook']);
  await shop.fetchData('DELETE authentications/by_provider/facebook', me);
  expect(await linked()).toEqual([]);
});

test('a forgotten password is replaced through the link in the message', async () => {
  await shop.fetchData('POST users/reset_password_request', {
    body: { data: { user: { email: 'nobody@example.com' } } },
  });
  expect(await lastMessage()).toBeUndefined();
  await shop.fetchData('POST users/reset_password_request', {
    body: { data: { user: { email: 'member@example.com' } } },
  });
  const token = new URL((await lastMessage()).link).searchParams.get('token');
  const choose = { token, password: 'a new password', password_confirmation: 'a new password' };
  expect((await shop.send('POST /dev/password', { body: choose })).status).toBe(200);
  expect((await shop.send('POST /dev/password', { body: choose })).status).toBe(404);
  expect(
    (await signIn({ approach: 'email', email: 'member@example.com', password: 'a new password' })).status,
  ).toBe(200);
});

test('an unconfirmed WhatsApp token is a field error of the registration, and an accepted one is spent', async () => {
  const phone = '+852 00000009';
  const { whatsapp_token: whatsapp } = await shop.fetchData('POST sms_tokens/whatsapp_token', {
    body: { data: { sms_token: { phone } } },
  });
  const register = () =>
    shop.send('POST registrations', { body: { data: { registration: { phone, token: whatsapp.token } } } });
  const refused = await register();
  expect(refused.status).toBe(422);
  expect(JSON.stringify(refused.body)).toContain('"token"');
  await shop.send(`GET /whatsapp-token-callback?token=${whatsapp.token}`);
  expect((await register()).status).toBe(200);
  expect((await signIn({ approach: 'phone_and_sms_token', phone, token: whatsapp.token })).status).not.toBe(
    200,
  );
});
