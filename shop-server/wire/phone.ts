import { countries } from '../seed/countries';

/** Returns only the digits, for comparing phone numbers in different formats. */
export const getPhoneDigits = (phone: unknown) => (typeof phone === 'string' ? phone.replace(/\D/g, '') : '');

export const isPhoneNumber = (phone: unknown) =>
  typeof phone === 'string' && /^\+?[\d ]+$/.test(phone.trim()) && /^\d{8,15}$/.test(getPhoneDigits(phone));

export function toPhoneData(phone: string) {
  const digits = getPhoneDigits(phone);
  const callingCode =
    countries.map(({ callingCode }) => callingCode.slice(1)).find((prefix) => digits.startsWith(prefix)) ??
    '';
  const localNumber = digits.slice(callingCode.length);
  const formattedNumber =
    localNumber.length === 8 ? `${localNumber.slice(0, 4)} ${localNumber.slice(4)}` : localNumber;
  return digits
    ? {
        formatted: `+${[callingCode, formattedNumber].filter(Boolean).join(' ')}`,
        countryCallingCode: callingCode,
      }
    : { formatted: '', countryCallingCode: '' };
}
