import type { AddressInput } from '@/api/endpoints/addresses';
import type { FieldRecord } from '@/components/forms/field';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import type { Country, DeliveryAddress, Json, User } from '@/core/records';
import { createRequiredRule, getAddressValidationSchema, type RuleSet } from '@/helpers/validation';
import { AddressService, type AreaNode } from '@/services/address/address-service';
import { PhoneService } from '@/services/address/phone-service';

export type Address = Partial<DeliveryAddress>;
export type AddressValues = Record<string, Json>;
export type AreaOptions = Record<string, AreaNode>;

export interface AddressFormField extends FieldRecord {
  name: string;
  section: 'recipient' | 'address' | 'hidden' | 'defaults';
}

const getFieldText = (field: string, key: string, values?: Record<string, string>) =>
  t(`screens.addressEdit.formField.${field}.${key}`, { defaultValue: '', ...values });

/** Returns the existing address, or a new one in the default country with the customer's name and phone. */
export function getInitialAddress(
  existingAddress: Address | null | undefined,
  user: Partial<User>,
  country: Country,
): Address {
  if (existingAddress && !isEmpty(existingAddress)) return existingAddress;
  const { firstName, lastName, phone, phoneData } = user;
  return {
    isPrimary: false,
    isBilling: false,
    countryCode: country.alpha2,
    firstName,
    lastName,
    phone,
    phoneData,
  };
}

function getFieldOptions(name: string, values: AddressValues, areaOptions?: AreaOptions) {
  const optionLists: Record<string, AreaNode[]> = AddressService.getSelectableAddressFieldOptionLists({
    ...values,
    options: areaOptions,
  });
  return (optionLists[`${name}List`] ?? []).map((area) => ({ name: area.name ?? '', value: area.code }));
}

const getSelectFieldNames = (countryCode?: string | null) =>
  AddressService.getAddressFieldKeysByCountry(countryCode).flatMap(({ name, type }) =>
    type === 'select' ? name : [],
  );

/**
 * Returns an empty string for each area field whose selected value is no longer available. Checks the state
 * first, because the options for the city and district depend on it.
 */
export function getAreasToClear(values: AddressValues, areaOptions?: AreaOptions): AddressValues {
  const selectFieldNames = getSelectFieldNames(values.countryCode);
  const clearedValues: AddressValues = {};
  for (const name of ['state', 'city', 'district'].filter(
    (level) => selectFieldNames.includes(level) && values[level],
  )) {
    const availableOptions = getFieldOptions(name, { ...values, ...clearedValues }, areaOptions);
    if (!availableOptions.some(({ value }) => value === values[name])) clearedValues[name] = '';
  }
  return clearedValues;
}

interface AddressFieldsOptions {
  /** The original address, before the customer edits it. */
  address: Address;
  /** The current values of the form, including the country and the selected areas. */
  areaValues: AddressValues;
  areaOptions?: AreaOptions;
  withMap: boolean;
  /** Names of the fields that only the map can change. They are read-only, except for `streetLine1`. */
  lockedFields?: readonly string[];
}

/** Returns the form's fields. Rendering, validation and saving all use this list. */
export function getAddressFormFields({
  address,
  areaValues,
  areaOptions,
  withMap,
  lockedFields = [],
}: AddressFieldsOptions): AddressFormField[] {
  const storedValues: AddressValues = address;
  const getTextProps = (name: string) => ({
    name,
    label: getFieldText(name, 'label'),
    placeholder: getFieldText(name, 'placeholder'),
  });

  const locationFields = AddressService.getAddressFieldKeysByCountry(areaValues.countryCode).map(
    (field): AddressFormField => ({
      ...field,
      section: 'address',
      placeholder: getFieldText(field.name, 'placeholder'),
      value: storedValues[field.name] ?? '',
      disabled: field.name !== 'streetLine1' && lockedFields.includes(field.name),
      options: field.type === 'select' ? getFieldOptions(field.name, areaValues, areaOptions) : undefined,
    }),
  );
  const recipientFields = ['firstName', 'lastName', 'phone'].map(
    (name): AddressFormField => ({
      ...getTextProps(name),
      section: 'recipient',
      required: true,
      ...(name === 'phone'
        ? { type: 'phone', value: PhoneService.getPhoneInput(address) }
        : { type: 'text', value: storedValues[name] ?? '' }),
    }),
  );
  const positionFields = ['lat', 'long'].map(
    (name): AddressFormField => ({
      name,
      section: 'hidden',
      type: 'latlong',
      required: true,
      value: storedValues[name] ? String(storedValues[name]) : undefined,
    }),
  );
  const flagFields = ['isPrimary', ...(AddressService.isBillingAddressEnabled() ? ['isBilling'] : [])].map(
    (name): AddressFormField => ({
      ...getTextProps(name),
      section: 'defaults',
      type: 'checkbox',
      value: Boolean(storedValues[name]),
      disabled: Boolean(address.id && storedValues[name]),
    }),
  );
  return withMap
    ? [...locationFields, ...recipientFields, ...positionFields, ...flagFields]
    : [...recipientFields, ...locationFields, ...flagFields];
}

export function getAddressRules(fields: readonly AddressFormField[]): RuleSet {
  const rules = getAddressValidationSchema({
    getText: (field, rule) => getFieldText(field, `errors.${rule}`),
  });
  for (const field of fields.filter((item) => item.required)) {
    const label = field.label ?? '';
    const getMessage = () =>
      getFieldText(field.name, 'errors.required', { label }) ||
      t('screens.addressEdit.errors.requiredField', { fieldName: label });
    rules[field.name] = [...(rules[field.name] ?? []), createRequiredRule(getMessage)];
  }
  return rules;
}

/**
 * Returns the complete address to save. Cleared fields are sent as empty strings, because the server keeps
 * the old value of a missing field.
 */
export function getDirtyAddress(
  address: Address,
  fields: readonly AddressFormField[],
  values: AddressValues,
): AddressInput {
  const updatedAddress: AddressValues = { ...address };
  const hasMoved = fields.some(
    ({ name, section }) => section === 'address' && (values[name] ?? '') !== (updatedAddress[name] ?? ''),
  );
  // Clear the old position, so that the server finds the new one. If the form has a map, the marked position
  // is added below.
  if (hasMoved) Object.assign(updatedAddress, { lat: null, long: null });
  if (values.countryCode && values.countryCode !== address.countryCode) {
    // Clear the areas of the previous country, because the new country may not have fields for them.
    Object.assign(updatedAddress, { state: '', city: '', district: '', zip: '' });
  }
  for (const { name, type } of fields) {
    const value = values[name];
    if (type === 'phone') {
      const { countryCallingCode: code, phoneNumber: number } = value ?? {};
      updatedAddress[name] = code && number ? `${code} ${number}` : '';
    } else updatedAddress[name] = type === 'checkbox' ? Boolean(value) : (value ?? '');
  }
  return updatedAddress;
}

const LOCATION_FIELDS = [
  'countryCode',
  'state',
  'city',
  'district',
  'zip',
  'streetLine1',
  'streetLine2',
  'lat',
  'long',
] as const;

/**
 * Merges the customer's changes into `serverAddress`, which may contain changes from another device. If the
 * customer has changed any location field, all location fields are replaced, so that the result never mixes
 * two locations. `baseVersions` are the original address and the versions from unconfirmed attempts. A field
 * counts as changed if it differs from any of them.
 */
export function mergeChanges(
  serverAddress: Address,
  editedAddress: AddressInput,
  baseVersions: readonly AddressInput[],
): AddressInput {
  const hasChanged = (name: string) =>
    baseVersions.some((version: AddressValues) => version[name] !== (editedAddress as AddressValues)[name]);
  const hasLocationChanged = LOCATION_FIELDS.some(hasChanged);
  const isLocationField = (name: string) => LOCATION_FIELDS.some((part) => part === name);
  const changes = Object.entries(editedAddress).filter(([name]) =>
    isLocationField(name) ? hasLocationChanged : hasChanged(name),
  );
  return { ...editedAddress, ...serverAddress, ...Object.fromEntries(changes) };
}

/** Renames the server's error for `country` to `countryCode`, which is the name of the form field. */
export function renameCountryError(failure: Json) {
  const { country, ...errors } = failure?.validationError?.data?.deliveryAddress?.errors ?? {};
  if (!country) return failure;
  return {
    ...failure,
    validationError: { data: { deliveryAddress: { errors: { ...errors, countryCode: country } } } },
  };
}
