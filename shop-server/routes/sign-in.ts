/*
 * Registers customers, signs them in and out, and sends the codes that prove they own a phone
 * number or e-mail address. Codes are stored under a normalized subject, so the functions that
 * create and redeem them must normalize in the same way. Each sign-in method returns a customer or
 * throws, and only then is a session created. Social sign-in takes three requests in order:
 * users/omni_auth_otps issues a request token, the provider's callback exchanges it for a one-time
 * token, and POST sessions exchanges that for a session.
 */
import { randomUUID } from 'node:crypto';
import { createCustomer, hashPassword } from '../seed/customers';
import type { Customer } from '../state/records';
import type { Shop } from '../state/shop';
import {
  assertResendAllowed,
  createVerificationCode,
  redeemVerificationCode,
  sendMessage,
} from '../state/verification-codes';
import { ErrorResponse } from '../wire/errors';
import { getPhoneDigits, isPhoneNumber } from '../wire/phone';
import { type Routes, UnwrappedResponse } from '../wire/routing';
import { type Json, locales, type ShopRequest } from '../wire/shop-request';
import { buildText, defineText, type Text } from '../wire/text';

/**
 * Compares digits only, so spaces or a plus sign don't matter. Input without digits finds nobody;
 * otherwise it could match customers who are stored without a phone number.
 */
export const findCustomerByPhone = ({ users }: Shop, phone: unknown) =>
  getPhoneDigits(phone)
    ? users.find((user) => getPhoneDigits(user.phone) === getPhoneDigits(phone))
    : undefined;

/**
 * Ignores case, and spaces around the given address. A missing or empty address finds nobody,
 * which matters because customers who register by phone alone are stored with an empty one.
 */
export const findCustomerByEmail = ({ users }: Shop, email: unknown) =>
  typeof email === 'string' && email
    ? users.find((user) => user.email.toLowerCase() === email.trim().toLowerCase())
    : undefined;

/**
 * Returns undefined for an unknown setting, which the registration checks treat as switched off.
 */
export const getSettingValue = ({ settings }: Shop, name: string) =>
  settings.find((setting) => setting.name === name)?.value;

/**
 * The session map holds only the customer's id under a random token. Signing out deletes that
 * entry.
 */
function createSession(req: ShopRequest, customer: Customer) {
  const authToken = randomUUID();
  req.shop.sessions.set(authToken, customer.id);
  return { authToken, userId: customer.id };
}

/**
 * The phone_udid_v2 method later accepts devices from this list without a code. A request without
 * a device id, or from a known device, changes nothing.
 */
function registerDevice({ deviceId: device }: ShopRequest, customer: Customer) {
  if (device && !customer.devices.includes(device)) customer.devices.push(device);
}

/**
 * The request's locale is only a default: a locale in the given fields replaces it, because they
 * are spread later. The customer is in shop.users afterwards, so the next lookup finds them.
 */
function addCustomer({ shop, locale }: ShopRequest, fields: Partial<Customer>) {
  const customer = createCustomer(shop.nextId('user'), { locale, ...fields });
  shop.users.push(customer);
  return customer;
}

/**
 * Returns the matching SMS code or WhatsApp token, and invalidates it unless `keepValid` is set. Callers must
 * check `confirmed`, which is false until the customer has confirmed the WhatsApp token.
 */
const redeemPhoneCode = (shop: Shop, phone: unknown, code: unknown, keepValid: boolean) =>
  redeemVerificationCode(shop, ['sms', 'whatsapp'], { code, subject: getPhoneDigits(phone), keepValid });

/**
 * The subject must have the same trimmed, lower-case form that sendVerificationCode stores, or no
 * code would be found.
 */
const redeemEmailCode = (shop: Shop, email: unknown, code: unknown, keepValid: boolean) =>
  redeemVerificationCode(shop, ['email'], { code, subject: String(email).trim().toLowerCase(), keepValid });

/**
 * Returns whether the code is correct. Keeps the code valid, so that customers who have to correct other
 * fields can submit the form again with the same code.
 */
export const isPhoneVerified = (shop: Shop, phone: unknown, code: unknown) =>
  !!redeemPhoneCode(shop, phone, code, true)?.confirmed;

/**
 * Finding the code is enough here. Unlike WhatsApp tokens, e-mail codes aren't created with a
 * confirmed flag set to false.
 */
export const isEmailVerified = (shop: Shop, email: unknown, code: unknown) =>
  !!redeemEmailCode(shop, email, code, true);

/** Invalidates a form's verification codes. Call this after the form has been accepted. */
export function invalidateCodes(shop: Shop, { phone, email, token, smsToken = token, emailToken }: Json) {
  // The registration form calls its phone code token, so smsToken falls back to that name if it is
  // missing.
  redeemPhoneCode(shop, phone, smsToken, false);
  redeemEmailCode(shop, email, emailToken, false);
}

const createNotRegisteredError = () => new ErrorResponse(404, { actions: ['ACTION_USER_REGISTER'] });

/** Functions that authenticate the customer, by sign-in method. */
const authenticatorByMethod: Record<string, (req: ShopRequest, session: Json) => Customer> = {
  // Signs in without a code, but only on a device that was registered for this customer earlier.
  // On other devices the error asks the client to verify the phone number by SMS first.
  phone_udid_v2(req, { phone }) {
    if (!isPhoneNumber(phone)) throw new ErrorResponse(10003);
    const customer = findCustomerByPhone(req.shop, phone);
    if (!customer) throw createNotRegisteredError();
    if (!req.deviceId || !customer.devices.includes(req.deviceId)) {
      throw new ErrorResponse(10012, {
        message: defineText('Please confirm your phone number.', '請驗證您的電話號碼。'),
        actions: ['ACTION_VERIFY_SMS_TOKEN'],
      });
    }
    return customer;
  },
  phone_and_sms_token(req, { phone, token }) {
    if (!isPhoneNumber(phone)) throw new ErrorResponse(10003);
    // Uses up the code, so it can't open a second session.
    const verificationCode = redeemPhoneCode(req.shop, phone, token, false);
    // A code that exists but isn't confirmed, such as a WhatsApp token the customer hasn't
    // confirmed yet, gives 401. An unknown code gives 10012.
    if (!verificationCode?.confirmed) throw new ErrorResponse(verificationCode ? 401 : 10012);
    // The phone number is proven at this point, so an unknown number gets a new customer instead
    // of an error. The number is stored as a plus sign and its digits.
    const customer =
      findCustomerByPhone(req.shop, phone) ?? addCustomer(req, { phone: `+${getPhoneDigits(phone)}` });
    registerDevice(req, customer);
    return customer;
  },
  // Uses separate error codes for an unknown address (40003) and a wrong password (40007).
  email({ shop }, { email, password }) {
    const customer = findCustomerByEmail(shop, email);
    if (!customer) throw new ErrorResponse(40003);
    if (customer.passwordHash !== hashPassword(String(password))) throw new ErrorResponse(40007);
    return customer;
  },
  email_and_email_token({ shop }, { email, emailToken }) {
    const customer = findCustomerByEmail(shop, email);
    // The customer is looked up first because the result decides whether the code is used up. If
    // there is no customer, it stays valid, so that the same code can be used for the registration
    // that follows.
    if (!redeemEmailCode(shop, email, emailToken, !customer)) throw new ErrorResponse(10011);
    if (!customer) throw createNotRegisteredError();
    return customer;
  },
  omni_auth_otp_udid({ shop }, { token }) {
    // The social callback created this token with the customer's id as its subject. If no token is
    // found, the subject is undefined, no customer matches, and the request ends with 401.
    const oneTimeToken = redeemVerificationCode(shop, ['social account'], { code: token });
    const customer = shop.users.find(({ id }) => String(id) === oneTimeToken?.subject);
    if (!customer) throw new ErrorResponse(401);
    return customer;
  },
};

/**
 * Translates the label and the rest of the sentence with the same function, so that both parts are
 * in the same language.
 */
const createInUseMessage = (label: Text) =>
  buildText(
    (translate) => `${translate(label)}${translate(defineText(' is already in use.', '已被使用。'))}`,
  );

/** Validates a new password and returns the error messages by field. */
export function getPasswordErrors({ password, passwordConfirmation }: Json): Record<string, Text> {
  // The length is checked first, so a short password is reported without comparing the
  // confirmation. Seven characters fail and eight pass; a missing password counts as empty.
  if (String(password ?? '').length < 8) {
    return { password: defineText('Please choose at least 8 characters.', '密碼須最少 8 個字元。') };
  }
  // The confirmation is optional: if the form doesn't contain it, the passwords aren't compared.
  return passwordConfirmation === undefined || password === passwordConfirmation
    ? {}
    : { passwordConfirmation: defineText('The two passwords differ.', '兩次輸入的密碼不一致。') };
}

export const wrongCodeMessage = defineText('This code is wrong or has expired.', '驗證碼不正確或已過期。');

/**
 * Collects the errors by field instead of throwing, so that the customer sees them all at once.
 * Phone and e-mail are checked independently, and each can add at most one error.
 */
function getRegistrationErrors(shop: Shop, fields: Json) {
  const { phone, email, token, emailToken } = fields;
  const errors: Record<string, Text> = {};
  if (phone && !isPhoneNumber(phone))
    errors.phone = defineText('This is not a valid phone number.', '電話號碼格式不正確。');
  else if (findCustomerByPhone(shop, phone))
    errors.phone = createInUseMessage(defineText('This phone number', '此電話號碼'));
  else if (phone && getSettingValue(shop, 'account.sms_token.required_for_registration')) {
    // The check leaves the code valid, so an error in another field doesn't force the customer to
    // request a new one.
    if (!isPhoneVerified(shop, phone, token)) errors.token = wrongCodeMessage;
  }
  if (findCustomerByEmail(shop, email))
    errors.email = createInUseMessage(defineText('This e-mail address', '此電郵地址'));
  else if (email && getSettingValue(shop, 'account.email_token.required_for_registration')) {
    if (!isEmailVerified(shop, email, emailToken)) errors.emailToken = wrongCodeMessage;
  }
  // A form without a password is accepted, and the customer is then stored with a null
  // passwordHash. The password rules apply only if the field is present.
  return fields.password === undefined ? errors : { ...errors, ...getPasswordErrors(fields) };
}

/**
 * Only these fields and the locale are copied from the payload. Adding a name here makes that
 * field changeable without a code, so phone and e-mail must stay out.
 */
const personalFields = ['salutation', 'firstName', 'lastName', 'gender', 'dateOfBirth'] as const;

/**
 * Returns the personal details from `fields`. Customers can change these details without a verification code.
 */
export function getPersonalDetails(fields: Json): Partial<Customer> {
  const details: Partial<Customer> = {};
  // A field that is absent stays absent from the result, while null becomes an empty string. The
  // caller can thus tell "not sent" from "cleared".
  for (const name of personalFields) {
    if (fields[name] !== undefined)
      Object.assign(details, { [name]: fields[name] === null ? '' : String(fields[name]) });
  }
  // A cleared date is stored as null, unlike the other details, which stay empty strings.
  if (details.dateOfBirth === '') details.dateOfBirth = null;
  // An unsupported locale is left out, so a new customer gets the locale of the request instead.
  if (locales.includes(fields.locale)) details.locale = fields.locale;
  return details;
}

/**
 * Makes all checks before the first change, so a rejected form creates no customer and uses up no
 * code. A new customer is signed in at once.
 */
function registerCustomer(req: ShopRequest) {
  const { shop } = req;
  const fields = req.getPayload('registration');
  // One of the two is required, because they are how the customer can be found again.
  if (!fields.phone && !fields.email) throw new ErrorResponse(10010);
  const errors = getRegistrationErrors(shop, fields);
  const referralCode = fields.affiliatedUserMembershipCode;
  // A wrong referral code is reported next to the other field errors and also stops the
  // registration.
  if (referralCode && !shop.users.some(({ membershipCode }) => membershipCode === referralCode)) {
    errors.affiliatedUserMembershipCode = defineText(
      'We do not know this referral code.',
      '找不到此推薦碼。',
    );
  }
  if (Object.keys(errors).length) throw new ErrorResponse(422, { fieldErrors: { user: errors } });
  // Runs only once the form has no errors left. From here on, the same codes can't be used for
  // another registration.
  invalidateCodes(shop, fields);
  // Personal details are spread first, so the explicit fields below would win over them. Phone and
  // e-mail are stored in normalized form, or as empty strings if they weren't given.
  const customer = addCustomer(req, {
    ...getPersonalDetails(fields),
    alias: fields.firstName || '',
    phone: fields.phone ? `+${getPhoneDigits(fields.phone)}` : '',
    email: fields.email?.trim() ?? '',
    passwordHash: fields.password ? hashPassword(fields.password) : null,
    affiliatedUserMembershipCode: referralCode || null,
    meta: fields.meta ?? {},
  });
  // Registered only with a phone number, because the sign-in method that reads this list looks
  // customers up by phone.
  if (customer.phone) registerDevice(req, customer);
  return { registration: createSession(req, customer) };
}

function sendVerificationCode(req: ShopRequest, kind: 'sms' | 'email') {
  const recipient = kind === 'sms' ? req.getPayload('smsToken').phone : req.getPayload('emailToken').email;
  if (kind === 'sms' ? !isPhoneNumber(recipient) : !/^\S+@\S+$/.test(String(recipient).trim())) {
    throw new ErrorResponse(kind === 'sms' ? 10003 : 10010);
  }
  const normalizedRecipient = kind === 'sms' ? getPhoneDigits(recipient) : recipient.trim().toLowerCase();
  // Comes before the code is created, so a request that is stopped here neither creates nor sends
  // one.
  assertResendAllowed(req.shop, kind, normalizedRecipient);
  const code = createVerificationCode(req.shop, kind, normalizedRecipient, { typed: true });
  sendMessage(req.shop, {
    kind: kind === 'sms' ? 'SMS' : 'E-mail',
    to: recipient,
    text: req.translate(defineText(`Your Lanvoy code is ${code}.`, `您的 Lanvoy 驗證碼是 ${code}。`)),
    code,
  });
  return {};
}

const shopWhatsAppNumber = '+85201000000';

function createWhatsAppToken(req: ShopRequest) {
  const { phone } = req.getPayload('smsToken');
  if (!isPhoneNumber(phone)) throw new ErrorResponse(10003);
  // Starts unconfirmed: the token is returned to the client right away, so knowing it proves
  // nothing yet. Until it is confirmed, phone_and_sms_token answers with 401 and isPhoneVerified
  // returns false.
  const token = createVerificationCode(req.shop, 'whatsapp', getPhoneDigits(phone), { confirmed: false });
  const whatsappMessage = req.translate(
    defineText(`Please confirm my phone number for Lanvoy: ${token}`, `請驗證我的 Lanvoy 電話號碼：${token}`),
  );
  const link = `${req.origin}/whatsapp-token-callback?token=${token}`;
  sendMessage(req.shop, { kind: 'WhatsApp', to: phone, text: whatsappMessage, code: token, link });
  return { whatsappToken: { token, whatsappMessage, whatsappPhone: shopWhatsAppNumber } };
}

/**
 * Returns the same empty object whether or not a customer was found, so the response doesn't show
 * if an account exists.
 */
function sendPasswordResetLink(req: ShopRequest) {
  const { email, phone } = req.getPayload('user');
  const customer = findCustomerByEmail(req.shop, email) ?? findCustomerByPhone(req.shop, phone);
  if (customer) {
    // The subject is the customer's id and not the address, so the token works the same whether
    // the customer was found by e-mail or phone. It is created to last 60 minutes.
    const token = createVerificationCode(req.shop, 'password', String(customer.id), { minutes: 60 });
    sendMessage(req.shop, {
      kind: email ? 'E-mail' : 'SMS',
      to: email ?? phone,
      text: req.translate(defineText('Choose a new password for Lanvoy.', '為您的 Lanvoy 賬戶設定新密碼。')),
      link: `${req.origin}/dev/password?token=${token}`,
    });
  }
  return {};
}

/**
 * Creates the callback handler for a social sign-in provider. The handler links the social account to the
 * signed-in customer. For guests, it uses the customer who is already linked to the social account, or
 * creates a new customer.
 */
function createSocialCallbackHandler(provider: string, accountParam: string) {
  return (req: ShopRequest) => {
    const { shop } = req;
    const accountId = req.getParam(accountParam);
    // Without an account id, the request token isn't redeemed at all. With one, the token must
    // come from an earlier users/omni_auth_otps request.
    if (!accountId || !redeemVerificationCode(shop, ['social request'], { code: req.getParam('token') }))
      throw new ErrorResponse(401);
    const linkedCustomer = shop.users.find((user) => user.socialAccounts[provider] === accountId);
    const signedInCustomer = req.customer;
    // Keeps each social account linked to one customer. Linking it again to the same customer is
    // allowed.
    if (signedInCustomer && linkedCustomer && linkedCustomer !== signedInCustomer) {
      throw new ErrorResponse(422, {
        message: defineText('This account belongs to another member.', '此賬戶已連結至另一位會員。'),
      });
    }
    const firstName = req.getParam('first_name') ?? '';
    // The signed-in customer comes first, then the linked one; a new customer is created only if
    // both are missing. The new customer's e-mail address is generated with a fresh id to keep it
    // unique, and is marked as generated.
    const customer =
      signedInCustomer ??
      linkedCustomer ??
      addCustomer(req, {
        firstName,
        lastName: req.getParam('last_name') ?? '',
        alias: firstName,
        email: `${provider}-${shop.nextId('social')}@example.com`,
        isSysGeneratedEmail: true,
      });
    // Replaces any account of the same provider that the customer had linked before. For a
    // customer found through the link, the value stays the same.
    customer.socialAccounts[provider] = accountId;
    // Hands out a one-time token instead of a session. The client signs in with it through POST
    // sessions and the omni_auth_otp_udid method.
    return new UnwrappedResponse({
      omniAuthOtp: createVerificationCode(shop, 'social account', String(customer.id)),
    });
  };
}

export const signInRoutes: Routes = {
  'POST sessions': (req) => {
    const session = req.getPayload('session');
    const authenticate = authenticatorByMethod[session.approach];
    if (!authenticate) throw new ErrorResponse(10010);
    // The authenticator runs before createSession and throws if it fails, so no session exists for
    // a failed attempt.
    return { session: createSession(req, authenticate(req, session)) };
  },
  'DELETE sessions': (req) => {
    // Signing out without a token isn't an error; there is just no session to delete.
    if (req.authToken) req.shop.sessions.delete(req.authToken);
    // Stop sending this customer's push notifications to the device.
    if (req.deviceId) req.shop.userIdByDevice.delete(req.deviceId);
    return {};
  },
  'POST registrations': registerCustomer,
  'POST sms_tokens': (req) => sendVerificationCode(req, 'sms'),
  'POST sms_tokens/whatsapp_token': createWhatsAppToken,
  'POST email_tokens': (req) => sendVerificationCode(req, 'email'),
  'POST users/reset_password_request': sendPasswordResetLink,
  'POST users/omni_auth_otps': ({ shop }) => ({
    omniAuthOtp: { token: createVerificationCode(shop, 'social request', '', { minutes: 15 }) },
  }),
  'GET /auth/facebook_auth/callback': createSocialCallbackHandler('facebook', 'access_token'),
  'GET /auth/apple_mobile/callback': createSocialCallbackHandler('apple', 'identity_token'),
  'DELETE authentications/by_provider/:provider': (req) => {
    // Deleting a provider that isn't linked has no effect, so repeating the request gives the same
    // response.
    delete req.requireMember().socialAccounts[req.pathParams.provider ?? ''];
    return {};
  },
};
