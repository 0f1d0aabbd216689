/*
 * Builds the requests for account access: sessions, registration, verification tokens, password
 * resets and social accounts. Most of them map their arguments directly to a path and a body,
 * while `createSession` may first wait for the device ID. The two social callback requests use a
 * full URL instead of a path and return the whole response under `data`.
 */
import { getLocaleParam } from '@/core/locale';
import type { Json } from '@/core/records';
import { getApiUrl, type Query, waitForDeviceId } from '../client';
import { type ApiResponse, createEndpoint, type Id } from '../endpoint';
import type { RequestScope } from '../scope';

/**
 * Which fields are needed depends on `approach`, so all of them are optional. With `email`, for
 * example, the customer signs in with `email` and `password`. The `string & {}` member accepts
 * other method names while editors still suggest the listed ones.
 */
export interface SessionArguments {
  /** The sign-in method. */
  approach?:
    | 'email'
    | 'email_and_email_token'
    | 'phone_udid_v2'
    | 'phone_and_sms_token'
    | 'omni_auth_otp_udid'
    | (string & {});
  phone?: string | null;
  email?: string | null;
  password?: string | null;
  token?: string | null;
  emailToken?: string | null;
  guestToken?: string | null;
}

export const createSession = createEndpoint('createSession', {
  method: 'post',
  recordKey: 'session',
  request: async ({ approach, phone, email, password, token, emailToken, guestToken }: SessionArguments) => {
    // With this sign-in method, the server identifies the customer by the device ID, so wait until the ID is
    // available.
    if (approach === 'phone_udid_v2') await waitForDeviceId();
    // An empty or null `token`, `emailToken` or `guestToken` becomes undefined. `phone`, `email`
    // and `password` are passed on unchanged, so a null stays null.
    return {
      path: ['sessions'],
      body: {
        data: {
          session: {
            approach,
            phone,
            email,
            password,
            token: token || undefined,
            emailToken: emailToken || undefined,
          },
          guest: { authToken: guestToken || undefined },
        },
      },
    };
  },
});

/**
 * Takes no arguments. Neither the path nor the body says which session to end.
 */
export const deleteSession = createEndpoint('deleteSession', {
  method: 'delete',
  request: () => ({ path: ['sessions'], body: { data: { session: {} } } }),
});

export const createRegistration = createEndpoint('createRegistration', {
  method: 'post',
  recordKey: 'registration',
  // `sex` is sent as `gender`, but a `gender` in `fields` is spread later and wins: `{ sex: 'a',
  // gender: 'b' }` sends `b`. `locale` comes last, so the result of `getLocaleParam` replaces the
  // caller's raw value. A missing guest token is sent as an empty string here, whereas
  // `createSession` sends undefined.
  request: ({
    fields: { sex, ...fields },
    guestToken,
  }: {
    fields: Query & { locale?: string | null };
    guestToken?: string | null;
  }) => ({
    path: ['registrations'],
    body: {
      data: {
        registration: { gender: sex || undefined, ...fields, locale: getLocaleParam(fields) },
        guest: { authToken: guestToken ?? '' },
      },
    },
  }),
});

export const createSmsToken = createEndpoint('createSmsToken', {
  method: 'post',
  request: ({ phone }: { phone: string | null | undefined }) => ({
    path: ['sms_tokens'],
    body: { data: { smsToken: { phone } } },
  }),
});

/** Requests a token. To verify their phone number, the customer sends this token in a WhatsApp message. */
export const createWhatsappToken = createEndpoint('createWhatsappToken', {
  method: 'post',
  recordKey: 'whatsappToken',
  // The body has the same shape as in `createSmsToken`, including the `smsToken` key. The path
  // selects WhatsApp.
  request: ({ phone }: { phone: string | null | undefined }) => ({
    path: ['sms_tokens/whatsapp_token'],
    body: { data: { smsToken: { phone } } },
  }),
});

export const createEmailToken = createEndpoint('createEmailToken', {
  method: 'post',
  request: ({ email }: { email: string | null | undefined }) => ({
    path: ['email_tokens'],
    body: { data: { emailToken: { email } } },
  }),
});

export const createResetPasswordRequest = createEndpoint('createResetPasswordRequest', {
  method: 'post',
  // Either contact is enough. With only a phone number, both entries in `required` hold that
  // number; with neither, both are empty. The body keeps the two apart, so a phone number is never
  // sent as the email address.
  request: ({ email, phone }: { email?: string | null; phone?: string | null }) => ({
    path: ['users/reset_password_request'],
    required: [{ email: email || phone, phone: email || phone }],
    body: { data: { user: { email: email ?? undefined, phone: phone ?? undefined } } },
  }),
});

/** Starts a social sign-in. The response contains a one-time token for the provider's callback URL. */
export const createUserSocialMedia = createEndpoint('createUserSocialMedia', {
  method: 'post',
  recordKey: 'omniAuthOtp',
  // The argument object is sent whole as the record, so its keys become the record's fields.
  request: (omniAuthOtp: { provider: string; mode: string }) => ({
    path: ['users/omni_auth_otps'],
    body: { schema_version: '2020-08-24', data: { omniAuthOtp } },
  }),
});

/**
 * Calls `getApiUrl` for each request instead of once at import, so a changed API endpoint applies
 * to the next request.
 */
const getCallbackUrl = (provider: string) => `${getApiUrl()}/auth/${provider}/callback`;
/**
 * Keeps the whole response and nests it under `data`, so both callback endpoints return the same
 * outer shape.
 */
const wrapInData = (response: ApiResponse): { data: Json } => ({ data: response });

export const fetchUserSocialMedia = createEndpoint('fetchUserSocialMedia', {
  request: ({ token, accessToken }: { token: Id; accessToken: Id }) => ({
    url: getCallbackUrl('facebook_auth'),
    required: [{ token, access_token: accessToken }],
    query: { token, accessToken, includes: '' },
  }),
  parseResponse: wrapInData,
});

export const fetchAppleAuth = createEndpoint('fetchAppleAuth', {
  // The argument object is used as the query as it stands, which is why its keys are already in
  // snake case. The two name fields may be missing, but both tokens are listed in `required`.
  request: (query: {
    token: Id;
    identity_token: Id;
    first_name?: string | null;
    last_name?: string | null;
  }) => ({
    url: getCallbackUrl('apple_mobile'),
    required: [{ identity_token: query.identity_token, token: query.token }],
    query,
  }),
  parseResponse: wrapInData,
});

/**
 * Carries the public name `deleteUserSocialMedia` but takes an argument object. The exported
 * function below wraps it, so that callers can pass the provider as a plain string.
 */
const unlinkProvider = createEndpoint('deleteUserSocialMedia', {
  method: 'delete',
  request: ({ provider }: { provider: string }) => ({
    path: ['authentications/by_provider', { provider }],
    body: { data: { authentication: {} } },
  }),
});

/** Unlinks a social account. `provider` is "facebook" or "apple". */
export const deleteUserSocialMedia = (provider = '', scope?: RequestScope) =>
  unlinkProvider({ provider }, scope);
