import { hideSecrets, hideSecretsInText } from './secrets';

export type LogLevel = 'debug' | 'info' | 'warn' | 'error';
export type Reporter = (level: LogLevel, text: string, data?: unknown) => void;

let reporter: Reporter | null = null;

/** Puts the error-reporting service behind the logger. */
export function setReporter(next: Reporter | null) {
  reporter = next;
}

function write(level: LogLevel, text: string, data?: unknown) {
  const safeText = hideSecretsInText(text);
  const safeData = data === undefined ? [] : [hideSecrets(data)];
  if (__DEV__ || level !== 'debug') console[level](safeText, ...safeData);
  try {
    reporter?.(level, safeText, ...safeData);
  } catch (error) {
    console.warn('The reporter failed', error);
  }
}

/** Passwords and tokens are hidden before anything is written, at any depth of `data`. */
export const logger = {
  debug: (text: string, data?: unknown) => write('debug', text, data),
  info: (text: string, data?: unknown) => write('info', text, data),
  warn: (text: string, data?: unknown) => write('warn', text, data),
  error: (text: string, data?: unknown) => write('error', text, data),
};
