import { getLocaleParam } from '@/core/locale';
import type { Json } from '@/core/records';
import { decodeHtml, stripHtml } from './html';

const LINE_ENDS = /<br\b[^<>]*>|<\/(?:p|div|li)>/gi;

/**
 * Joins the lines of an address, given as a list or as markup, without the empty ones and without the commas
 * at their ends.
 */
export function formatAddress(address?: string | readonly (string | null)[] | null, separator = '\n') {
  const lines =
    typeof address === 'string' ? stripHtml(address.replace(LINE_ENDS, '\n')).split('\n') : (address ?? []);
  return lines
    .map((line) => decodeHtml(line ?? '').replace(/^[\s,]+|[\s,]+$/g, ''))
    .filter(Boolean)
    .join(separator);
}

const CJK = /[\u3000-\u30ff\u3400-\u9fbf\uff00-\uffef]/;

export class Address {
  constructor(readonly address: Record<string, Json>) {}

  convertToString(kind: 'one-line' | 'multi-line'): string {
    const separators = { 'one-line': ', ', 'multi-line': '\n' };
    if (!Object.hasOwn(separators, kind)) return '';
    return decodeHtml((this.address.formattedAddressLines ?? []).join(separators[kind]));
  }

  hasCJK(value: unknown): boolean {
    if (typeof value === 'string') return CJK.test(value);
    return Object.values(value ?? {}).some((member) => typeof member === 'string' && CJK.test(member));
  }

  /** A copy, with the postal mark before the post code of a Japanese address. */
  format(): Record<string, Json> {
    const { country, zip } = this.address;
    const isJapanese =
      ['JP', 'JAPAN'].includes(String(country).toUpperCase()) &&
      String(getLocaleParam()).toUpperCase() === 'JA' &&
      this.hasCJK(this.address);
    const marked = !zip || String(zip).startsWith('〒');
    return { ...this.address, ...(isJapanese && !marked && { zip: `〒 ${zip}` }) };
  }
}
