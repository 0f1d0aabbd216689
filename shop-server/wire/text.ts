/** Text in English and Chinese. Responses only contain the text in the requested language. */
export class BilingualText {
  constructor(
    readonly en: string,
    readonly zh: string,
  ) {}
}

export type Text = string | BilingualText;

export const defineText = (en: string, zh: string) => new BilingualText(en, zh);

/**
 * Creates text in both languages. Calls `build` once for each language, with a function that translates other
 * text into this language.
 */
export const buildText = (build: (translate: (text: Text) => string) => string) =>
  new BilingualText(
    build((text) => translate(text, false)),
    build((text) => translate(text, true)),
  );

/** Whether customers with this locale get Chinese text. All others get English text. */
export const isChineseLocale = (locale: string | undefined) => !!locale?.toLowerCase().startsWith('zh');

export const translate = (text: Text, chinese: boolean) =>
  typeof text === 'string' ? text : chinese ? text.zh : text.en;

/** A value that is sent without converting its keys to snake case. */
export class RawValue {
  constructor(readonly value: unknown) {}
}

/** Rounds an amount to two decimals. Use this for every sum of amounts, to remove floating-point errors. */
export const roundToCents = (amount: number) => Math.round(amount * 100) / 100;

/** Formats an amount with one or two decimals, such as "12.0", "12.9" or "-5.25". */
export function formatAmount(amount: number | string): string {
  const text = String(roundToCents(Number(amount)) || 0);
  return text.includes('.') ? text : `${text}.0`;
}

export const escapeHtml = (text: string) =>
  text
    .replace(/&/g, '&amp;')
    .replace(/</g, '&lt;')
    .replace(/>/g, '&gt;')
    .replace(/"/g, '&quot;')
    .replace(/'/g, '&#39;');

/** Creates a UUID that is the same after every reset. Don't use it for secrets, because it can be guessed. */
export function createStableUuid(kind: string, id: number) {
  const hash = [...kind].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) % 0xffffffff;
  return `${hash.toString(16).padStart(8, '0')}-0000-4000-8000-${String(id).padStart(12, '0')}`;
}
