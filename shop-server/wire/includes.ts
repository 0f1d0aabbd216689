import type { Json } from './shop-request';

/**
 * The "includes" of each kind of record: optional fields that are only sent if the request asks for them.
 * When the app starts to request another include, add it here.
 * Don't add a SKU's ID fields, such as `product_id`, because the barcode search needs them without requesting
 * any includes.
 */
const INCLUDES_BY_KIND: Record<string, string> = {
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

/** The fields that an include adds to the response, for includes whose name differs from the field names. */
const FIELDS_BY_INCLUDE: Record<string, string> = {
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

/** The kind of record that a field contains, for fields whose name doesn't match the kind. */
const KIND_BY_FIELD: Record<string, string> = {
  available_payment_providers: 'payment_providers',
  children: 'categories',
  consumer: 'users',
  default_color_option: 'color_options',
  favourable: 'color_options',
  pickup_store: 'stores',
};

/**
 * Maps each optional field to the include that adds it to the response. Both are prefixed with the kind of
 * record, as in "skus.product".
 */
const includeByField = new Map(
  Object.entries(INCLUDES_BY_KIND).flatMap(([kind, includes]) =>
    includes
      .split(' ')
      .flatMap((include) =>
        (FIELDS_BY_INCLUDE[include] ?? include)
          .split(' ')
          .map((field) => [`${kind}.${field}`, `${kind}.${include}`] as const),
      ),
  ),
);

export const allIncludes = [...new Set(includeByField.values())];

const getRecordKind = (field: string) => KIND_BY_FIELD[field] ?? (field.endsWith('s') ? field : `${field}s`);

function removeUnrequestedFields(value: Json, kind: string, requestedIncludes: Set<string>): Json {
  if (Array.isArray(value))
    return value.map((item) => removeUnrequestedFields(item, kind, requestedIncludes));
  if (value === null || typeof value !== 'object') return value;
  const record: Json = {};
  for (const [field, fieldValue] of Object.entries(value)) {
    const include = includeByField.get(`${kind}.${field}`);
    if (include && !requestedIncludes.has(include)) continue;
    record[field] = Object.hasOwn(INCLUDES_BY_KIND, getRecordKind(field))
      ? removeUnrequestedFields(fieldValue, getRecordKind(field), requestedIncludes)
      : fieldValue;
  }
  return record;
}

/**
 * Removes the optional fields that the request didn't ask for. Expects snake-case keys. The include
 * "skus.product" applies to all SKUs in the response, but "product" only applies to top-level records.
 */
export function filterByIncludes(data: Json, includes: string[]): Json {
  const entries = Object.entries(data).map(([field, value]) => {
    const kind = getRecordKind(field);
    const requestedIncludes = new Set(
      includes.map((name) => (name.includes('.') ? name : `${kind}.${name}`)),
    );
    return [field, removeUnrequestedFields(value, kind, requestedIncludes)];
  });
  return Object.fromEntries(entries);
}
