import { addonProducts, teaSetProducts } from '../seed/addon-products';
import type { AddonSeed, ColourSeed, ProductSeed, SkuFields } from '../seed/catalogue-types';
import { getDescription } from '../seed/descriptions';
import { generatedProducts, plainProducts } from '../seed/plain-products';
import { specialProducts } from '../seed/products';
import { kitchenChannels } from '../seed/reference';
import { type Brand, brands, colourOf, pathOf } from '../seed/taxonomy';
import { buildText, defineText, escapeHtml, formatAmount, type Text } from '../wire/text';

export interface Product {
  id: number;
  code: string;
  title: Text;
  details: Text;
  detailsPlainText: Text;
  /** Empty for what is sold as part of other products only. */
  department: string;
  category: string;
  brands: Brand[];
  labels: string[];
  sellPrice: string;
  originalPrice: string;
  sellLoyaltyPoints: number | null;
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
  colorOptionId: number;
  sizeCode: string;
  stockLevel: number | null;
  sellPrice: string | null;
  originalPrice: string;
  sellLoyaltyPoints: number | null;
  notAllowedToCheckout: boolean;
  /** A withdrawn sku is no longer listed, but stays in carts and orders. */
  active: boolean;
  upc: string;
  memberPrice: Record<string, string>;
  priceDisplayMode: 'minimum_bundle_price' | null;
  minimumBundlePrice: string | null;
  menuNotFilter: string[];
  menuCodeFilter: string[];
  membershipTierLogic?: TierLogic;
}

export interface TierLogic {
  type: 'upgrade' | 'extend';
  fromCustomerRankCodes: string[];
  toCustomerRankCode: string;
  trigger: { loyaltyPoints?: number };
  reward: { extendPeriod: string };
}

export interface Catalogue {
  products: Product[];
  colorOptions: ColorOption[];
  skus: Sku[];
}

const grouped = <Item extends { productId: number }>(items: Item[]) => {
  const groups = new Map<number, Item[]>();
  for (const item of items) groups.set(item.productId, [...(groups.get(item.productId) ?? []), item]);
  return groups;
};

const byId = <Item extends { id: number }>(items: Item[]) => new Map(items.map((item) => [item.id, item]));

/** Finds parts of the catalogue quickly; the records themselves may be changed, their ids may not. */
export const indexOf = ({ products, colorOptions, skus }: Catalogue) => ({
  product: byId(products),
  productByCode: new Map(products.map((product) => [product.code, product])),
  colorOption: byId(colorOptions),
  sku: byId(skus),
  colorOptionsOf: grouped(colorOptions),
  skusOf: grouped(skus),
});

const plainHtml = (text: Text) => buildText((say) => `<p>${escapeHtml(say(text))}</p>`);

const colourFields = (seed: ColourSeed, product: ProductSeed) => {
  const given = typeof seed === 'string' ? { code: seed } : seed;
  const known = colourOf(given.code);
  const name = given.code ? `${product.drawing}-${given.code}` : product.drawing;
  return {
    code: given.code || 'none',
    name: given.name ?? known?.name ?? product.title,
    hexValue: given.hexValue ?? known?.hexValue ?? 'NO_HEX',
    pictures: given.pictures ?? [name, `${name}-2`, `${name}-3`],
    swatch: given.pictures?.[0] ?? (known ? `swatch-${given.code}` : name),
  };
};

/** Stock levels that vary by sku and are the same after every reset. */
const usualStock = (id: number) => 8 + ((id * 7) % 40);

function addProduct(catalogue: Catalogue, seed: ProductSeed) {
  const id = 1001 + catalogue.products.length;
  const [department = ''] = pathOf(seed.category);
  const dish = department === 'kitchen' || !department;
  const colours = seed.colours ?? [{ code: '', name: seed.title }];
  const sizes = seed.sizes ?? ['OS'];
  const price = formatAmount(seed.price ?? 0);
  const detailsPlainText = seed.detailsPlainText ?? getDescription(seed.drawing);
  catalogue.products.push({
    id,
    code: seed.code,
    title: seed.title,
    detailsPlainText,
    details: seed.details ?? plainHtml(detailsPlainText),
    department,
    category: seed.category,
    brands: brands.filter(({ name }) => name === seed.brand),
    labels: seed.labels ?? [],
    sellPrice: price,
    originalPrice: formatAmount(seed.originalPrice ?? seed.price ?? 0),
    sellLoyaltyPoints: seed.points ?? null,
    hideVariants: [
      ...(dish ? (['colorOption'] as const) : []),
      ...(sizes[0] === 'OS' ? (['sizeOption'] as const) : []),
    ],
    attributes: seed.attributes ?? [],
    addons: seed.addons ?? [],
    siblings: seed.siblings,
    sizeGuide: !!seed.sizeGuide,
  });
  for (const colour of colours) {
    const option = { id: 2001 + catalogue.colorOptions.length, productId: id, ...colourFields(colour, seed) };
    catalogue.colorOptions.push(option);
    for (const size of sizes) {
      const own = {
        ...seed.skus?.[option.code],
        ...seed.skus?.[size],
        ...seed.skus?.[`${option.code}/${size}`],
      } satisfies Partial<SkuFields>;
      const skuId = 5001 + catalogue.skus.length;
      catalogue.skus.push({
        id: skuId,
        code: [
          seed.code,
          ...(colours.length > 1 ? [option.code] : []),
          ...(sizes.length > 1 ? [size] : []),
        ].join('-'),
        productId: id,
        colorOptionId: option.id,
        sizeCode: size,
        stockLevel:
          own.stockLevel !== undefined
            ? own.stockLevel
            : seed.stock !== undefined
              ? seed.stock
              : dish
                ? null
                : usualStock(skuId),
        sellPrice: own.sellPrice !== undefined ? own.sellPrice : price,
        originalPrice: own.originalPrice ?? formatAmount(seed.originalPrice ?? seed.price ?? 0),
        sellLoyaltyPoints: seed.points ?? null,
        notAllowedToCheckout: false,
        active: true,
        upc: own.upc ?? '',
        memberPrice: own.memberPrice ?? {},
        priceDisplayMode: own.priceDisplayMode ?? null,
        minimumBundlePrice: own.minimumBundlePrice ?? null,
        // A restaurant has no goods of the shop to hand out.
        menuNotFilter: seed.menuNotFilter ?? (dish ? [] : kitchenChannels),
        menuCodeFilter: dish ? (seed.menuCodes ?? ['all_day']) : [],
      });
    }
  }
}

const membershipTitle = defineText('Lanvoy membership', 'Lanvoy 會籍');

const tiers: [code: string, name: Text, price: number, logic: TierLogic][] = [
  ['MEMBER-SILVER', defineText('Upgrade to Silver', '升級至銀級'), 100, tier('upgrade', 'base', 'silver')],
  ['MEMBER-GOLD', defineText('Upgrade to Gold', '升級至金級'), 300, tier('upgrade', 'silver', 'gold')],
  [
    'MEMBER-SILVER-YEAR',
    defineText('One more year of Silver', '銀級續會一年'),
    80,
    tier('extend', 'silver', 'silver'),
  ],
  [
    'MEMBER-SILVER-POINTS',
    defineText('One more year of Silver for points', '以積分續會銀級一年'),
    0,
    tier('extend', 'silver', 'silver', 2000),
  ],
  ['MEMBER-BLACK', defineText('Upgrade to Black', '升級至黑卡級'), 900, tier('upgrade', 'gold', 'black')],
];

function tier(type: TierLogic['type'], from: string, to: string, loyaltyPoints?: number): TierLogic {
  return {
    type,
    fromCustomerRankCodes: [from],
    toCustomerRankCode: to,
    trigger: loyaltyPoints ? { loyaltyPoints } : {},
    reward: { extendPeriod: '12M' },
  };
}

/** One product whose skus are the steps between the ranks; the membership channel alone sells it. */
function addMembership(catalogue: Catalogue) {
  addProduct(catalogue, {
    code: 'membership',
    title: membershipTitle,
    drawing: 'membership',
    category: '',
    price: 100,
    colours: tiers.map(([, name]) => ({ code: '', name, pictures: ['slide-membership'] })),
    detailsPlainText: defineText(
      'Better prices, earlier sales and a gift on your birthday.',
      '尊享優惠價、優先減價及生日禮物。',
    ),
  });
  catalogue.skus.slice(-tiers.length).forEach((sku, index) => {
    const [code, , price, membershipTierLogic] = tiers[index] as (typeof tiers)[number];
    const points = membershipTierLogic.trigger.loyaltyPoints ?? null;
    Object.assign(sku, {
      code,
      sellPrice: formatAmount(price),
      originalPrice: formatAmount(price),
      sellLoyaltyPoints: points,
      menuCodeFilter: [],
      membershipTierLogic,
    });
  });
}

export function buildCatalogue(more: number): Catalogue {
  const catalogue: Catalogue = { products: [], colorOptions: [], skus: [] };
  for (const seed of [...specialProducts, ...plainProducts, ...addonProducts]) addProduct(catalogue, seed);
  addMembership(catalogue);
  for (const seed of [...teaSetProducts, ...generatedProducts(more)]) addProduct(catalogue, seed);
  return catalogue;
}
