import type { Json } from './shop-request';

/**
 * The includes of each kind of record: their members are sent only on request. When a request of the application
 * names a new include of these records, list it here. The ids in a sku always come, since the search for a barcode
 * reads them and asks for nothing.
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
  order_items: 'sku',
  order_lines: 'color_option price_details sku',
  order_line_properties: 'color_option parent_order_line_property_id price_details related_order_line_id sku',
  shipments:
    'courier_service delivery_address delivery_type meta order_line_properties order_lines pickup_store store',
  payment_requests: 'payment_provider',
  payment_providers: 'available_payment_provider_tokens',
  redeem_coupon_tasks: 'coupon coupon_tokens',
  return_requests: 'meta return_request_lines',
  return_request_lines: 'order_line_id return_request_reason_id',
  coupon_tokens: 'can_actions commerce_channels coupon',
  coupons: 'cart_discount coupon_group images meta usable_coupon_token_count',
  skus: 'active_custom_labels checkout_settings color_option meta price_details product size_option stock_level',
  products:
    'active_custom_labels brands color_option_ids color_option_variant_type color_options default_color_option details_without_tags meta price_details product_addon_ids product_addons product_detail_attributes reviews_summary share_details size_option_variant_type size_options skus stock_level',
  color_options: 'active_custom_labels favourite images meta price_details product skus stock_level',
  product_addons: 'addons meta',
  addons: 'color_options nested_product_addons price_details skus',
  favourites: 'favourable_default',
  reviews: 'user_default',
  stores: 'address banner_images meta today_open_time_slots',
  users: 'affiliation_data loyalty_information meta order_price_information',
  articles: 'images',
  article_categories: 'article_count',
  departments: 'categories',
  categories: 'children meta',
};

/** What an include embeds when that is not the member of its own name. */
const MEMBERS: Record<string, string> = {
  checkout_settings: 'not_allowed_to_checkout',
  details_without_tags: 'details_plain_text',
  favourable_default: 'favourable',
  loyalty_information: 'current_customer_rank',
  nested_product_addons: 'product_addons',
  price_details: 'price_details sell_price original_price sell_loyalty_points',
  reviews_summary: 'reviews_average_rating',
  share_details: 'share_url share_image_url',
  user_default: 'user',
};

/** Members whose name does not tell the kind of record they hold. */
const KINDS: Record<string, string> = {
  available_payment_providers: 'payment_providers',
  children: 'categories',
  consumer: 'users',
  default_color_option: 'color_options',
  favourable: 'color_options',
  pickup_store: 'stores',
};

/** Each member that is sent only on request, with the include that asks for it. */
const includeOf = new Map(
  Object.entries(ON_REQUEST).flatMap(([kind, includes]) =>
    includes
      .split(' ')
      .flatMap((include) =>
        (MEMBERS[include] ?? include)
          .split(' ')
          .map((member) => [`${kind}.${member}`, `${kind}.${include}`] as const),
      ),
  ),
);

/** Every include that this server honours. */
export const allIncludes = [...new Set(includeOf.values())];

const kindOf = (member: string) => KINDS[member] ?? (member.endsWith('s') ? member : `${member}s`);

function trimmed(value: Json, kind: string, asked: Set<string>): Json {
  if (Array.isArray(value)) return value.map((one) => trimmed(one, kind, asked));
  if (value === null || typeof value !== 'object') return value;
  const record: Json = {};
  for (const [member, inner] of Object.entries(value)) {
    const include = includeOf.get(`${kind}.${member}`);
    if (include && !asked.has(include)) continue;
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
    const asked = new Set(includes.map((name) => (name.includes('.') ? name : `${kind}.${name}`)));
    return [member, trimmed(value, kind, asked)];
  });
  return Object.fromEntries(entries);
}
