import type { Catalogue } from '../state/catalogue';

/** A single physical item with its own QR code, such as one particular jacket in a store. */
export interface TaggedItem {
  id: number;
  ref: string;
  skuId: number;
  owned: boolean;
  sold: boolean;
}

/** A shopping list from a kiosk in a store. Customers scan its QR code to add the products to their cart. */
export interface DataBin {
  slugName: string;
  data: { skus: { skuId: number; qty: number }[]; status: string; closedAt: string | null };
}

const findSkuId = ({ skus }: Catalogue, code: string) => skus.find((sku) => sku.code === code)?.id ?? 0;

export const buildTaggedItems = (catalogue: Catalogue): TaggedItem[] => [
  { id: 1, ref: 'LV-0001', skuId: findSkuId(catalogue, 'JACKET-12-navy-M'), owned: false, sold: false },
  { id: 2, ref: 'LV-0002', skuId: findSkuId(catalogue, 'COAT-01-camel-M'), owned: false, sold: true },
  { id: 3, ref: 'LV-0003', skuId: findSkuId(catalogue, 'LAMP-01-mustard'), owned: true, sold: true },
];

export const buildDataBins = (catalogue: Catalogue): DataBin[] => [
  {
    slugName: 'kiosk-demo',
    data: {
      skus: ['MUG-01', 'TEAPOT-17-moss', 'CANDLE-15-ivory'].map((code, index) => ({
        skuId: findSkuId(catalogue, code),
        qty: index ? 1 : 2,
      })),
      status: 'open',
      closedAt: null,
    },
  },
  { slugName: 'kiosk-empty', data: { skus: [], status: 'open', closedAt: null } },
];
