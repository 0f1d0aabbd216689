import { getDeviceUDID } from '@/api/client';
import type { ApiError } from '@/core/api-error';
import { __CONF__ } from '@/core/config';
import { afterFirstScreen } from '@/core/first-screen';
import { isRecord } from '@/core/json';
import { toSnakeCaseKey } from '@/core/key-case';
import { setLogReporter } from '@/core/logger';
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

const { ROLLBAR_CLIENT_ACCESS_TOKEN: accessToken } = __CONF__;
const isReportingEnabled = accessToken !== '';
const isDebugMode = __CONF__.DEBUG_MODE === 'true';

/**
 * Returns a hash that distinguishes devices in reports. The device ID itself must not be sent, because it is
 * a sign-in credential.
 */
function getDeviceHash() {
  let hash = 0;
  for (const character of getDeviceUDID() ?? '') hash = (hash * 31 + character.charCodeAt(0)) | 0;
  return (hash >>> 0).toString(16);
}

const getClientInfo = () => ({
  device_udid: getDeviceHash(),
  notification_token: stateStore.getState().pushNotifications.notifications.token,
});

/**
 * Returns the details of a failure that are safe to report. Omits everything else, such as request headers.
 */
function getReportDetails(error: Json) {
  const { generalError, message, request, stack } = error ?? {};
  return { message: message ?? generalError?.message, stack, request, code: generalError?.code };
}

function sendReport(level: 'error' | 'debug', message: string, data: object) {
  if (!isReportingEnabled) return;
  try {
    const clientInfo = getClientInfo();
    reporting.send(level, `[${device.app.name}] ${message}`, {
      ...(hideSecrets(data) as object),
      client: clientInfo,
    });
  } catch (failure) {
    console.warn(`Cannot push ${level} message to rollbar`, failure);
  }
}

/** Sends errors to the error-reporting service. Never throws. */
export const logTracker = {
  error: ({ message = 'error', error }: Report = {}) =>
    sendReport('error', message, { error: getReportDetails(error) }),

  debug({ message = 'debug', data = {} }: { message?: string; data?: unknown } = {}) {
    if (isDebugMode) sendReport('debug', `DEBUG::${message}`, { data });
  },

  /** Reports an error only if the theme turns on verbose error logging. */
  verbose(report: Report) {
    if (SystemSettingService.getThemeConfig('verboseErrorLogging', false) === true) logTracker.error(report);
  },
};

/**
 * Returns what to report for an unhandled failure, or null for cancelled requests, which are not reported.
 */
function describeFailure(failure: unknown): string | Error | null {
  if (failure === undefined || failure === null || failure === false) return null;
  if (failure instanceof Error) return failure;
  const { generalError, request } = (isRecord(failure) ? failure : {}) as Partial<ApiError>;
  if (!generalError) return hideSecretsInText(String(failure));
  return `${request?.method} ${request?.path}: ${generalError.code} ${generalError.message}`;
}

/** Starts reporting logged and unhandled errors. */
export function startErrorReporting() {
  reporting.start({
    token: accessToken,
    environment: 'production',
    codeVersion: `${device.app.version}.${device.app.build}.${device.os}`,
    scrub: [...new Set(secretKeys.flatMap((key) => [key, toSnakeCaseKey(key)]))],
    loadClientAfter: afterFirstScreen,
    describeFailure,
  });
  setLogReporter((level, text, data) => {
    if (level === 'error') logTracker.error({ message: text, error: data });
    else if (level === 'debug') logTracker.debug({ message: text, data });
  });
}
