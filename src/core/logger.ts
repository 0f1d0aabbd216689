import { hideSecrets, hideSecretsInText } from './secrets';

export type LogLevel = 'debug' | 'info' | 'warn' | 'error';
export type Reporter = (level: LogLevel, text: string, data?: unknown) => void;

let reporter: Reporter | null = null;

/** Also sends all log messages to an error-reporting service, or stops doing so if `newReporter` is null. */
export function setReporter(newReporter: Reporter | null) {
  reporter = newReporter;
}

function log(level: LogLevel, text: string, data?: unknown) {
  const safeText = hideSecretsInText(text);
  const safeData = data === undefined ? [] : [hideSecrets(data)];
  if (__DEV__ || level !== 'debug') console[level](safeText, ...safeData);
  try {
    reporter?.(level, safeText, ...safeData);
  } catch (error) {
    console.warn('Failed to report a log message', error);
  }
}

/** Logs to the console and the error reports. Hides passwords and tokens first, at any depth of `data`. */
export const logger = {
  debug: (text: string, data?: unknown) => log('debug', text, data),
  info: (text: string, data?: unknown) => log('info', text, data),
  warn: (text: string, data?: unknown) => log('warn', text, data),
  error: (text: string, data?: unknown) => log('error', text, data),
};
