import type { Catalogue } from '../state/catalogue';

/** A single thing with a code of its own, as it lies in a shop. */
export interface Item {
  id: number;
  ref: string;
  skuId: number;
  owned: boolean;
  sold: boolean;
}

/** A list that a kiosk has put together for a customer. */
export interface DataBin {
  slugName: string;
  data: { skus: { skuId: number; qty: number }[]; status: string; closedAt: string | null };
}

const skuId = ({ skus }: Catalogue, code: string) => skus.find((sku) => sku.code === code)?.id ?? 0;

export const buildItems = (catalogue: Catalogue): Item[] => [
  { id: 1, ref: 'LV-0001', skuId: skuId(catalogue, 'JACKET-12-navy-M'), owned: false, sold: false },
  { id: 2, ref: 'LV-0002', skuId: skuId(catalogue, 'COAT-01-camel-M'), owned: false, sold: true },
  { id: 3, ref: 'LV-0003', skuId: skuId(catalogue, 'LAMP-01-mustard'), owned: true, sold: true },
];

export const buildDataBins = (catalogue: Catalogue): DataBin[] => [
  {
    slugName: 'kiosk-demo',
    data: {
      skus: ['MUG-01', 'TEAPOT-17-moss', 'CANDLE-15-ivory'].map((code, index) => ({
        skuId: skuId(catalogue, code),
        qty: index ? 1 : 2,
      })),
      status: 'open',
      closedAt: null,
    },
  },
  { slugName: 'kiosk-empty', data: { skus: [], status: 'open', closedAt: null } },
];
