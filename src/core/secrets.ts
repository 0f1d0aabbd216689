/** Keys whose values are hidden in logs and error reports. Comparisons ignore letter case, "-" and "_". */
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

const HIDDEN_VALUE = '[hidden]';
const normaliseKey = (key: string) => key.toLowerCase().replace(/[-_]/g, '');
const normalisedSecretKeys = new Set(secretKeys.map(normaliseKey));

const keyPattern = secretKeys.map((key) => key.replace(/-|(?=[A-Z])/g, '[-_]?')).join('|');
const queryPattern = new RegExp(`\\b(${keyPattern})((?:\\[\\])?=)[^&\\s"'<>]+`, 'gi');
const jsonPattern = new RegExp(
  `(\\\\?["'])(${keyPattern})\\1(\\s*:\\s*)(?:"(?:[^"\\\\]|\\\\.)*"|\\\\"[^"]*"|[^\\s,}]+)`,
  'gi',
);

/** Hides secrets in a message, which may contain URLs and request bodies. */
export function hideSecretsInText(text: string): string {
  return text.replace(queryPattern, `$1$2${HIDDEN_VALUE}`).replace(jsonPattern, `$1$2$1$3"${HIDDEN_VALUE}"`);
}

/** Returns a copy of `value` that is safe to log or report, with all secrets hidden. */
export function hideSecrets(value: unknown, ancestors: object[] = []): unknown {
  if (typeof value === 'string') return hideSecretsInText(value);
  if (typeof value !== 'object' || value === null) return value;
  if (ancestors.includes(value)) return '[circular]';
  if (value instanceof Date) return value;
  const childAncestors = [...ancestors, value];
  if (Array.isArray(value)) return value.map((item) => hideSecrets(item, childAncestors));
  const entries = Object.entries(value);
  // Add the message and stack of an error explicitly, since `Object.entries` omits them.
  if (value instanceof Error) entries.unshift(['message', value.message], ['stack', value.stack]);
  return Object.fromEntries(
    entries.map(([key, item]) => [
      key,
      normalisedSecretKeys.has(normaliseKey(key)) && item ? HIDDEN_VALUE : hideSecrets(item, childAncestors),
    ]),
  );
}
