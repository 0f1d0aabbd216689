import { randomUUID } from 'node:crypto';
import { createCustomer, hashPassword } from '../seed/customers';
import { assertResendAllowed, createProof, sendMessage, spendProof } from '../state/proofs';
import type { Customer } from '../state/records';
import type { Shop } from '../state/shop';
import { type Routes, UnwrappedResponse } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { isPhone, phoneDigits } from '../wire/phone';
import { type Json, locales, type ShopRequest } from '../wire/shop-request';
import { buildText, defineText, type Text } from '../wire/text';

export const byPhone = ({ users }: Shop, phone: unknown) =>
  phoneDigits(phone) ? users.find((user) => phoneDigits(user.phone) === phoneDigits(phone)) : undefined;

export const byEmail = ({ users }: Shop, email: unknown) =>
  typeof email === 'string' && email
    ? users.find((user) => user.email.toLowerCase() === email.trim().toLowerCase())
    : undefined;

export const settingOf = ({ settings }: Shop, name: string) =>
  settings.find((one) => one.name === name)?.value;

function open(req: ShopRequest, customer: Customer) {
  const authToken = randomUUID();
  req.shop.sessions.set(authToken, customer.id);
  return { authToken, userId: customer.id };
}

function bind({ device }: ShopRequest, customer: Customer) {
  if (device && !customer.devices.includes(device)) customer.devices.push(device);
}

function addCustomer({ shop, locale }: ShopRequest, given: Partial<Customer>) {
  const customer = createCustomer(shop.nextId('user'), { locale, ...given });
  shop.users.push(customer);
  return customer;
}

/** An SMS code, or a WhatsApp token; the latter proves the phone only once it is confirmed. */
const phoneProof = (shop: Shop, phone: unknown, secret: unknown, keep: boolean) =>
  spendProof(shop, ['sms', 'whatsapp'], { secret, subject: phoneDigits(phone), keep });

const emailProof = (shop: Shop, email: unknown, secret: unknown, keep: boolean) =>
  spendProof(shop, ['email'], { secret, subject: String(email).trim().toLowerCase(), keep });

// A form is checked without spending its codes, so that it can be corrected and sent again.
export const phoneIsProven = (shop: Shop, phone: unknown, secret: unknown) =>
  !!phoneProof(shop, phone, secret, true)?.confirmed;

export const emailIsProven = (shop: Shop, email: unknown, secret: unknown) =>
  !!emailProof(shop, email, secret, true);

/** Uses up the codes of a form that was accepted. */
export function spendCodes(shop: Shop, { phone, email, token, smsToken = token, emailToken }: Json) {
  phoneProof(shop, phone, smsToken, false);
  emailProof(shop, email, emailToken, false);
}

const register = () => new ErrorResponse(404, { actions: ['ACTION_USER_REGISTER'] });

/** Finds the customer for each sign-in approach. */
const approaches: Record<string, (req: ShopRequest, session: Json) => Customer> = {
  phone_udid_v2(req, { phone }) {
    if (!isPhone(phone)) throw new ErrorResponse(10003);
    const customer = byPhone(req.shop, phone);
    if (!customer) throw register();
    if (!req.device || !customer.devices.includes(req.device)) {
      throw new ErrorResponse(10012, {
        message: defineText('Please confirm your phone number.', '請驗證您的電話號碼。'),
        actions: ['ACTION_VERIFY_SMS_TOKEN'],
      });
    }
    return customer;
  },
  phone_and_sms_token(req, { phone, token }) {
    if (!isPhone(phone)) throw new ErrorResponse(10003);
    const proof = phoneProof(req.shop, phone, token, false);
    if (!proof?.confirmed) throw new ErrorResponse(proof ? 401 : 10012);
    const customer = byPhone(req.shop, phone) ?? addCustomer(req, { phone: `+${phoneDigits(phone)}` });
    bind(req, customer);
    return customer;
  },
  email({ shop }, { email, password }) {
    const customer = byEmail(shop, email);
    if (!customer) throw new ErrorResponse(40003);
    if (customer.passwordHash !== hashPassword(String(password))) throw new ErrorResponse(40007);
    return customer;
  },
  email_and_email_token({ shop }, { email, emailToken }) {
    const customer = byEmail(shop, email);
    if (!emailProof(shop, email, emailToken, !customer)) throw new ErrorResponse(10011);
    if (!customer) throw register();
    return customer;
  },
  omni_auth_otp_udid({ shop }, { token }) {
    const proof = spendProof(shop, ['social account'], { secret: token });
    const customer = shop.users.find(({ id }) => String(id) === proof?.subject);
    if (!customer) throw new ErrorResponse(401);
    return customer;
  },
};

const taken = (what: Text) =>
  buildText((say) => `${say(what)}${say(defineText(' is already in use.', '已被使用。'))}`);

/** What is wrong with a password that somebody chooses. */
export function passwordErrors({ password, passwordConfirmation }: Json): Record<string, Text> {
  if (String(password ?? '').length < 8) {
    return { password: defineText('Please choose at least 8 characters.', '密碼須最少 8 個字元。') };
  }
  return passwordConfirmation === undefined || password === passwordConfirmation
    ? {}
    : { passwordConfirmation: defineText('The two passwords differ.', '兩次輸入的密碼不一致。') };
}

export const wrongCode = defineText('This code is wrong or has expired.', '驗證碼不正確或已過期。');

function registrationErrors(shop: Shop, fields: Json) {
  const { phone, email, token, emailToken } = fields;
  const errors: Record<string, Text> = {};
  if (phone && !isPhone(phone))
    errors.phone = defineText('This is not a valid phone number.', '電話號碼格式不正確。');
  else if (byPhone(shop, phone)) errors.phone = taken(defineText('This phone number', '此電話號碼'));
  else if (phone && settingOf(shop, 'account.sms_token.required_for_registration')) {
    if (!phoneIsProven(shop, phone, token)) errors.token = wrongCode;
  }
  if (byEmail(shop, email)) errors.email = taken(defineText('This e-mail address', '此電郵地址'));
  else if (email && settingOf(shop, 'account.email_token.required_for_registration')) {
    if (!emailIsProven(shop, email, emailToken)) errors.emailToken = wrongCode;
  }
  return fields.password === undefined ? errors : { ...errors, ...passwordErrors(fields) };
}

const personalFields = ['salutation', 'firstName', 'lastName', 'gender', 'dateOfBirth'] as const;

/** The fields that a customer fills in without any proof, as far as they were sent. */
export function personalChanges(fields: Json): Partial<Customer> {
  const changes: Partial<Customer> = {};
  for (const name of personalFields) {
    if (fields[name] !== undefined)
      Object.assign(changes, { [name]: fields[name] === null ? '' : String(fields[name]) });
  }
  if (changes.dateOfBirth === '') changes.dateOfBirth = null;
  if (locales.includes(fields.locale)) changes.locale = fields.locale;
  return changes;
}

function registration(req: ShopRequest) {
  const { shop } = req;
  const fields = req.getPayload('registration');
  if (!fields.phone && !fields.email) throw new ErrorResponse(10010);
  const errors = registrationErrors(shop, fields);
  const referrer = fields.affiliatedUserMembershipCode;
  if (referrer && !shop.users.some(({ membershipCode }) => membershipCode === referrer)) {
    errors.affiliatedUserMembershipCode = defineText(
      'We do not know this referral code.',
      '找不到此推薦碼。',
    );
  }
  if (Object.keys(errors).length) throw new ErrorResponse(422, { fields: { user: errors } });
  spendCodes(shop, fields);
  const customer = addCustomer(req, {
    ...personalChanges(fields),
    alias: fields.firstName || '',
    phone: fields.phone ? `+${phoneDigits(fields.phone)}` : '',
    email: fields.email?.trim() ?? '',
    passwordHash: fields.password ? hashPassword(fields.password) : null,
    affiliatedUserMembershipCode: referrer || null,
    meta: fields.meta ?? {},
  });
  if (customer.phone) bind(req, customer);
  return { registration: open(req, customer) };
}

function sendCode(req: ShopRequest, kind: 'sms' | 'email') {
  const sent = kind === 'sms' ? req.getPayload('smsToken').phone : req.getPayload('emailToken').email;
  if (kind === 'sms' ? !isPhone(sent) : !/^\S+@\S+$/.test(String(sent).trim())) {
    throw new ErrorResponse(kind === 'sms' ? 10003 : 10010);
  }
  const subject = kind === 'sms' ? phoneDigits(sent) : sent.trim().toLowerCase();
  assertResendAllowed(req.shop, kind, subject);
  const code = createProof(req.shop, kind, subject, { typed: true });
  sendMessage(req.shop, {
    kind: kind === 'sms' ? 'SMS' : 'E-mail',
    to: sent,
    text: req.translate(defineText(`Your Lanvoy code is ${code}.`, `您的 Lanvoy 驗證碼是 ${code}。`)),
    code,
  });
  return {};
}

const ourWhatsApp = '+85201000000';

function askByWhatsApp(req: ShopRequest) {
  const { phone } = req.getPayload('smsToken');
  if (!isPhone(phone)) throw new ErrorResponse(10003);
  const token = createProof(req.shop, 'whatsapp', phoneDigits(phone), { confirmed: false });
  const whatsappMessage = req.translate(
    defineText(`Please confirm my phone number for Lanvoy: ${token}`, `請驗證我的 Lanvoy 電話號碼：${token}`),
  );
  const link = `${req.origin}/whatsapp-token-callback?token=${token}`;
  sendMessage(req.shop, { kind: 'WhatsApp', to: phone, text: whatsappMessage, code: token, link });
  return { whatsappToken: { token, whatsappMessage, whatsappPhone: ourWhatsApp } };
}

function askForNewPassword(req: ShopRequest) {
  const { email, phone } = req.getPayload('user');
  const customer = byEmail(req.shop, email) ?? byPhone(req.shop, phone);
  if (customer) {
    const token = createProof(req.shop, 'password', String(customer.id), { minutes: 60 });
    sendMessage(req.shop, {
      kind: email ? 'E-mail' : 'SMS',
      to: email ?? phone,
      text: req.translate(defineText('Choose a new password for Lanvoy.', '為您的 Lanvoy 賬戶設定新密碼。')),
      link: `${req.origin}/dev/password?token=${token}`,
    });
  }
  return {};
}

/** Any account name at the provider stands for one customer; a signed-in customer is joined to it. */
function socialCallback(provider: string, accountKey: string) {
  return (req: ShopRequest) => {
    const { shop } = req;
    const account = req.getParam(accountKey);
    if (!account || !spendProof(shop, ['social request'], { secret: req.getParam('token') }))
      throw new ErrorResponse(401);
    const known = shop.users.find((user) => user.socialAccounts[provider] === account);
    const asker = req.customer;
    if (asker && known && known !== asker) {
      throw new ErrorResponse(422, {
        message: defineText('This account belongs to another member.', '此賬戶已連結至另一位會員。'),
      });
    }
    const firstName = req.getParam('first_name') ?? '';
    const customer =
      asker ??
      known ??
      addCustomer(req, {
        firstName,
        lastName: req.getParam('last_name') ?? '',
        alias: firstName,
        email: `${provider}-${shop.nextId('social')}@example.com`,
        isSysGeneratedEmail: true,
      });
    customer.socialAccounts[provider] = account;
    return new UnwrappedResponse({ omniAuthOtp: createProof(shop, 'social account', String(customer.id)) });
  };
}

export const signInRoutes: Routes = {
  'POST sessions': (req) => {
    const session = req.getPayload('session');
    const signIn = approaches[session.approach];
    if (!signIn) throw new ErrorResponse(10010);
    return { session: open(req, signIn(req, session)) };
  },
  'DELETE sessions': (req) => {
    if (req.token) req.shop.sessions.delete(req.token);
    // Whoever has the phone next gets no messages of the customer's.
    if (req.device) req.shop.deviceUsers.delete(req.device);
    return {};
  },
  'POST registrations': registration,
  'POST sms_tokens': (req) => sendCode(req, 'sms'),
  'POST sms_tokens/whatsapp_token': askByWhatsApp,
  'POST email_tokens': (req) => sendCode(req, 'email'),
  'POST users/reset_password_request': askForNewPassword,
  'POST users/omni_auth_otps': ({ shop }) => ({
    omniAuthOtp: { token: createProof(shop, 'social request', '', { minutes: 15 }) },
  }),
  'GET /auth/facebook_auth/callback': socialCallback('facebook', 'access_token'),
  'GET /auth/apple_mobile/callback': socialCallback('apple', 'identity_token'),
  'DELETE authentications/by_provider/:provider': (req) => {
    delete req.requireMember().socialAccounts[req.pathParams.provider ?? ''];
    return {};
  },
};
