import { camelCase } from '@/core/key-case';
import { Locale } from '@/core/locale';

/** The text of the current language out of those that the server gives for each. */
export function localText(texts?: Readonly<Record<string, string | null | undefined>> | null): string {
  const locale = Locale.currentLocale();
  return texts?.[camelCase(locale)] ?? texts?.[locale] ?? texts?.default ?? '';
}
