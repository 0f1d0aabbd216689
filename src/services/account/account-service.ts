import type { ApiResponse } from '@/api/endpoint';
import { createEmailToken, createSmsToken, createWhatsappToken } from '@/api/endpoints/sign-in';
import { updateCurrentDevice } from '@/api/endpoints/users';
import type { RequestScope } from '@/api/scope';
import { __CONF__ } from '@/core/config';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import type { WhatsappToken } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { refreshPushNotificationCountAction } from '../actions';
import { PushNotificationManager } from '../system/push-notification-manager';

/** The supported sign-in methods, with what the customer enters and how their identity is verified. */
const APPROACHES = {
  phone_password_v2: { inputType: 'phone', verificationType: 'password' },
  phone_and_sms_token: { inputType: 'phone', verificationType: 'smsToken' },
  phone_udid_v2: { inputType: 'phone', verificationType: 'udid' },
  email: { inputType: 'email', verificationType: 'password' },
  email_and_email_token: { inputType: 'email', verificationType: 'emailToken' },
} as const;

type ApproachCode = keyof typeof APPROACHES;
export type Approach = { code: ApproachCode } & (typeof APPROACHES)[ApproachCode];

const isApproachCode = (code: unknown): code is ApproachCode =>
  typeof code === 'string' && Object.hasOwn(APPROACHES, code);

function approachesOf(setting: string): Approach[] {
  const codes = SystemSettingService.get(setting, []);
  if (!Array.isArray(codes)) return [];
  return codes.filter(isApproachCode).map((code) => ({ code, ...APPROACHES[code] }));
}

const getSupportedLoginApproaches = () => approachesOf('account.login.mobile.supported_codes');
const getSupportedRegisterApproaches = () => approachesOf('account.register.mobile.supported_codes');

/** Returns the registration method: by phone if possible, otherwise by e-mail. */
function getRegistrationApproach({
  email,
  phone,
}: {
  email?: string | null;
  phone?: string | null;
} = {}): ApproachCode | undefined {
  const approaches = getSupportedRegisterApproaches();
  const findApproachCode = (inputType: Approach['inputType']) =>
    approaches.find((approach) => approach.inputType === inputType)?.code;
  return (phone && findApproachCode('phone')) || (email && findApproachCode('email')) || undefined;
}

/**
 * Returns the names of a form's required fields. Adds "phone" or "email" if every sign-in method requires
 * that field.
 */
function getRequiredFields(fields: Record<string, { required?: boolean }> = {}): string[] {
  const approaches = getSupportedLoginApproaches();
  const requiredFields = Object.keys(fields).filter((name) => fields[name]?.required === true);
  const identifierFields = (['phone', 'email'] as const).filter((inputType) =>
    approaches.every((approach) => approach.inputType === inputType),
  );
  return [...new Set([...requiredFields, ...identifierFields])];
}

/** Requests a verification code for a phone number or an e-mail address. */
async function getToken(
  { type, value }: { type: string; value: string },
  scope?: RequestScope,
): Promise<ApiResponse> {
  if (type === 'sms') return createSmsToken({ phone: value }, scope);
  if (type === 'whatsapp') return createWhatsappToken({ phone: value }, scope);
  if (type === 'email') return createEmailToken({ email: value }, scope);
  throw new Error(`Unknown type of verification code: "${type}"`);
}

/**
 * Returns the URL that opens WhatsApp with a prefilled message. The customer sends this message to verify
 * their phone number.
 */
function getWhatsappTokenRedirectUrl({ token, whatsappMessage, whatsappPhone }: WhatsappToken) {
  const siteUrl: string = SystemSettingService.get('frontend.app_url') || __CONF__.APPLINK;
  const callbackUrl = `${siteUrl.replace(/\/+$/, '')}/whatsapp-token-callback?token=${encodeURIComponent(token ?? '')}`;
  const text = t('services.accountService.whatsappToken.message').trim();
  const message = encodeURIComponent(`${text} ${callbackUrl} <${whatsappMessage}>`);
  return `https://wa.me/${(whatsappPhone ?? '').replace(/\D/g, '')}?text=${message}`;
}

/** Registers this device for the signed-in customer's push notifications. Never rejects. */
async function updateUserPushToken() {
  try {
    const token = await PushNotificationManager.getTokenAsync();
    if (!token) return;
    const response = await updateCurrentDevice({ token });
    await stateStore.dispatch(refreshPushNotificationCountAction());
    return response;
  } catch (failure) {
    logger.warn('Failed to register this device for push notifications', failure);
  }
}

export const AccountService = {
  getSupportedLoginApproaches,
  getSupportedRegisterApproaches,
  getRegistrationApproach,
  getRequiredFields,
  getToken,
  getWhatsappTokenRedirectUrl,
  updateUserPushToken,
};
