import type { TextInputProps } from 'react-native';
import { device } from '@/platform/device';
import type { FieldRecord } from './types';

type Autofill = Pick<TextInputProps, 'autoComplete' | 'textContentType'>;

/** The HTML autocomplete tokens by field name; phones understand these too. */
const COMMON: Record<string, string> = {
  firstName: 'given-name',
  lastName: 'family-name',
  email: 'email',
  emailConfirmation: 'email',
  currentPassword: 'current-password',
  passwordConfirmation: 'new-password',
  zip: 'postal-code',
};

const ADDRESS: Record<string, Record<typeof device.os, string>> = {
  streetLine1: { web: 'address-line1', android: 'street-address', ios: 'streetAddressLine1' },
  streetLine2: { web: 'address-line2', android: 'postal-address-extended', ios: 'streetAddressLine2' },
  district: { web: 'address-level3', android: 'postal-address-dependent-locality', ios: 'sublocality' },
  city: { web: 'address-level2', android: 'postal-address-locality', ios: 'addressCity' },
  state: { web: 'address-level1', android: 'postal-address-region', ios: 'addressState' },
};

const BY_TYPE: Record<string, string> = {
  email: 'email',
  password: 'current-password',
  newPassword: 'new-password',
};

/** The autofill hints of a field. */
export function autofill({ name = '', type = '', autoComplete }: FieldRecord): Autofill {
  if (autoComplete) return { autoComplete };
  const address = ADDRESS[name]?.[device.os];
  if (address && device.os === 'ios') {
    return { textContentType: address as Autofill['textContentType'] };
  }
  return { autoComplete: (address ?? COMMON[name] ?? BY_TYPE[type]) as Autofill['autoComplete'] };
}
