import {
  createCodeFields,
  createSharedField,
  type FieldEntry,
  type FormValues,
  formatPhone,
  getFieldEntries,
  splitMeta,
  type UserField,
} from '@/components/forms/user-form/user-fields';
import { getFieldTexts } from '@/components/forms/user-form/user-rules';
import type { HTMLViewProps } from '@/components/media/html-view';
import type { CustomerRank, MetaDefinition, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { AccountService } from '@/services/account/account-service';
import { CountryService } from '@/services/address/country-service';

/** What the steps before the form have learnt. */
export interface RegistrationStart {
  countryCallingCode?: string;
  phoneNumber?: string;
  email?: string;
  emailToken?: string;
  availableRanks?: CustomerRank[];
  selectedRank?: CustomerRank | null;
}

export interface RegistrationInputs extends RegistrationStart {
  metaDefinitions: readonly MetaDefinition[];
  stores: readonly Store[];
  onLinkPress?: HTMLViewProps['onLinkPress'];
}

const ORDER = [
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

export const texts = getFieldTexts('register');

function selectOf(records: readonly (Pick<Store, 'code' | 'name'> | null)[] = []): FieldEntry {
  const options = records.flatMap((record) =>
    record ? { value: record.code, name: record.name ?? '' } : [],
  );
  return options.length > 0 ? { type: 'select', options } : {};
}

function particulars(name: string, entry: FieldEntry, inputs: RegistrationInputs): FieldEntry {
  const isOnlyApproach = AccountService.getSupportedRegisterApproaches().every(
    ({ inputType }) => inputType === name,
  );
  const required = isOnlyApproach || entry.required === true;
  switch (name) {
    case 'metaCustomerRankCode':
      return { ...selectOf(inputs.availableRanks), value: inputs.selectedRank?.code };
    case 'metaBranchCode':
      return selectOf(inputs.stores);
    case 'email':
      return { required, value: inputs.email ?? '' };
    case 'phone': {
      const { phoneNumber = '' } = inputs;
      const countryCallingCode =
        (phoneNumber && inputs.countryCallingCode) || CountryService.getDefaultCountryCallingCode();
      return { required, value: { countryCallingCode, phoneNumber } };
    }
    case 'affiliatedUserMembershipCode':
    case 'metaStaffStoreCode':
      return { autoComplete: 'off' };
    case 'metaUserAgreementTerms':
    case 'metaUserAgreementPics':
      return {
        label: undefined,
        htmlLabel: { html: texts.htmlLabel(name), onLinkPress: inputs.onLinkPress },
      };
    default:
      return {};
  }
}

function rowsOf(
  name: string,
  { requireConfirmation, value: _, ...entry }: FieldEntry,
  inputs: RegistrationInputs,
) {
  const field: UserField = {
    ...entry,
    name,
    type: entry.type ?? 'text',
    label: entry.label ?? texts.label(name),
    placeholder: texts.placeholder(name),
    required: entry.required === true,
    ...createSharedField(name, entry, texts),
    ...particulars(name, entry, inputs),
  };
  const rows = [field];
  if (requireConfirmation === true) {
    rows.push({
      ...entry,
      name: `${name}Confirmation`,
      type: field.type,
      options: field.options,
      label: texts.label(`${name}Confirmation`) || field.label,
      frontendOnly: name === 'email',
    });
  }
  if (name === 'email' && SystemSettingService.get('account.email_token.required_for_registration', false)) {
    rows.push(...createCodeFields('email', texts, inputs.emailToken));
  }
  if (name === 'phone' && SystemSettingService.get('account.sms_token.required_for_registration', false)) {
    rows.push(...createCodeFields('phone', texts));
  }
  return rows;
}

/** The fields that the shop asks a new customer for, in their fixed order. */
export function resetFields(inputs: RegistrationInputs): UserField[] {
  const entries = getFieldEntries('account.user_registration_fields', inputs.metaDefinitions);
  if (inputs.selectedRank && inputs.availableRanks?.length) {
    entries.metaCustomerRankCode = { required: true, type: 'select', disabled: true };
  }
  return ORDER.flatMap((name) => (entries[name] ? rowsOf(name, entries[name], inputs) : []));
}

/** The start values overlaid by the form's; an empty value and an unticked box are absent. */
function getDirtyRegistration(start: RegistrationStart, fields: readonly UserField[], values: FormValues) {
  const registration: FormValues = {
    phone: formatPhone(start, ' '),
    email: start.email,
    emailToken: start.emailToken,
  };
  for (const { name, type } of fields.filter(({ frontendOnly }) => !frontendOnly)) {
    registration[name] = type === 'phone' ? formatPhone(values[name], ' ') : values[name] || undefined;
  }
  return registration;
}

export function registrationBody(start: RegistrationStart, fields: readonly UserField[], values: FormValues) {
  const { own, meta } = splitMeta(getDirtyRegistration(start, fields, values));
  return { ...own, meta, approach: AccountService.getRegistrationApproach(own) };
}
