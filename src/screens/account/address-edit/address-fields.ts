import type { AddressInput } from '@/api/endpoints/addresses';
import type { FieldRecord } from '@/components/forms/field';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import type { Country, DeliveryAddress, Json, User } from '@/core/records';
import { getAddressValidationSchema, type RuleSet, required } from '@/helpers/validation';
import { AddressService, type AreaNode } from '@/services/address/address-service';
import { PhoneService } from '@/services/address/phone-service';

export type Address = Partial<DeliveryAddress>;
export type Values = Record<string, Json>;
export type OptionTrees = Record<string, AreaNode>;

export interface AddressFormField extends FieldRecord {
  name: string;
  section: 'recipient' | 'address' | 'hidden' | 'defaults';
}

const text = (field: string, key: string, values?: Record<string, string>) =>
  t(`screens.addressEdit.formField.${field}.${key}`, { defaultValue: '', ...values });

/** The given address, or a new one in the default country that is addressed to the customer. */
export function startingAddress(
  given: Address | null | undefined,
  user: Partial<User>,
  country: Country,
): Address {
  if (given && !isEmpty(given)) return given;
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

function optionsFor(name: string, values: Values, options?: OptionTrees) {
  const lists: Record<string, AreaNode[]> = AddressService.getSelectableAddressFieldOptionLists({
    ...values,
    options,
  });
  return (lists[`${name}List`] ?? []).map((area) => ({ name: area.name ?? '', value: area.code }));
}

const selectsOf = (countryCode?: string | null) =>
  AddressService.getAddressFieldKeysByCountry(countryCode).flatMap(({ name, type }) =>
    type === 'select' ? name : [],
  );

/** Empties the choices that are not on offer, from the state downwards, since each list depends on those above. */
export function clearUnfitting(values: Values, options?: OptionTrees): Values {
  const selects = selectsOf(values.countryCode);
  const cleared: Values = {};
  for (const name of ['state', 'city', 'district'].filter(
    (level) => selects.includes(level) && values[level],
  )) {
    const offered = optionsFor(name, { ...values, ...cleared }, options);
    if (!offered.some(({ value }) => value === values[name])) cleared[name] = '';
  }
  return cleared;
}

interface FormSetting {
  /** The address that the form started with. */
  address: Address;
  /** The present country, state and city. */
  area: Values;
  options?: OptionTrees;
  withMap: boolean;
  /** The fields that the map has filled. */
  locked?: readonly string[];
}

/** The one field list that rendering, the rules and saving share. */
export function addressFormFields({
  address,
  area,
  options,
  withMap,
  locked = [],
}: FormSetting): AddressFormField[] {
  const stored: Values = address;
  const named = (name: string) => ({
    name,
    label: text(name, 'label'),
    placeholder: text(name, 'placeholder'),
  });

  const place = AddressService.getAddressFieldKeysByCountry(area.countryCode).map(
    (field): AddressFormField => ({
      ...field,
      section: 'address',
      placeholder: text(field.name, 'placeholder'),
      value: stored[field.name] ?? '',
      disabled: field.name !== 'streetLine1' && locked.includes(field.name),
      options: field.type === 'select' ? optionsFor(field.name, area, options) : undefined,
    }),
  );
  const recipient = ['firstName', 'lastName', 'phone'].map(
    (name): AddressFormField => ({
      ...named(name),
      section: 'recipient',
      required: true,
      ...(name === 'phone'
        ? { type: 'phone', value: PhoneService.getPhoneInput(address) }
        : { type: 'text', value: stored[name] ?? '' }),
    }),
  );
  const position = ['lat', 'long'].map(
    (name): AddressFormField => ({
      name,
      section: 'hidden',
      type: 'latlong',
      required: true,
      value: stored[name] ? String(stored[name]) : undefined,
    }),
  );
  const flags = ['isPrimary', ...(AddressService.isBillingAddressEnabled() ? ['isBilling'] : [])].map(
    (name): AddressFormField => ({
      ...named(name),
      section: 'defaults',
      type: 'checkbox',
      value: Boolean(stored[name]),
      disabled: Boolean(address.id && stored[name]),
    }),
  );
  return withMap ? [...place, ...recipient, ...position, ...flags] : [...recipient, ...place, ...flags];
}

export function addressRules(fields: readonly AddressFormField[]): RuleSet {
  const rules = getAddressValidationSchema({ getText: (field, rule) => text(field, `errors.${rule}`) });
  for (const field of fields.filter((one) => one.required)) {
    const label = field.label ?? '';
    const message = () =>
      text(field.name, 'errors.required', { label }) ||
      t('screens.addressEdit.errors.requiredField', { fieldName: label });
    rules[field.name] = [...(rules[field.name] ?? []), required(message)];
  }
  return rules;
}

/** The address to save. An emptied field goes out as an empty text, or the server would keep its old value. */
export function getDirtyAddress(
  address: Address,
  fields: readonly AddressFormField[],
  values: Values,
): AddressInput {
  const saved: Values = { ...address };
  if (values.countryCode && values.countryCode !== address.countryCode) {
    // Areas of the old country must not survive in fields that the new one hides.
    Object.assign(saved, { state: '', city: '', district: '', zip: '' });
  }
  for (const { name, type } of fields) {
    const value = values[name];
    if (type === 'phone') {
      const { countryCallingCode: code, phoneNumber: number } = value ?? {};
      saved[name] = code && number ? `${code} ${number}` : '';
    } else saved[name] = type === 'checkbox' ? Boolean(value) : (value ?? '');
  }
  return saved;
}

const PLACE = [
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
 * Puts what the customer has changed onto the server's present address, since the server takes only whole ones and
 * another device may have changed this one too. The parts of a place belong together. `held` are the addresses that the
 * server may have had from this form.
 */
export function withChanges(
  latest: Address,
  edited: AddressInput,
  held: readonly AddressInput[],
): AddressInput {
  const isChanged = (name: string) => held.some((one: Values) => one[name] !== (edited as Values)[name]);
  const hasMoved = PLACE.some(isChanged);
  const isPlace = (name: string) => PLACE.some((part) => part === name);
  const changes = Object.entries(edited).filter(([name]) => (isPlace(name) ? hasMoved : isChanged(name)));
  return { ...edited, ...latest, ...Object.fromEntries(changes) };
}

/** The request calls the country `country`, and so do the server's errors; its field is `countryCode`. */
export function withFieldNames(failure: Json) {
  const { country, ...errors } = failure?.validationError?.data?.deliveryAddress?.errors ?? {};
  if (!country) return failure;
  return {
    ...failure,
    validationError: { data: { deliveryAddress: { errors: { ...errors, countryCode: country } } } },
  };
}
