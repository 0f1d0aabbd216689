import { hideSecrets, hideSecretsInText } from './secrets';

export type LogLevel = 'debug' | 'info' | 'warn' | 'error';
export type LogReporter = (level: LogLevel, text: string, data?: unknown) => void;

let reporter: LogReporter | null = null;

/** Sets a function that receives every log message, for error reports. Pass null to remove it. */
export function setLogReporter(newReporter: LogReporter | null) {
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

/** Logs to the console and to the error reports. Hides passwords and tokens, even in nested data. */
export const logger = {
  debug: (text: string, data?: unknown) => log('debug', text, data),
  info: (text: string, data?: unknown) => log('info', text, data),
  warn: (text: string, data?: unknown) => log('warn', text, data),
  error: (text: string, data?: unknown) => log('error', text, data),
};
