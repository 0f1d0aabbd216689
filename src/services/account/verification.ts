import type { RequestScope } from '@/api/scope';
import type { ApiError } from '@/core/api-error';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { navigator } from '@/core/navigator';
import type { WhatsappToken } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { showAlert } from '@/platform/alert';
import { links } from '@/platform/links';
import { AccountService } from './account-service';

const RECENTLY_SENT_ERROR_CODES = { sms: 10004, email: 10007 };

/** Returns whether the server has rejected a request because a verification code was sent shortly before. */
export function wasCodeSentRecently(type: 'sms' | 'email', failure: unknown) {
  const error = failure as ApiError | undefined;
  return (error?.generalError?.code ?? error?.code) === RECENTLY_SENT_ERROR_CODES[type];
}

const DEFAULT_RESEND_INTERVALS = { sms: 10, email: 60 };

/** Returns the number of seconds until the customer can request another verification code. */
export const getResendInterval = (type: 'sms' | 'email') =>
  Number(SystemSettingService.get(`account.${type}_token.resend_interval`, DEFAULT_RESEND_INTERVALS[type]));

export const isWhatsappVerificationEnabled = () =>
  SystemSettingService.getThemeConfig('enableGetPhoneTokenViaWhatsApp', false);

/**
 * Requests a verification code. Resolves to false if the server has just sent a code, which is still valid.
 */
export async function requestVerificationCode(type: 'sms' | 'email', value: string, scope?: RequestScope) {
  try {
    await AccountService.getToken({ type, value }, scope);
    return true;
  } catch (failure) {
    if (!wasCodeSentRecently(type, failure)) throw failure;
    return false;
  }
}

export function alertCodeSent(onOk?: () => void) {
  showAlert({
    title: '',
    message: t('screens.smsAuthentication.verificationCodeResent'),
    buttons: [{ text: t('ui.alert.ok'), onPress: onOk }],
  });
}

async function openWhatsapp(whatsappToken: WhatsappToken) {
  const isWhatsappOpen = await links
    .open(AccountService.getWhatsappTokenRedirectUrl(whatsappToken))
    .catch(() => false);
  if (!isWhatsappOpen) logger.warn('Failed to open WhatsApp');
}

/**
 * Requests a WhatsApp token, and offers to send the message that contains it. Calls `onToken` with the token
 * when the customer continues to WhatsApp, or with an empty string when they cancel.
 */
export async function verifyViaWhatsapp(
  phone: string,
  onToken: (token: string) => void,
  scope?: RequestScope,
) {
  const { whatsappToken } = await AccountService.getToken({ type: 'whatsapp', value: phone }, scope);
  navigator.navigate('ModalDialog', {
    key: 'whatsappTokenVerificationRedirect',
    onContinue() {
      onToken(whatsappToken.token ?? '');
      void openWhatsapp(whatsappToken);
    },
    onCancel: () => onToken(''),
  });
}
