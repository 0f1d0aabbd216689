/*
 * Fetches a discovery sample of colour options, items that match a product, and a paged list of
 * related products. The discovery sample has no page numbers: each `next` sends the IDs collected
 * so far, for the server to leave out. Matching items can arrive as products, colour options or
 * SKUs, and `mapData` converts them to one row format. For the first two kinds, values from the
 * settings replace the defaults in the code.
 */
import { __CONF__ } from '@/core/config';
import { camelCase } from '@/core/key-case';
import type {
  ColorOption,
  Favourite,
  Json,
  Money,
  Picture,
  Product,
  Sku,
  SystemSetting,
} from '@/core/records';
import { getConfiguredQuery, getQueryFromSettings, joinWithCommas } from '../builders/build';
import { createEndpoint, type Id, removeNulls } from '../endpoint';
import type { RequestScope } from '../scope';

interface DiscoveryArguments {
  /** IDs of the colour options that were already recommended. */
  excludeIds?: number[];
  settings?: SystemSetting[];
}

/**
 * The settings are spread last, so a configured sample size replaces 8. Both the request and the
 * check for further samples use this function, because they must agree on the size.
 */
const getDiscoveryQuery = (settings?: SystemSetting[]) => ({
  sampleSize: 8,
  ...getQueryFromSettings(settings, 'recommendations.index.discover'),
});

const fetchColorOptionSample = createEndpoint('fetchRecommendedColorOptions', {
  recordKey: 'colorOptions',
  isRecordValid: Array.isArray,
  // If there are no IDs to exclude, `||` turns the empty string into null.
  request: ({ excludeIds = [], settings }: DiscoveryArguments) => ({
    path: ['recommendations/color_options'],
    query: {
      includes:
        'color_options.product,color_options.favourite,color_options.price_details,products.share_details',
      recommenderTypes: 'discovery',
      blacklistColorOptionIds: joinWithCommas(excludeIds) || null,
      ...getDiscoveryQuery(settings),
    },
  }),
});

interface DiscoveryPage {
  colorOptions: ColorOption[];
  /** Fetches more colour options, excluding those already recommended. Null if there are none left. */
  next: (() => Promise<DiscoveryPage>) | null;
  /**
   * Always null, unlike the count in `RecommendedItemsPage`.
   */
  count: null;
}

export async function fetchRecommendedColorOptions(
  { excludeIds = [], settings }: DiscoveryArguments = {},
  scope?: RequestScope,
): Promise<DiscoveryPage> {
  const { colorOptions } = await fetchColorOptionSample({ excludeIds, settings }, scope);
  // Stop if the server only repeats earlier colour options. Otherwise, the list would keep loading them
  // forever.
  const hasNewItems = colorOptions.some(({ id }) => !excludeIds.includes(id));
  // A sample smaller than requested means that nothing is left. With the default size of 8, a
  // response with 8 items, one of them new, allows another request, while a response with 7 new
  // items ends the list. If the configured size isn't numeric, the comparison with NaN is false
  // and the list ends after this sample.
  const hasMore = hasNewItems && colorOptions.length >= Number(getDiscoveryQuery(settings).sampleSize);
  // Collects the IDs of all samples, not just of the latest one. After two samples of 8, the third
  // request excludes 16 IDs. Without the older ones, the server could return the first sample
  // again.
  const recommendedIds = [...excludeIds, ...colorOptions.map(({ id }) => id)];
  return {
    colorOptions,
    next: hasMore
      ? () => fetchRecommendedColorOptions({ excludeIds: recommendedIds, settings }, scope)
      : null,
    count: null,
  };
}

/** A recommended product, colour option or SKU, in a common format for lists. */
export interface RecommendedItem {
  productId?: number;
  /**
   * Missing for SKUs, because `mapData` sets it only for colour options and products.
   */
  colorOptionId?: number;
  /**
   * Comes from the product, whereas `name` comes from the recommended record itself.
   */
  title?: string | null;
  name?: string | null;
  imageUrl?: string | null;
  url?: string | null;
  /**
   * 0 if the product or its list of colour options is missing.
   */
  totalColorOptions: number;
  sellPrice?: Money | null;
  originalPrice?: Money | null;
  sellLoyaltyPoints?: number | null;
  favourite?: Favourite | null;
}

/**
 * Uses only the first image. The result is undefined if the colour option, its images or the
 * medium version is missing.
 */
const getImageUrl = (colorOption?: { images?: Picture[] | null } | null) =>
  colorOption?.images?.[0]?.versions?.galleryMedium;

/**
 * The parameter is loosely typed because SKUs, colour options and products are all passed in.
 */
const getSharedFields = ({ name, sellPrice, originalPrice, sellLoyaltyPoints, favourite }: Json) => ({
  name,
  sellPrice,
  originalPrice,
  sellLoyaltyPoints,
  favourite,
});

/**
 * The product can be missing from a SKU or colour option. The item then has no ID, title or URL,
 * but is still listed.
 */
const getProductFields = (product?: Product | null) => ({
  productId: product?.id,
  title: product?.title,
  url: product?.canonicalHref,
  totalColorOptions: product?.colorOptionIds?.length ?? 0,
});

/**
 * Converts the server's records to list items. Uses only the first list that isn't empty, in this order:
 * SKUs, colour options, products.
 */
function mapData({
  products = [],
  colorOptions = [],
  skus = [],
}: {
  products?: Product[];
  colorOptions?: ColorOption[];
  skus?: Sku[];
} = {}): RecommendedItem[] {
  // Tests the length because `fetchRecommendedItems` passes an empty array for each list that the
  // response lacks.
  if (skus.length) {
    return skus.map((sku) => ({
      ...getSharedFields(sku),
      ...getProductFields(sku.product),
      imageUrl: getImageUrl(sku.colorOption),
    }));
  }
  if (colorOptions.length) {
    return colorOptions.map((colorOption) => ({
      ...getSharedFields(colorOption),
      ...getProductFields(colorOption.product),
      colorOptionId: colorOption.id,
      imageUrl: getImageUrl(colorOption),
    }));
  }
  // Also handles a response without any records, which gives an empty list. The image and the
  // colour option ID come from the product's default colour option.
  return products.map((product) => ({
    ...getSharedFields(product),
    ...getProductFields(product),
    colorOptionId: product.defaultColorOption?.id,
    imageUrl: getImageUrl(product.defaultColorOption),
  }));
}

interface RecommendedItemsArguments {
  product?: Product | null;
  itemType?: string;
  /** Name of the view that shows the items. The settings can contain a separate query for each view. */
  view?: string;
  page?: number;
}

/**
 * Builds the query for recommendations that match a product. Depending on the item type, `items` is the ID of
 * the product, of its SKU or of its colour option.
 */
function buildRecommendedItemsQuery(itemType: string, product?: Product | null) {
  if (itemType === 'products') {
    return {
      items: product?.id,
      includes:
        'default_color_option,color_option_ids,color_options.images,color_options.favourite,price_details',
    };
  }
  if (itemType === 'skus') {
    // Picks the first SKU in the product's default colour. If that colour option has the ID 7,
    // this is the first SKU whose `colorOptionId` is 7. Without such a SKU, `items` is undefined.
    return {
      items: product?.skus?.find(({ colorOptionId }) => colorOptionId === product.defaultColorOptionId)?.id,
      includes:
        'price_details,product,products.color_option_ids,color_option,color_options.images,color_options.favourite',
    };
  }
  // Handles 'color_options' and also any item type that isn't listed above.
  return {
    items: product?.defaultColorOption?.id,
    includes: 'product,products.color_option_ids,images,price_details,color_options.favourite',
  };
}

const fetchRecommendedRecords = createEndpoint('fetchRecommendedItems', {
  // Which list the response contains depends on the item type, so one array is enough.
  isDataValid: (data) => [data?.products, data?.colorOptions, data?.skus].some(Array.isArray),
  request: ({
    product,
    itemType = 'color_options',
    view = 'discover',
    page = 1,
  }: RecommendedItemsArguments) => ({
    path: ['recommendations', { itemType }],
    query: {
      page,
      ...buildRecommendedItemsQuery(itemType, product),
      ...getConfiguredQuery(`recommendations.${itemType}.${view}`),
    },
  }),
});

interface RecommendedItemsPage {
  recommendedItems: RecommendedItem[];
  next: (() => Promise<RecommendedItemsPage>) | null;
  count: number;
}

export async function fetchRecommendedItems(
  args: RecommendedItemsArguments = {},
  scope?: RequestScope,
): Promise<RecommendedItemsPage> {
  const { data } = await fetchRecommendedRecords(args, scope);
  // The key follows the item type: 'color_options' gives `colorOptionsPagination`. Without
  // pagination data, the page counts as the last one, so that a list can't go on loading without
  // end.
  const { isLastPage = true, totalCount = 0 } =
    data?.[`${camelCase(args.itemType ?? 'color_options')}Pagination`] ?? {};
  // Keeps the product, item type and view, and changes only the page. A missing page counts as 1,
  // so page 2 follows.
  const nextArgs = { ...args, page: (args.page ?? 1) + 1 };
  return {
    recommendedItems: mapData({
      products: removeNulls(data.products ?? []),
      colorOptions: removeNulls(data.colorOptions ?? []),
      skus: removeNulls(data.skus ?? []),
    }),
    next: isLastPage ? null : () => fetchRecommendedItems(nextArgs, scope),
    count: totalCount,
  };
}

export const fetchRelatedProducts = createEndpoint('fetchRelatedProducts', {
  listKey: 'products',
  request: ({ productId, userId, page = 1 }: { productId?: Id; userId?: Id; page?: number }) => ({
    path: ['recommendations/products'],
    query: {
      includes: joinWithCommas([
        'products.default_color_option',
        'color_options.images',
        'color_options.favourite',
        'color_options.price_details',
        'products.color_option_ids',
        'products.brands',
      ]),
      recommendationType: 'product',
      pageSize: __CONF__['API.V2.RECOMMENDATIONS.PRODUCT.PRODUCT_DETAIL.PAGE_SIZE.MOBILE'],
      userId,
      productId,
      page,
    },
  }),
});
