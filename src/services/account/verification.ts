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

const SENT_A_MOMENT_AGO = { sms: 10004, email: 10007 };

/** Whether the server refuses another code because the last one is still fresh. */
export function wasCodeSentRecently(type: 'sms' | 'email', failure: unknown) {
  const error = failure as ApiError | undefined;
  return (error?.generalError?.code ?? error?.code) === SENT_A_MOMENT_AGO[type];
}

const USUAL_INTERVAL = { sms: 10, email: 60 };

/** Seconds until another code may be requested. */
export const getResendInterval = (type: 'sms' | 'email') =>
  Number(SystemSettingService.get(`account.${type}_token.resend_interval`, USUAL_INTERVAL[type]));

export const isWhatsappEnabled = () =>
  SystemSettingService.getThemeConfig('enableGetPhoneTokenViaWhatsApp', false);

/**
 * Requests the code that leads to a code screen. Completes with false when the server has sent one a moment ago,
 * which the customer can still use.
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
  const isOpen = await links
    .open(AccountService.getWhatsappTokenRedirectUrl(whatsappToken))
    .catch(() => false);
  if (!isOpen) logger.warn('WhatsApp cannot be opened');
}

/**
 * Requests a WhatsApp token and offers to send its message. `onToken` gets the token when the customer goes to
 * WhatsApp, and an empty text when they decline.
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
