/*
 * Builds the parameters for fetching a single order, as a normal or a membership order, and for
 * the list of orders. Single orders request many related records, while the list asks for a
 * shorter selection and is paged. For a single order, `includes` and `includeGroups` are consumed:
 * the groups only decide whether payment methods are added, and a caller's own `includes` has no
 * effect.
 */
import { getPriceTemplateCode } from '../price-template';
import { createParamsBuilder, getConfiguredQuery, joinWithCommas } from './build';

/**
 * Both single-order builders start from this list, so a name added here is also requested for
 * membership orders unless it is filtered out below.
 */
const ORDER_INCLUDES = [
  'commerce_channel',
  'meta',
  'order_line_properties.color_option',
  'order_line_properties.parent_order_line_property_id',
  'order_line_properties.price_details',
  'order_line_properties.sku',
  'order_line_properties.return_info',
  'order_line_properties.related_order_line_id',
  'order_line_properties',
  'order_lines.price_details',
  'order_lines.sku',
  'order_lines.return_info',
  'orders.billing_address',
  'orders.cart_meta',
  'orders.price_details',
  'orders.return_requests',
  'payment_requests',
  'payment_requests.payment_provider',
  'products.brands',
  'products.color_option_variant_type',
  'products.size_option_variant_type',
  'return_requests.meta',
  'return_requests.return_request_lines',
  'return_request_lines.order_line_id',
  'return_request_lines.return_request_reason_id',
  'shipments',
  'shipments.courier_service',
  'shipments.delivery_address',
  'shipments.delivery_type',
  'shipments.meta',
  'shipments.order_line_properties',
  'shipments.order_lines',
  'shipments.pickup_store',
  'shipments.store',
  'skus.color_option',
  'skus.product',
  'skus.size_option',
  'stores.address',
  'stores.banner_images',
  'stores.meta',
];

/**
 * Only requested if `includeGroups` contains "checkout". Otherwise an empty array takes its place,
 * which disappears when the names are joined.
 */
const CHECKOUT_INCLUDES = [
  'available_payment_providers',
  'payment_information',
  'payment_providers.available_payment_provider_tokens',
];

/**
 * Creates a params builder for a single order. The "checkout" include group adds the order's payment methods.
 */
const createOrderParamsBuilder = (type: 'default' | 'membership', includes: string[]) =>
  createParamsBuilder(
    ({ includeGroups = [] }) => ({
      includes: joinWithCommas([includes, includeGroups.includes('checkout') ? CHECKOUT_INCLUDES : []]),
      priceTemplate: getPriceTemplateCode(type),
      ...(type === 'membership' && { type }),
    }),
    ['includes', 'includeGroups'],
  );

export const fetchOrderParams = createOrderParamsBuilder('default', ORDER_INCLUDES);
/**
 * Sends "membership" as the price template and also as `type`, which normal orders leave out. The
 * filter creates a new array, so the list for normal orders keeps "stores.meta".
 */
export const fetchOrderMemberParams = createOrderParamsBuilder(
  'membership',
  ORDER_INCLUDES.filter((name) => name !== 'stores.meta'),
);

/**
 * The configured query comes last, so the settings can replace the page size of 10 or any other
 * default.
 */
export const fetchOrdersParams = createParamsBuilder(() => ({
  includes: joinWithCommas([
    'color_options.images',
    'order_line_properties.color_option',
    'order_lines.color_option',
    'orders.price_details',
    'orders.return_requests',
    'orders.shipments',
    'return_requests.return_request_lines',
    'shipments.delivery_type',
    'shipments.order_line_properties',
    'shipments.order_lines',
    'shipments.store',
  ]),
  countless: true,
  pageSize: 10,
  priceTemplate: getPriceTemplateCode(),
  ...getConfiguredQuery('orders.index.my_orders'),
}));
