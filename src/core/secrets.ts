/** Fields that are hidden in logs and reports, whatever their case and separators. */
export const secretKeys = [
  'X-Auth-Token',
  'authToken',
  'password',
  'passwordConfirmation',
  'currentPassword',
  'token',
  'smsToken',
  'emailToken',
  'accessToken',
  'identityToken',
  'guestToken',
  'transferToken',
  'redeemToken',
  'couponTokenToken',
  'couponTokenSecret',
  'clientSecret',
];

const hidden = '[hidden]';
const plain = (key: string) => key.toLowerCase().replace(/[-_]/g, '');
const plainKeys = new Set(secretKeys.map(plain));

const names = secretKeys.map((key) => key.replace(/-|(?=[A-Z])/g, '[-_]?')).join('|');
const inQuery = new RegExp(`\\b(${names})((?:\\[\\])?=)[^&\\s"'<>]+`, 'gi');
const inJson = new RegExp(
  `(\\\\?["'])(${names})\\1(\\s*:\\s*)(?:"(?:[^"\\\\]|\\\\.)*"|\\\\"[^"]*"|[^\\s,}]+)`,
  'gi',
);

/** Messages can contain URLs and request bodies as plain text. */
export function hideSecretsInText(text: string): string {
  return text.replace(inQuery, `$1$2${hidden}`).replace(inJson, `$1$2$1$3"${hidden}"`);
}

/** A copy without secrets, safe to log or report. */
export function hideSecrets(value: unknown, ancestors: object[] = []): unknown {
  if (typeof value === 'string') return hideSecretsInText(value);
  if (typeof value !== 'object' || value === null) return value;
  if (ancestors.includes(value)) return '[circular]';
  if (value instanceof Date) return value;
  const path = [...ancestors, value];
  if (Array.isArray(value)) return value.map((item) => hideSecrets(item, path));
  const entries = Object.entries(value);
  // An error's name, message and stack are not enumerable.
  if (value instanceof Error) entries.unshift(['message', value.message], ['stack', value.stack]);
  return Object.fromEntries(
    entries.map(([key, item]) => [key, plainKeys.has(plain(key)) && item ? hidden : hideSecrets(item, path)]),
  );
}
