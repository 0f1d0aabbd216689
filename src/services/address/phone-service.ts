/*
 * Normalises calling codes and separates them from stored phone numbers, falling back to the
 * default country's code.
 */
import type { Phone } from '@/core/records';
import { CountryService } from './country-service';

function getCountryCallingCode({
  countryCallingCode = '',
  withPlusSign = false,
}: {
  countryCallingCode?: string;
  withPlusSign?: boolean;
} = {}) {
  // Removing the plus sign first means that "852" and "+852" give the same result.
  const code = countryCallingCode.replace('+', '');
  return withPlusSign ? `+${code}` : code;
}

export const PhoneService = {
  getCountryCallingCode,

  /** Splits a stored phone number into the calling code and the local number. */
  getPhoneInput({
    phone,
    phoneData,
    countryCallingCode,
  }: {
    phone?: string | null;
    phoneData?: Phone | null;
    countryCallingCode?: string | null;
  } = {}) {
    // The code in `phoneData` takes precedence. An empty string or a lone "+" is skipped.
    const storedCallingCode = [phoneData?.countryCallingCode, countryCallingCode].find(
      (value) => typeof value === 'string' && value.replace('+', ''),
    );
    const callingCode = storedCallingCode
      ? getCountryCallingCode({ countryCallingCode: storedCallingCode, withPlusSign: true })
      : CountryService.getDefaultCountryCallingCode();
    // "+852 12345678" becomes "12345678". A number without the calling code is only trimmed.
    return {
      countryCallingCode: callingCode,
      phoneNumber: typeof phone === 'string' ? phone.replace(callingCode, '').trim() : '',
    };
  },
};
