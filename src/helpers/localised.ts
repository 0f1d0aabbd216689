import { camelCase } from '@/core/key-case';
import { getLocaleParam } from '@/core/locale';
import type { LocalisedText } from '@/core/records';

/** The text in the customer's language, else the one for all languages. */
export function getLocalisedText(text?: LocalisedText | null): string {
  if (!text || typeof text === 'string') return text ?? '';
  const locale = String(getLocaleParam());
  return text[camelCase(locale)] || text[locale] || text.default || '';
}
