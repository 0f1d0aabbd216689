/*
 * Expands product seeds into three flat arrays of products, colour options and SKUs that refer to
 * each other by numeric ID, and builds lookup maps over them. Every seed goes through one function
 * that adds a product with its colour options and SKUs; the membership product takes the same path
 * and then has its SKUs overwritten. IDs come from the current array lengths, so the order in
 * which seeds are added decides them, and removing records during the build would produce
 * duplicates. The maps hold the same objects as the arrays, so a stock change made through a map
 * also shows in the array.
 */
import { addonProducts, teaSetProducts } from '../seed/addon-products';
import type { AddonSeed, ColourSeed, ProductSeed, SkuFields } from '../seed/catalogue-types';
import { getDescription } from '../seed/descriptions';
import { generateProducts, plainProducts } from '../seed/plain-products';
import { kitchenChannelCodes } from '../seed/reference';
import { specialProducts } from '../seed/special-products';
import { type Brand, brands, findColour, getCategoryPath } from '../seed/taxonomy';
import { buildText, defineText, escapeHtml, formatAmount, type Text } from '../wire/text';

export interface Product {
  id: number;
  code: string;
  title: Text;
  details: Text;
  detailsPlainText: Text;
  /** Department code. Empty for add-ons and memberships, which have no department. */
  department: string;
  category: string;
  brands: Brand[];
  labels: string[];
  sellPrice: string;
  originalPrice: string;
  sellLoyaltyPoints: number | null;
  /**
   * Contains the colour for dishes and for products without a department, and the size when the
   * first size is "OS".
   */
  hideVariants: ('colorOption' | 'sizeOption')[];
  attributes: [Text, Text][];
  addons: AddonSeed[];
  siblings: ProductSeed['siblings'];
  sizeGuide: boolean;
}

export interface ColorOption {
  id: number;
  productId: number;
  code: string;
  name: Text;
  hexValue: string;
  pictures: string[];
  swatch: string;
}

export interface Sku {
  id: number;
  code: string;
  productId: number;
  /**
   * Set even for products without colours, because those still get one colour option with the code
   * "none".
   */
  colorOptionId: number;
  sizeCode: string;
  /**
   * Null means that stock isn't counted: the cart's oversold check skips the SKU, and placing or
   * releasing an order leaves the value alone.
   */
  stockLevel: number | null;
  sellPrice: string | null;
  originalPrice: string;
  sellLoyaltyPoints: number | null;
  notAllowedToCheckout: boolean;
  /**
   * Whether the SKU is still sold. Discontinued SKUs are hidden from the catalogue, but stay in carts and
   * orders.
   */
  active: boolean;
  upc: string;
  memberPrice: Record<string, string>;
  priceDisplayMode: 'minimum_bundle_price' | null;
  minimumBundlePrice: string | null;
  menuNotFilter: string[];
  menuCodeFilter: string[];
  /**
   * Present only on the membership product's SKUs. Paying for an order applies the tier of each
   * main line whose SKU has this field.
   */
  membershipTierLogic?: TierLogic;
}

export interface TierLogic {
  type: 'upgrade' | 'extend';
  fromCustomerRankCodes: string[];
  toCustomerRankCode: string;
  /**
   * Empty for tiers that have no price in points.
   */
  trigger: { loyaltyPoints?: number };
  reward: { extendPeriod: string };
}

export interface Catalogue {
  products: Product[];
  colorOptions: ColorOption[];
  skus: Sku[];
}

/**
 * Keeps the array order within each group. A product without items has no entry, so a lookup gives
 * undefined and not an empty array.
 */
const groupByProduct = <Item extends { productId: number }>(items: Item[]) => {
  const groups = new Map<number, Item[]>();
  for (const item of items) groups.set(item.productId, [...(groups.get(item.productId) ?? []), item]);
  return groups;
};

const indexById = <Item extends { id: number }>(items: Item[]) =>
  new Map(items.map((item) => [item.id, item]));

/**
 * Creates maps for looking up catalogue records. Don't change the records' IDs and codes afterwards, because
 * they are the keys of these maps.
 */
export const createCatalogueIndex = ({ products, colorOptions, skus }: Catalogue) => ({
  productById: indexById(products),
  productByCode: new Map(products.map((product) => [product.code, product])),
  colorOptionById: indexById(colorOptions),
  skuById: indexById(skus),
  colorOptionsByProduct: groupByProduct(colorOptions),
  skusByProduct: groupByProduct(skus),
});

/**
 * Escapes the translated text before wrapping it, so that special characters in a description
 * can't be read as markup.
 */
const toHtmlParagraph = (text: Text) => buildText((translate) => `<p>${escapeHtml(translate(text))}</p>`);

/**
 * Takes each field from the colour seed first, then from the preset colour, then from a fallback
 * based on the product. With the drawing "mug" and the code "red", the pictures are mug-red,
 * mug-red-2 and mug-red-3; without a code they are mug, mug-2 and mug-3.
 */
const createColourFields = (seed: ColourSeed, product: ProductSeed) => {
  const colourSeed = typeof seed === 'string' ? { code: seed } : seed;
  const presetColour = findColour(colourSeed.code);
  const pictureName = colourSeed.code ? `${product.drawing}-${colourSeed.code}` : product.drawing;
  return {
    code: colourSeed.code || 'none',
    name: colourSeed.name ?? presetColour?.name ?? product.title,
    hexValue: colourSeed.hexValue ?? presetColour?.hexValue ?? 'NO_HEX',
    pictures: colourSeed.pictures ?? [pictureName, `${pictureName}-2`, `${pictureName}-3`],
    swatch: colourSeed.pictures?.[0] ?? (presetColour ? `swatch-${colourSeed.code}` : pictureName),
  };
};

/** Returns a stock level that differs between SKUs, but is the same after every reset. */
const getDefaultStockLevel = (id: number) => 8 + ((id * 7) % 40);

/**
 * Adds one product, one colour option per colour and one SKU per combination of colour and size,
 * so two colours in three sizes give six SKUs. The first IDs are 1001, 2001 and 5001.
 */
function addProduct(catalogue: Catalogue, seed: ProductSeed) {
  const id = 1001 + catalogue.products.length;
  const [department = ''] = getCategoryPath(seed.category);
  // Products without a department count as dishes too, so by default they have no stock limit and
  // aren't hidden from the food channels.
  const isDish = department === 'kitchen' || !department;
  const colours = seed.colours ?? [{ code: '', name: seed.title }];
  const sizes = seed.sizes ?? ['OS'];
  const price = formatAmount(seed.price ?? 0);
  const detailsPlainText = seed.detailsPlainText ?? getDescription(seed.drawing);
  catalogue.products.push({
    id,
    code: seed.code,
    title: seed.title,
    detailsPlainText,
    details: seed.details ?? toHtmlParagraph(detailsPlainText),
    department,
    category: seed.category,
    brands: brands.filter(({ name }) => name === seed.brand),
    labels: seed.labels ?? [],
    sellPrice: price,
    originalPrice: formatAmount(seed.originalPrice ?? seed.price ?? 0),
    sellLoyaltyPoints: seed.priceInPoints ?? null,
    hideVariants: [
      ...(isDish ? (['colorOption'] as const) : []),
      ...(sizes[0] === 'OS' ? (['sizeOption'] as const) : []),
    ],
    attributes: seed.attributes ?? [],
    addons: seed.addons ?? [],
    siblings: seed.siblings,
    sizeGuide: !!seed.hasSizeGuide,
  });
  for (const colour of colours) {
    const colorOption = {
      id: 2001 + catalogue.colorOptions.length,
      productId: id,
      ...createColourFields(colour, seed),
    };
    catalogue.colorOptions.push(colorOption);
    for (const size of sizes) {
      // Later spreads win: an override for the exact colour and size beats one for the size, which
      // beats one for the colour. For products without colours, the colour part of the key is
      // "none".
      const skuOverrides = {
        ...seed.skuOverrides?.[colorOption.code],
        ...seed.skuOverrides?.[size],
        ...seed.skuOverrides?.[`${colorOption.code}/${size}`],
      } satisfies Partial<SkuFields>;
      const skuId = 5001 + catalogue.skus.length;
      // Stock and sell price are compared with undefined because null is a meaningful value that a
      // nullish fallback would discard. Without any seeded stock, SKU 5001 gets 8 + (35007 % 40) =
      // 15. The SKU code only includes a colour or size if there are several to choose from.
      catalogue.skus.push({
        id: skuId,
        code: [
          seed.code,
          ...(colours.length > 1 ? [colorOption.code] : []),
          ...(sizes.length > 1 ? [size] : []),
        ].join('-'),
        productId: id,
        colorOptionId: colorOption.id,
        sizeCode: size,
        stockLevel:
          skuOverrides.stockLevel !== undefined
            ? skuOverrides.stockLevel
            : seed.stock !== undefined
              ? seed.stock
              : isDish
                ? null
                : getDefaultStockLevel(skuId),
        sellPrice: skuOverrides.sellPrice !== undefined ? skuOverrides.sellPrice : price,
        originalPrice: skuOverrides.originalPrice ?? formatAmount(seed.originalPrice ?? seed.price ?? 0),
        sellLoyaltyPoints: seed.priceInPoints ?? null,
        notAllowedToCheckout: false,
        active: true,
        upc: skuOverrides.upc ?? '',
        memberPrice: skuOverrides.memberPrice ?? {},
        priceDisplayMode: skuOverrides.priceDisplayMode ?? null,
        minimumBundlePrice: skuOverrides.minimumBundlePrice ?? null,
        // Hide non-food products in the channels that sell food.
        menuNotFilter: seed.menuNotFilter ?? (isDish ? [] : kitchenChannelCodes),
        menuCodeFilter: isDish ? (seed.menuCodes ?? ['all_day']) : [],
      });
    }
  }
}

const membershipTitle = defineText('Lanvoy membership', 'Lanvoy 會籍');

/**
 * The position in this list links each tier to its colour option and SKU.
 */
const membershipTiers: [code: string, name: Text, price: number, logic: TierLogic][] = [
  [
    'MEMBER-SILVER',
    defineText('Upgrade to Silver', '升級至銀級'),
    100,
    createTierLogic('upgrade', 'base', 'silver'),
  ],
  [
    'MEMBER-GOLD',
    defineText('Upgrade to Gold', '升級至金級'),
    300,
    createTierLogic('upgrade', 'silver', 'gold'),
  ],
  [
    'MEMBER-SILVER-YEAR',
    defineText('One more year of Silver', '銀級續會一年'),
    80,
    createTierLogic('extend', 'silver', 'silver'),
  ],
  [
    'MEMBER-SILVER-POINTS',
    defineText('One more year of Silver for points', '以積分續會銀級一年'),
    0,
    createTierLogic('extend', 'silver', 'silver', 2000),
  ],
  [
    'MEMBER-BLACK',
    defineText('Upgrade to Black', '升級至黑卡級'),
    900,
    createTierLogic('upgrade', 'gold', 'black'),
  ],
];

function createTierLogic(
  type: TierLogic['type'],
  fromRank: string,
  toRank: string,
  loyaltyPoints?: number,
): TierLogic {
  return {
    type,
    fromCustomerRankCodes: [fromRank],
    toCustomerRankCode: toRank,
    trigger: loyaltyPoints ? { loyaltyPoints } : {},
    reward: { extendPeriod: '12M' },
  };
}

/**
 * Adds the membership product, which has one SKU for each upgrade or renewal. It is only sold in the
 * membership channel.
 */
function addMembershipProduct(catalogue: Catalogue) {
  // Each tier becomes a colour with an empty code, so at this point all the new SKUs share the
  // code "membership-none" and the price 100.
  addProduct(catalogue, {
    code: 'membership',
    title: membershipTitle,
    drawing: 'membership',
    category: '',
    price: 100,
    colours: membershipTiers.map(([, name]) => ({ code: '', name, pictures: ['slide-membership'] })),
    detailsPlainText: defineText(
      'Better prices, earlier sales and a gift on your birthday.',
      '尊享優惠價、優先減價及生日禮物。',
    ),
  });
  // Relies on the membership SKUs being the last ones added, with one size per tier. The slice is
  // a new array, but its items are the catalogue's own SKU objects.
  catalogue.skus.slice(-membershipTiers.length).forEach((sku, index) => {
    const [code, , price, membershipTierLogic] = membershipTiers[index] as (typeof membershipTiers)[number];
    const priceInPoints = membershipTierLogic.trigger.loyaltyPoints ?? null;
    // Also clears the "all_day" menu code that the SKUs received for having no department.
    Object.assign(sku, {
      code,
      sellPrice: formatAmount(price),
      originalPrice: formatAmount(price),
      sellLoyaltyPoints: priceInPoints,
      menuCodeFilter: [],
      membershipTierLogic,
    });
  });
}

export function buildCatalogue(generatedProductCount: number): Catalogue {
  const catalogue: Catalogue = { products: [], colorOptions: [], skus: [] };
  for (const seed of [...specialProducts, ...plainProducts, ...addonProducts]) addProduct(catalogue, seed);
  addMembershipProduct(catalogue);
  // Generated products come last, so changing their number doesn't shift the IDs of the other
  // records.
  for (const seed of [...teaSetProducts, ...generateProducts(generatedProductCount)])
    addProduct(catalogue, seed);
  return catalogue;
}
