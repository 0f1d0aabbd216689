import {
  createVerificationFields,
  type FieldEntry,
  type FormValues,
  formatPhone,
  getFieldEntries,
  getSharedFieldProps,
  splitMetaFields,
  type UserField,
} from '@/components/forms/user-form/user-fields';
import { getFieldTexts } from '@/components/forms/user-form/user-rules';
import type { HTMLViewProps } from '@/components/media/html-view';
import type { CustomerRank, MetaDefinition, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { AccountService } from '@/services/account/account-service';
import { CountryService } from '@/services/address/country-service';

/** Values that earlier screens pass to the registration form. */
export interface InitialRegistrationValues {
  countryCallingCode?: string;
  phoneNumber?: string;
  email?: string;
  emailToken?: string;
  availableRanks?: CustomerRank[];
  selectedRank?: CustomerRank | null;
}

export interface RegistrationFieldOptions extends InitialRegistrationValues {
  metaDefinitions: readonly MetaDefinition[];
  stores: readonly Store[];
  onLinkPress?: HTMLViewProps['onLinkPress'];
}

const FIELD_ORDER = [
  'metaCustomerRankCode',
  'metaStaffStoreCode',
  'metaBranchCode',
  'email',
  'password',
  'salutation',
  'firstName',
  'lastName',
  'gender',
  'dateOfBirth',
  'metaUserPreferDistrict',
  'locale',
  'affiliatedUserMembershipCode',
  'phone',
  'metaUserAgreementTerms',
  'metaUserAgreementPics',
];

export const registrationTexts = getFieldTexts('register');

function createSelectEntry(records: readonly (Pick<Store, 'code' | 'name'> | null)[] = []): FieldEntry {
  const options = records.flatMap((record) =>
    record ? { value: record.code, name: record.name ?? '' } : [],
  );
  return options.length > 0 ? { type: 'select', options } : {};
}

function getFieldOverrides(name: string, entry: FieldEntry, options: RegistrationFieldOptions): FieldEntry {
  const isOnlyContactMethod = AccountService.getSupportedRegisterApproaches().every(
    ({ inputType }) => inputType === name,
  );
  const required = isOnlyContactMethod || entry.required === true;
  switch (name) {
    case 'metaCustomerRankCode':
      return { ...createSelectEntry(options.availableRanks), value: options.selectedRank?.code };
    case 'metaBranchCode':
      return createSelectEntry(options.stores);
    case 'email':
      return { required, value: options.email ?? '' };
    case 'phone': {
      const { phoneNumber = '' } = options;
      const countryCallingCode =
        (phoneNumber && options.countryCallingCode) || CountryService.getDefaultCountryCallingCode();
      return { required, value: { countryCallingCode, phoneNumber } };
    }
    case 'affiliatedUserMembershipCode':
    case 'metaStaffStoreCode':
      return { autoComplete: 'off' };
    case 'metaUserAgreementTerms':
    case 'metaUserAgreementPics':
      return {
        label: undefined,
        htmlLabel: { html: registrationTexts.htmlLabel(name), onLinkPress: options.onLinkPress },
      };
    default:
      return {};
  }
}

function createFieldGroup(
  name: string,
  { requireConfirmation, value: _, ...entry }: FieldEntry,
  options: RegistrationFieldOptions,
) {
  const field: UserField = {
    ...entry,
    name,
    type: entry.type ?? 'text',
    label: entry.label ?? registrationTexts.label(name),
    placeholder: registrationTexts.placeholder(name),
    required: entry.required === true,
    ...getSharedFieldProps(name, entry, registrationTexts),
    ...getFieldOverrides(name, entry, options),
  };
  const fields = [field];
  if (requireConfirmation === true) {
    fields.push({
      ...entry,
      name: `${name}Confirmation`,
      type: field.type,
      options: field.options,
      label: registrationTexts.label(`${name}Confirmation`) || field.label,
      frontendOnly: name === 'email',
    });
  }
  if (name === 'email' && SystemSettingService.get('account.email_token.required_for_registration', false)) {
    fields.push(...createVerificationFields('email', registrationTexts, options.emailToken));
  }
  if (name === 'phone' && SystemSettingService.get('account.sms_token.required_for_registration', false)) {
    fields.push(...createVerificationFields('phone', registrationTexts));
  }
  return fields;
}

/** Creates the registration form's fields with their initial values, in a fixed order. */
export function resetFields(options: RegistrationFieldOptions): UserField[] {
  const entries = getFieldEntries('account.user_registration_fields', options.metaDefinitions);
  if (options.selectedRank && options.availableRanks?.length) {
    entries.metaCustomerRankCode = { required: true, type: 'select', disabled: true };
  }
  return FIELD_ORDER.flatMap((name) => (entries[name] ? createFieldGroup(name, entries[name], options) : []));
}

/**
 * Merges the form values into the initial values. Empty text fields and unticked checkboxes become
 * `undefined`.
 */
function getDirtyRegistration(
  initialValues: InitialRegistrationValues,
  fields: readonly UserField[],
  values: FormValues,
) {
  const registration: FormValues = {
    phone: formatPhone(initialValues, ' '),
    email: initialValues.email,
    emailToken: initialValues.emailToken,
  };
  for (const { name, type } of fields.filter(({ frontendOnly }) => !frontendOnly)) {
    registration[name] = type === 'phone' ? formatPhone(values[name], ' ') : values[name] || undefined;
  }
  return registration;
}

export function buildRegistrationBody(
  initialValues: InitialRegistrationValues,
  fields: readonly UserField[],
  values: FormValues,
) {
  const { standardValues, meta } = splitMetaFields(getDirtyRegistration(initialValues, fields, values));
  return { ...standardValues, meta, approach: AccountService.getRegistrationApproach(standardValues) };
}
