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

/** The sign-in approaches: an identifier with a way to verify it. */
const APPROACHES = {
  phone_password_v2: { inputType: 'phone', verificationType: 'password' },
  phone_and_sms_token: { inputType: 'phone', verificationType: 'smsToken' },
  phone_udid_v2: { inputType: 'phone', verificationType: 'udid' },
  email: { inputType: 'email', verificationType: 'password' },
  email_and_email_token: { inputType: 'email', verificationType: 'emailToken' },
} as const;

type ApproachCode = keyof typeof APPROACHES;
export type Approach = { code: ApproachCode } & (typeof APPROACHES)[ApproachCode];

const isKnown = (code: unknown): code is ApproachCode =>
  typeof code === 'string' && Object.hasOwn(APPROACHES, code);

function approachesOf(setting: string): Approach[] {
  const codes = SystemSettingService.get(setting, []);
  if (!Array.isArray(codes)) return [];
  return codes.filter(isKnown).map((code) => ({ code, ...APPROACHES[code] }));
}

const getSupportedLoginApproaches = () => approachesOf('account.login.mobile.supported_codes');
const getSupportedRegisterApproaches = () => approachesOf('account.register.mobile.supported_codes');

/** The approach of a registration: by phone when that is filled in and offered. */
function getRegistrationApproach({
  email,
  phone,
}: {
  email?: string | null;
  phone?: string | null;
} = {}): ApproachCode | undefined {
  const approaches = getSupportedRegisterApproaches();
  const by = (inputType: Approach['inputType']) =>
    approaches.find((one) => one.inputType === inputType)?.code;
  return (phone && by('phone')) || (email && by('email')) || undefined;
}

/** The fields that a form marks as required, with what every way to sign in needs. */
function getRequiredFields(fields: Record<string, { required?: boolean }> = {}): string[] {
  const approaches = getSupportedLoginApproaches();
  const required = Object.keys(fields).filter((name) => fields[name]?.required === true);
  const needed = (['phone', 'email'] as const).filter((inputType) =>
    approaches.every((approach) => approach.inputType === inputType),
  );
  return [...new Set([...required, ...needed])];
}

/** Asks the server for a code that proves a phone number or an e-mail address. */
async function getToken(
  { type, value }: { type: string; value: string },
  scope?: RequestScope,
): Promise<ApiResponse> {
  if (type === 'sms') return createSmsToken({ phone: value }, scope);
  if (type === 'whatsapp') return createWhatsappToken({ phone: value }, scope);
  if (type === 'email') return createEmailToken({ email: value }, scope);
  throw new Error(`There is no code by "${type}"`);
}

/** The link that opens WhatsApp with the message that proves the customer's number. */
function getWhatsappTokenRedirectUrl({ token, whatsappMessage, whatsappPhone }: WhatsappToken) {
  const site: string = SystemSettingService.get('frontend.app_url') || __CONF__.APPLINK;
  const callback = `${site.replace(/\/+$/, '')}/whatsapp-token-callback?token=${encodeURIComponent(token ?? '')}`;
  const text = t('services.accountService.whatsappToken.message').trim();
  const message = encodeURIComponent(`${text} ${callback} <${whatsappMessage}>`);
  return `https://wa.me/${(whatsappPhone ?? '').replace(/\D/g, '')}?text=${message}`;
}

/** Registers this device for the signed-in customer's notifications. Never fails. */
async function updateUserPushToken() {
  try {
    const token = await PushNotificationManager.getTokenAsync();
    if (!token) return;
    const reply = await updateCurrentDevice({ token });
    await stateStore.dispatch(refreshPushNotificationCountAction());
    return reply;
  } catch (failure) {
    logger.warn('This device gets no notifications', failure);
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
