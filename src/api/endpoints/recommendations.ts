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
import { endpoint, type Id, removeNulls } from '../endpoint';
import type { RequestScope } from '../scope';

interface Sample {
  /** The colour options that were already shown. */
  excludeIds?: number[];
  settings?: SystemSetting[];
}

const discovery = (settings?: SystemSetting[]) => ({
  sampleSize: 8,
  ...getQueryFromSettings(settings, 'recommendations.index.discover'),
});

const fetchSample = endpoint('fetchRecommendedColorOptions', {
  recordKey: 'colorOptions',
  isRecordValid: Array.isArray,
  request: ({ excludeIds = [], settings }: Sample) => ({
    path: ['recommendations/color_options'],
    query: {
      includes:
        'color_options.product,color_options.favourite,color_options.price_details,products.share_details',
      recommenderTypes: 'discovery',
      blacklistColorOptionIds: joinWithCommas(excludeIds) || null,
      ...discovery(settings),
    },
  }),
});

interface Discovered {
  colorOptions: ColorOption[];
  /** Fetches others than those shown so far; null when the last sample was not full. */
  next: (() => Promise<Discovered>) | null;
  count: null;
}

export async function fetchRecommendedColorOptions(
  { excludeIds = [], settings }: Sample = {},
  scope?: RequestScope,
): Promise<Discovered> {
  const { colorOptions } = await fetchSample({ excludeIds, settings }, scope);
  // A server that only repeats what was shown would be asked without end.
  const hasNew = colorOptions.some(({ id }) => !excludeIds.includes(id));
  const isFull = hasNew && colorOptions.length >= Number(discovery(settings).sampleSize);
  const shown = [...excludeIds, ...colorOptions.map(({ id }) => id)];
  return {
    colorOptions,
    next: isFull ? () => fetchRecommendedColorOptions({ excludeIds: shown, settings }, scope) : null,
    count: null,
  };
}

/** A product, a colour option or a sku that goes with another product, as the page shows it. */
export interface RecommendedItem {
  productId?: number;
  colorOptionId?: number;
  title?: string | null;
  name?: string | null;
  imageUrl?: string | null;
  url?: string | null;
  totalColorOptions: number;
  sellPrice?: Money | null;
  originalPrice?: Money | null;
  sellLoyaltyPoints?: number | null;
  favourite?: Favourite | null;
}

const imageOf = (colorOption?: { images?: Picture[] | null } | null) =>
  colorOption?.images?.[0]?.versions?.galleryMedium;

const shared = ({ name, sellPrice, originalPrice, sellLoyaltyPoints, favourite }: Json) => ({
  name,
  sellPrice,
  originalPrice,
  sellLoyaltyPoints,
  favourite,
});

const ofProduct = (product?: Product | null) => ({
  productId: product?.id,
  title: product?.title,
  url: product?.canonicalHref,
  totalColorOptions: product?.colorOptionIds?.length ?? 0,
});

function mapData({
  products = [],
  colorOptions = [],
  skus = [],
}: {
  products?: Product[];
  colorOptions?: ColorOption[];
  skus?: Sku[];
} = {}): RecommendedItem[] {
  if (skus.length) {
    return skus.map((sku) => ({
      ...shared(sku),
      ...ofProduct(sku.product),
      imageUrl: imageOf(sku.colorOption),
    }));
  }
  if (colorOptions.length) {
    return colorOptions.map((colorOption) => ({
      ...shared(colorOption),
      ...ofProduct(colorOption.product),
      colorOptionId: colorOption.id,
      imageUrl: imageOf(colorOption),
    }));
  }
  return products.map((product) => ({
    ...shared(product),
    ...ofProduct(product),
    colorOptionId: product.defaultColorOption?.id,
    imageUrl: imageOf(product.defaultColorOption),
  }));
}

interface ItemsArguments {
  product?: Product | null;
  itemType?: string;
  /** The place where the items are shown. */
  view?: string;
  page?: number;
}

/** The record to find recommendations for, in the list's item type. */
function itemsLike(itemType: string, product?: Product | null) {
  if (itemType === 'products') {
    return {
      items: product?.id,
      includes:
        'default_color_option,color_option_ids,color_options.images,color_options.favourite,price_details',
    };
  }
  if (itemType === 'skus') {
    return {
      items: product?.skus?.find(({ colorOptionId }) => colorOptionId === product.defaultColorOptionId)?.id,
      includes:
        'price_details,product,products.color_option_ids,color_option,color_options.images,color_options.favourite',
    };
  }
  return {
    items: product?.defaultColorOption?.id,
    includes: 'product,products.color_option_ids,images,price_details,color_options.favourite',
  };
}

const fetchItems = endpoint('fetchRecommendedItems', {
  isDataValid: (data) => [data?.products, data?.colorOptions, data?.skus].some(Array.isArray),
  request: ({ product, itemType = 'color_options', view = 'discover', page = 1 }: ItemsArguments) => ({
    path: ['recommendations', { itemType }],
    query: {
      page,
      ...itemsLike(itemType, product),
      ...getConfiguredQuery(`recommendations.${itemType}.${view}`),
    },
  }),
});

interface RecommendedItems {
  recommendedItems: RecommendedItem[];
  next: (() => Promise<RecommendedItems>) | null;
  count: number;
}

export async function fetchRecommendedItems(
  args: ItemsArguments = {},
  scope?: RequestScope,
): Promise<RecommendedItems> {
  const { data } = await fetchItems(args, scope);
  const { isLastPage = true, totalCount = 0 } =
    data?.[`${camelCase(args.itemType ?? 'color_options')}Pagination`] ?? {};
  const following = { ...args, page: (args.page ?? 1) + 1 };
  return {
    recommendedItems: mapData({
      products: removeNulls(data.products ?? []),
      colorOptions: removeNulls(data.colorOptions ?? []),
      skus: removeNulls(data.skus ?? []),
    }),
    next: isLastPage ? null : () => fetchRecommendedItems(following, scope),
    count: totalCount,
  };
}

export const fetchRelatedProducts = endpoint('fetchRelatedProducts', {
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
