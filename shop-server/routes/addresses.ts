/*
 * Lets signed-in customers list, read, create, change and delete their delivery addresses. Each
 * route narrows the shop's shared address list to the customer's own records before it looks up an
 * ID. Creating and changing share one path: the payload is applied to a draft, the draft is
 * checked against the rules of its country, and the result is copied into the record. The primary
 * and billing flags are then cleared on the customer's other addresses, and deletion also removes
 * references from carts.
 */
import { toAddressJson } from '../json/addresses';
import { type Country, countries } from '../seed/countries';
import type { DeliveryAddress } from '../state/records';
import { toCamelCaseKey } from '../wire/convert';
import { ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import { ensureFound, type Json, type ShopRequest } from '../wire/shop-request';
import { buildText, defineText, type Text } from '../wire/text';

const getOwnAddresses = (req: ShopRequest) => {
  const { id } = req.requireMember();
  return req.shop.deliveryAddresses.filter(({ userId }) => userId === id);
};

/**
 * Searches the customer's own addresses, so another customer's address ID has the same outcome as
 * an unknown ID.
 */
const getRequestedAddress = (req: ShopRequest) =>
  ensureFound(getOwnAddresses(req).find(({ id }) => id === req.getId()));

const textFields = [
  'firstName',
  'lastName',
  'phone',
  'state',
  'city',
  'district',
  'zip',
  'streetLine1',
  'streetLine2',
] as const;

/**
 * The country is skipped here because the record stores it as `countryCode`, and
 * checkRequiredFields reports a missing country itself. An empty string counts as missing.
 */
const isFieldMissing = (address: DeliveryAddress, field: string) =>
  field !== 'country' && !(address as unknown as Json)[toCamelCaseKey(field)];

function checkRequiredFields(address: DeliveryAddress, country: Country | undefined) {
  const errors: Record<string, Text> = {};
  if (!country) errors.country = defineText('Please choose a country.', '請選擇國家或地區。');
  // Without a known country there are no required fields to go through, so the country error is
  // the sole one reported.
  for (const field of country?.requiredFields ?? []) {
    if (isFieldMissing(address, field)) {
      errors[toCamelCaseKey(field)] = buildText(
        (translate) =>
          `${translate(country?.labels[field] ?? field)}${translate(defineText(' is required.', '必須填寫。'))}`,
      );
    }
  }
  // Collects the errors first and throws once, so the customer sees every missing field together.
  if (Object.keys(errors).length)
    throw new ErrorResponse(10010, { fieldErrors: { deliveryAddress: errors } });
}

/** If this address is the primary or billing address, clears that flag on the customer's other addresses. */
function clearOtherAddressFlags(req: ShopRequest, address: DeliveryAddress) {
  for (const otherAddress of getOwnAddresses(req)) {
    // Compares object identity, so the caller must pass the stored record itself and not a copy.
    if (otherAddress === address) continue;
    if (address.isPrimary) otherAddress.isPrimary = false;
    if (address.isBilling) otherAddress.isBilling = false;
  }
}

function updateAddress(req: ShopRequest, address: DeliveryAddress) {
  const payload = req.getPayload('deliveryAddress');
  // Changes go to a copy, because checkRequiredFields can still throw. The stored address then
  // keeps its old values.
  const draft = { ...address };
  // A field that is absent from the payload keeps its value, while null clears it to an empty
  // string.
  for (const name of textFields)
    if (payload[name] !== undefined) draft[name] = String(payload[name] ?? '').trim();
  for (const name of ['isPrimary', 'isBilling'] as const)
    if (payload[name] !== undefined) draft[name] = !!payload[name];
  for (const name of ['lat', 'long'] as const) {
    // Anything but a number becomes null, which lets the store lookup below fill in the
    // coordinates.
    if (payload[name] !== undefined) draft[name] = typeof payload[name] === 'number' ? payload[name] : null;
  }
  // If the address has no coordinates, use those of a store in the same district. Without coordinates, the
  // app would find no store that delivers to the address.
  const nearbyStore = req.shop.stores.find(({ districtCode }) => districtCode === draft.district);
  if (draft.lat === null && nearbyStore)
    Object.assign(draft, { lat: nearbyStore.lat, long: nearbyStore.long });
  if (payload.country) draft.countryCode = payload.country;
  checkRequiredFields(
    draft,
    countries.find(({ alpha2 }) => alpha2 === draft.countryCode),
  );
  // Copies the draft back into the same object, so an address that is already in the shop's list
  // is updated in place.
  return Object.assign(address, draft);
}

const createEmptyAddress = (id: number, userId: number): DeliveryAddress => ({
  id,
  userId,
  firstName: '',
  lastName: '',
  phone: '',
  countryCode: '',
  state: '',
  city: '',
  district: '',
  zip: '',
  streetLine1: '',
  streetLine2: '',
  lat: null,
  long: null,
  isPrimary: false,
  isBilling: false,
});

export const addressRoutes: Routes = {
  'GET delivery_addresses': (req) => paginate(req, 'deliveryAddresses', getOwnAddresses(req), toAddressJson),
  'GET delivery_addresses/:id': (req) => ({ deliveryAddress: toAddressJson(getRequestedAddress(req)) }),
  'POST delivery_addresses': (req) => {
    const { id } = req.requireMember();
    // The address joins the list after updateAddress returns, so a rejected payload leaves no
    // half-filled record behind.
    const address = updateAddress(req, createEmptyAddress(req.shop.nextId('address'), id));
    req.shop.deliveryAddresses.push(address);
    clearOtherAddressFlags(req, address);
    return { deliveryAddress: toAddressJson(address) };
  },
  'PUT delivery_addresses/:id': (req) => {
    const address = updateAddress(req, getRequestedAddress(req));
    clearOtherAddressFlags(req, address);
    return { deliveryAddress: toAddressJson(address) };
  },
  'DELETE delivery_addresses/:id': (req) => {
    const address = getRequestedAddress(req);
    req.shop.deliveryAddresses = req.shop.deliveryAddresses.filter((other) => other !== address);
    for (const cart of req.shop.carts) {
      // Carts refer to addresses by ID. Clearing both references keeps a cart from pointing at an
      // address that no longer exists.
      if (cart.shipment.deliveryAddressId === address.id) cart.shipment.deliveryAddressId = null;
      if (cart.billingAddressId === address.id) cart.billingAddressId = null;
    }
    return {};
  },
};
