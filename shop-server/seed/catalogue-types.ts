import type { Text } from '../wire/text';

/**
 * The sample data for one product. `buildCatalogue` turns it into a product record, colour options and SKUs.
 */
export interface ProductSeed {
  code: string;
  title: Text;
  /**
   * Name of the product's picture, which the server draws. If the product has colours, the colour code is
   * appended, as in "lamp-rust".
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
  /** Overrides for some of the SKUs. Each key is a colour, a size or "colour/size". */
  skuOverrides?: Record<string, Partial<SkuFields>>;
  attributes?: [Text, Text][];
  addons?: AddonSeed[];
  siblings?: { codes: string[]; title: Text; sequence: number };
  hasSizeGuide?: boolean;
  /** Codes of the channels that hide the product. */
  menuNotFilter?: string[];
  /** Codes of the menus that contain the dish. */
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
  /**
   * How many different SKUs customers can select. All ranges are `[minimum, maximum]`, and null means no
   * maximum.
   */
  skuCountRange?: [number, number | null];
  quantityPerSkuRange?: [number, number | null];
  totalQuantityRange?: [number, number | null];
  priceDisplay?: 'fixed' | 'increment' | 'hidden';
  sectionHeader?: boolean;
  /** Whether the sections of nested add-ons show the name of the add-on that they belong to. */
  showsParentName?: boolean;
  readOnly?: boolean;
  title?: [string, string];
  description?: [string, string];
  defaults?: { code: string; quantity: number }[];
  remarks?: { code: string; minCharacters: number; maxCharacters: number }[];
}
