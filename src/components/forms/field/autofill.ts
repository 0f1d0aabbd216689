/*
 * Picks the autofill hint for a text field from its name, its type and the platform. An explicit
 * `autoComplete` on the record wins, then come address hints, other field names and finally the
 * field type.
 */
import type { TextInputProps } from 'react-native';
import { device } from '@/platform/device';
import type { FieldRecord } from './types';

type AutofillProps = Pick<TextInputProps, 'autoComplete' | 'textContentType'>;

/** HTML `autocomplete` values by field name. React Native also supports them on iOS and Android. */
const AUTOCOMPLETE_BY_FIELD_NAME: Record<string, string> = {
  firstName: 'given-name',
  lastName: 'family-name',
  email: 'email',
  emailConfirmation: 'email',
  currentPassword: 'current-password',
  passwordConfirmation: 'new-password',
  zip: 'postal-code',
};

/**
 * The iOS values are `textContentType` names, while the web and Android values belong in
 * `autoComplete`. Don't mix them up when adding a field.
 */
const ADDRESS_AUTOFILL_HINTS: Record<string, Record<typeof device.os, string>> = {
  streetLine1: { web: 'address-line1', android: 'street-address', ios: 'streetAddressLine1' },
  streetLine2: { web: 'address-line2', android: 'postal-address-extended', ios: 'streetAddressLine2' },
  district: { web: 'address-level3', android: 'postal-address-dependent-locality', ios: 'sublocality' },
  city: { web: 'address-level2', android: 'postal-address-locality', ios: 'addressCity' },
  state: { web: 'address-level1', android: 'postal-address-region', ios: 'addressState' },
};

const AUTOCOMPLETE_BY_FIELD_TYPE: Record<string, string> = {
  email: 'email',
  password: 'current-password',
  newPassword: 'new-password',
};

export function getAutofillProps({ name = '', type = '', autoComplete }: FieldRecord): AutofillProps {
  if (autoComplete) return { autoComplete };
  const addressHint = ADDRESS_AUTOFILL_HINTS[name]?.[device.os];
  if (addressHint && device.os === 'ios') {
    return { textContentType: addressHint as AutofillProps['textContentType'] };
  }
  // The name comes before the type, so a `passwordConfirmation` field of type "password" gets
  // "new-password", not "current-password". If nothing matches, the hint is `undefined`.
  return {
    autoComplete: (addressHint ??
      AUTOCOMPLETE_BY_FIELD_NAME[name] ??
      AUTOCOMPLETE_BY_FIELD_TYPE[type]) as AutofillProps['autoComplete'],
  };
}
