import { countries } from '../seed/countries';

/** Callers write the same number in several ways: only its digits count. */
export const phoneDigits = (phone: unknown) => (typeof phone === 'string' ? phone.replace(/\D/g, '') : '');

export const isPhone = (phone: unknown) =>
  typeof phone === 'string' && /^\+?[\d ]+$/.test(phone.trim()) && /^\d{8,15}$/.test(phoneDigits(phone));

export function phoneData(phone: string) {
  const digits = phoneDigits(phone);
  const code =
    countries.map(({ callingCode }) => callingCode.slice(1)).find((one) => digits.startsWith(one)) ?? '';
  const number = digits.slice(code.length);
  const grouped = number.length === 8 ? `${number.slice(0, 4)} ${number.slice(4)}` : number;
  return digits
    ? { formatted: `+${[code, grouped].filter(Boolean).join(' ')}`, countryCallingCode: code }
    : { formatted: '', countryCallingCode: '' };
}
