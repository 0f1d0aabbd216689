import { getLocaleParam } from '@/core/locale';
import type { Json } from '@/core/records';
import { decodeHtml, stripHtml } from './html';

const LINE_END_TAGS = /<br\b[^<>]*>|<\/(?:p|div|li)>/gi;

/**
 * Joins the lines of an address with the separator. Accepts a list of lines or HTML. Removes empty lines, and
 * commas at both ends of each line.
 */
export function formatAddress(address?: string | readonly (string | null)[] | null, separator = '\n') {
  const lines =
    typeof address === 'string'
      ? stripHtml(address.replace(LINE_END_TAGS, '\n')).split('\n')
      : (address ?? []);
  return lines
    .map((line) => decodeHtml(line ?? '').replace(/^[\s,]+|[\s,]+$/g, ''))
    .filter(Boolean)
    .join(separator);
}

const CJK_CHARACTERS = /[\u3000-\u30ff\u3400-\u9fbf\uff00-\uffef]/;

export class Address {
  constructor(readonly address: Record<string, Json>) {}

  convertToString(kind: 'one-line' | 'multi-line'): string {
    const separators = { 'one-line': ', ', 'multi-line': '\n' };
    if (!Object.hasOwn(separators, kind)) return '';
    return decodeHtml((this.address.formattedAddressLines ?? []).join(separators[kind]));
  }

  hasCJK(value: unknown): boolean {
    if (typeof value === 'string') return CJK_CHARACTERS.test(value);
    return Object.values(value ?? {}).some(
      (field) => typeof field === 'string' && CJK_CHARACTERS.test(field),
    );
  }

  /**
   * Returns a copy of the address. Adds the postal mark "〒" to the postcode if both the app and the address
   * are in Japanese.
   */
  format(): Record<string, Json> {
    const { country, zip } = this.address;
    const isJapanese =
      ['JP', 'JAPAN'].includes(String(country).toUpperCase()) &&
      String(getLocaleParam()).toUpperCase() === 'JA' &&
      this.hasCJK(this.address);
    const canKeepZip = !zip || String(zip).startsWith('〒');
    return { ...this.address, ...(isJapanese && !canKeepZip && { zip: `〒 ${zip}` }) };
  }
}
