import { type Country, countries } from '../seed/countries';
import type { DeliveryAddress } from '../state/records';
import { addressView } from '../views/addresses';
import { camelCase } from '../wire/convert';
import type { Routes } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { list } from '../wire/lists';
import { ensureFound, type Json, type ShopRequest } from '../wire/shop-request';
import { buildText, defineText, type Text } from '../wire/text';

const mine = (req: ShopRequest) => {
  const { id } = req.requireMember();
  return req.shop.deliveryAddresses.filter(({ userId }) => userId === id);
};

const addressOf = (req: ShopRequest) => ensureFound(mine(req).find(({ id }) => id === req.getId()));

const texts = [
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

const isMissing = (address: DeliveryAddress, field: string) =>
  field !== 'country' && !(address as unknown as Json)[camelCase(field)];

function checkRequired(address: DeliveryAddress, country: Country | undefined) {
  const errors: Record<string, Text> = {};
  if (!country) errors.country = defineText('Please choose a country.', '請選擇國家或地區。');
  for (const field of country?.required ?? []) {
    if (isMissing(address, field)) {
      errors[camelCase(field)] = buildText(
        (say) => `${say(country?.labels[field] ?? field)}${say(defineText(' is required.', '必須填寫。'))}`,
      );
    }
  }
  if (Object.keys(errors).length) throw new ErrorResponse(10010, { fields: { deliveryAddress: errors } });
}

/** A customer has one primary and one billing address at most. */
function onlyOne(req: ShopRequest, address: DeliveryAddress) {
  for (const other of mine(req)) {
    if (other === address) continue;
    if (address.isPrimary) other.isPrimary = false;
    if (address.isBilling) other.isBilling = false;
  }
}

function fill(req: ShopRequest, address: DeliveryAddress) {
  const sent = req.getPayload('deliveryAddress');
  const next = { ...address };
  for (const name of texts) if (sent[name] !== undefined) next[name] = String(sent[name] ?? '').trim();
  for (const name of ['isPrimary', 'isBilling'] as const)
    if (sent[name] !== undefined) next[name] = !!sent[name];
  for (const name of ['lat', 'long'] as const) {
    if (sent[name] !== undefined) next[name] = typeof sent[name] === 'number' ? sent[name] : null;
  }
  // Stands in for geocoding, without which no store would deliver to a typed address.
  const neighbour = req.shop.stores.find(({ districtCode }) => districtCode === next.district);
  if (next.lat === null && neighbour) Object.assign(next, { lat: neighbour.lat, long: neighbour.long });
  if (sent.country) next.countryCode = sent.country;
  checkRequired(
    next,
    countries.find(({ alpha2 }) => alpha2 === next.countryCode),
  );
  return Object.assign(address, next);
}

const emptyAddress = (id: number, userId: number): DeliveryAddress => ({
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
  'GET delivery_addresses': (req) => list(req, 'deliveryAddresses', mine(req), addressView),
  'GET delivery_addresses/:id': (req) => ({ deliveryAddress: addressView(addressOf(req)) }),
  'POST delivery_addresses': (req) => {
    const { id } = req.requireMember();
    const address = fill(req, emptyAddress(req.shop.nextId('address'), id));
    req.shop.deliveryAddresses.push(address);
    onlyOne(req, address);
    return { deliveryAddress: addressView(address) };
  },
  'PUT delivery_addresses/:id': (req) => {
    const address = fill(req, addressOf(req));
    onlyOne(req, address);
    return { deliveryAddress: addressView(address) };
  },
  'DELETE delivery_addresses/:id': (req) => {
    const address = addressOf(req);
    req.shop.deliveryAddresses = req.shop.deliveryAddresses.filter((one) => one !== address);
    for (const cart of req.shop.carts) {
      if (cart.shipment.deliveryAddressId === address.id) cart.shipment.deliveryAddressId = null;
      if (cart.billingAddressId === address.id) cart.billingAddressId = null;
    }
    return {};
  },
};
