import type { Text } from '../wire/text';

/** One line of the sample catalogue; `buildCatalogue` makes product, colour options and skus of it. */
export interface ProductSeed {
  code: string;
  title: Text;
  /** What the server draws for it; dishes have no colour. */
  drawing: string;
  category: string;
  brand?: string;
  price: number | null;
  originalPrice?: number;
  points?: number;
  colours?: ColourSeed[];
  sizes?: string[];
  details?: Text;
  detailsPlainText?: Text;
  labels?: string[];
  stock?: number | null;
  /** What single skus have that the others lack, by "colour/size" or by one of the two. */
  skus?: Record<string, Partial<SkuFields>>;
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
  /** Different skus, units of one sku, units in all: each [least, most]. */
  skus?: [number, number | null];
  each?: [number, number | null];
  total?: [number, number | null];
  price?: 'fixed' | 'increment' | 'hidden';
  sectionHeader?: boolean;
  /** Sections nested under its rows name the row. */
  entangled?: boolean;
  readOnly?: boolean;
  title?: [string, string];
  description?: [string, string];
  defaults?: { code: string; quantity: number }[];
  remarks?: { code: string; minCharacters: number; maxCharacters: number }[];
}
