import type { Json } from './shop-request';

/**
 * The members of carts, orders and coupon tokens, and of the records inside them, that are sent only on request.
 * When a request of the application names a new include of these records, list it here.
 */
const ON_REQUEST: Record<string, string> = {
  carts:
    'available_delivery_types await_confirm_order billing_address_id cart_coupon_tokens cart_line_properties cart_shipments consumer meta physical_store_id price_details',
  cart_line_properties: 'color_option price_details product_addon sku',
  cart_shipments:
    'courier_service_id delivery_address delivery_address_id delivery_type delivery_type_id inventory_store pickup_store pickup_store_id',
  cart_coupon_tokens: 'coupon_token',
  orders:
    'available_payment_providers billing_address cart_meta commerce_channel meta order_line_properties payment_requests price_details return_requests shipments',
  order_lines: 'color_option price_details sku',
  order_line_properties: 'color_option parent_order_line_property_id price_details related_order_line_id sku',
  shipments:
    'courier_service delivery_address delivery_type meta order_line_properties order_lines pickup_store store',
  payment_requests: 'payment_provider',
  payment_providers: 'available_payment_provider_tokens',
  return_requests: 'meta return_request_lines',
  return_request_lines: 'order_line_id return_request_reason_id',
  coupon_tokens: 'can_actions commerce_channels coupon',
  coupons: 'cart_discount coupon_group images meta usable_coupon_token_count',
  skus: 'color_option meta product size_option stock_level',
  products: 'brands color_option_variant_type size_option_variant_type',
  color_options: 'images',
  stores: 'address banner_images meta today_open_time_slots',
};

/** Members whose name does not tell the kind of record they hold. */
const KINDS: Record<string, string> = {
  available_payment_providers: 'payment_providers',
  pickup_store: 'stores',
};

/** The payloads that are, or that hold, carts, orders or coupon tokens. */
const PAYLOADS = [
  'carts',
  'orders',
  'coupon_tokens',
  'coupon_usages',
  'coupon_token_transfer_transactions',
  'loyalty_point_transactions',
  'redeem_coupon_tasks',
];

const optional = new Set(
  Object.entries(ON_REQUEST).flatMap(([kind, members]) => members.split(' ').map((one) => `${kind}.${one}`)),
);

/** Every include that this server honours. */
export const allIncludes = [...optional];

const kindOf = (member: string) => KINDS[member] ?? (member.endsWith('s') ? member : `${member}s`);

function trimmed(value: Json, kind: string, asked: Set<string>): Json {
  if (Array.isArray(value)) return value.map((one) => trimmed(one, kind, asked));
  if (value === null || typeof value !== 'object') return value;
  const record: Json = {};
  for (const [member, inner] of Object.entries(value)) {
    const name = `${kind}.${member}`;
    if (optional.has(name) && !asked.has(name)) continue;
    record[member] = Object.hasOwn(ON_REQUEST, kindOf(member))
      ? trimmed(inner, kindOf(member), asked)
      : inner;
  }
  return record;
}

/**
 * Leaves out of a reply's payload, in its wire form, what the request did not name. "skus.product" counts for every
 * sku in the reply; a name without a kind in front counts for the records at the top.
 */
export function withIncludes(data: Json, includes: string[]): Json {
  const entries = Object.entries(data).map(([member, value]) => {
    const kind = kindOf(member);
    if (!PAYLOADS.includes(kind)) return [member, value];
    const asked = new Set(includes.map((name) => (name.includes('.') ? name : `${kind}.${name}`)));
    return [member, trimmed(value, kind, asked)];
  });
  return Object.fromEntries(entries);
}
