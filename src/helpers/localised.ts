import { camelCase } from '@/core/key-case';
import { getLocaleParam } from '@/core/locale';
import type { LocalisedText } from '@/core/records';

/** Returns the text in the customer's language, or the default text if there is no translation. */
export function getLocalisedText(text?: LocalisedText | null): string {
  if (!text || typeof text === 'string') return text ?? '';
  const locale = String(getLocaleParam());
  return text[camelCase(locale)] || text[locale] || text.default || '';
}
