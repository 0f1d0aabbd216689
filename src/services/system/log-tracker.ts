import { getDeviceUDID } from '@/api/client';
import type { ApiError } from '@/core/api-error';
import { __CONF__ } from '@/core/config';
import { afterFirstScreen } from '@/core/first-screen';
import { isRecord } from '@/core/json';
import { toSnakeCaseKey } from '@/core/key-case';
import { setReporter } from '@/core/logger';
import type { Json } from '@/core/records';
import { hideSecrets, hideSecretsInText, secretKeys } from '@/core/secrets';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { device } from '@/platform/device';
import { reporting } from '@/platform/reporting';

interface Report {
  message?: string;
  error?: unknown;
}

const { ROLLBAR_CLIENT_ACCESS_TOKEN: token } = __CONF__;
const isSending = token !== '';
const isDebugging = __CONF__.DEBUG_MODE === 'true';

/** Distinguishes devices in reports without sending the device id, which is a sign-in credential. */
function deviceMark() {
  let mark = 0;
  for (const character of getDeviceUDID() ?? '') mark = (mark * 31 + character.charCodeAt(0)) | 0;
  return (mark >>> 0).toString(16);
}

const getClientSettings = () => ({
  device_udid: deviceMark(),
  notification_token: stateStore.getState().pushNotifications.notifications.token,
});

/** The details of a failure for a report; for a request, only its path and status. */
function detailsOf(error: Json) {
  const { generalError, message, request, stack } = error ?? {};
  return { message: message ?? generalError?.message, stack, request, code: generalError?.code };
}

function send(level: 'error' | 'debug', text: string, data: object) {
  if (!isSending) return;
  try {
    const client = getClientSettings();
    reporting.send(level, `[${device.app.name}] ${text}`, { ...(hideSecrets(data) as object), client });
  } catch (failure) {
    console.warn(`Cannot push ${level} message to rollbar`, failure);
  }
}

/** Tells the error-reporting service what went wrong on this device. Never fails. */
export const logTracker = {
  error: ({ message = 'error', error }: Report = {}) => send('error', message, { error: detailsOf(error) }),

  debug({ message = 'debug', data = {} }: { message?: string; data?: unknown } = {}) {
    if (isDebugging) send('debug', `DEBUG::${message}`, { data });
  },

  /** Reports only when the theme configuration turns verbose logging on. */
  verbose(report: Report) {
    if (SystemSettingService.getThemeConfig('verboseErrorLogging', false) === true) logTracker.error(report);
  },
};

/** Nobody has to handle a cancelled request. */
function describe(failure: unknown): string | Error | null {
  if (failure === undefined || failure === null || failure === false) return null;
  if (failure instanceof Error) return failure;
  const { generalError, request } = (isRecord(failure) ? failure : {}) as Partial<ApiError>;
  if (!generalError) return hideSecretsInText(String(failure));
  return `${request?.method} ${request?.path}: ${generalError.code} ${generalError.message}`;
}

/** Starts reporting logged and unhandled errors. */
export function startReporting() {
  reporting.start({
    token,
    environment: 'production',
    codeVersion: `${device.app.version}.${device.app.build}.${device.os}`,
    scrub: [...new Set(secretKeys.flatMap((key) => [key, toSnakeCaseKey(key)]))],
    after: afterFirstScreen,
    describe,
  });
  setReporter((level, text, data) => {
    if (level === 'error') logTracker.error({ message: text, error: data });
    else if (level === 'debug') logTracker.debug({ message: text, data });
  });
}
