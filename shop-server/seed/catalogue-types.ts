import type { Text } from '../wire/text';

/**
 * A product of the sample catalogue. `buildCatalogue` creates the product, its colour options and its SKUs
 * from it.
 */
export interface ProductSeed {
  code: string;
  title: Text;
  /**
   * Base name of the pictures that the server draws. The colour is appended, as in "lamp-rust", except for
   * dishes.
   */
  drawing: string;
  category: string;
  brand?: string;
  price: number | null;
  originalPrice?: number;
  priceInPoints?: number;
  colours?: ColourSeed[];
  sizes?: string[];
  details?: Text;
  detailsPlainText?: Text;
  labels?: string[];
  stock?: number | null;
  /** Fields that differ for some SKUs. The key is a colour, a size or "colour/size". */
  skuOverrides?: Record<string, Partial<SkuFields>>;
  attributes?: [Text, Text][];
  addons?: AddonSeed[];
  siblings?: { codes: string[]; title: Text; sequence: number };
  sizeGuide?: boolean;
  menuNotFilter?: string[];
  menuCodes?: string[];
}

export type ColourSeed = string | { code: string; name?: Text; hexValue?: string; pictures?: string[] };

export interface SkuFields {
  stockLevel: number | null;
  sellPrice: string | null;
  originalPrice: string;
  memberPrice: Record<string, string>;
  priceDisplayMode: 'minimum_bundle_price';
  minimumBundlePrice: string;
  upc: string;
}

export interface AddonSeed {
  id: number;
  products: string[];
  /** Ranges are `[minimum, maximum]`. Null means that there is no maximum. */
  skuCountRange?: [number, number | null];
  quantityPerSkuRange?: [number, number | null];
  totalQuantityRange?: [number, number | null];
  priceDisplay?: 'fixed' | 'increment' | 'hidden';
  sectionHeader?: boolean;
  /** Whether the sections of nested add-ons show the name of the product that they belong to. */
  showsParentName?: boolean;
  readOnly?: boolean;
  title?: [string, string];
  description?: [string, string];
  defaults?: { code: string; quantity: number }[];
  remarks?: { code: string; minCharacters: number; maxCharacters: number }[];
}
