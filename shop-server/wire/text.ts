/** A text of the sample data in both languages; the edge picks one for the asked locale. */
export class BilingualText {
  constructor(
    readonly en: string,
    readonly zh: string,
  ) {}
}

export type Text = string | BilingualText;

export const defineText = (en: string, zh: string) => new BilingualText(en, zh);

/** Builds one text out of others, in both languages. */
export const buildText = (build: (translate: (text: Text) => string) => string) =>
  new BilingualText(
    build((text) => translate(text, false)),
    build((text) => translate(text, true)),
  );

export const translate = (text: Text, chinese: boolean) =>
  typeof text === 'string' ? text : chinese ? text.zh : text.en;

/** A value that is sent without key conversion. */
export class RawValue {
  constructor(readonly value: unknown) {}
}

/** Sums of amounts are rounded to cents before they are compared or stored. */
export const roundToCents = (amount: number) => Math.round(amount * 100) / 100;

/** At least one decimal and no needless zero: "12.0", "12.9", "-5.25". */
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

/** An identifier that is the same after every reset; secrets come from the secure random source instead. */
export function createStableUuid(kind: string, id: number) {
  const digits = [...kind].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) % 0xffffffff;
  return `${digits.toString(16).padStart(8, '0')}-0000-4000-8000-${String(id).padStart(12, '0')}`;
}
