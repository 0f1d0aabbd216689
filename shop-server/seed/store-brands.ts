/*
 * Lists the store brands with a name and a badge drawn from a background colour and SVG path data.
 */
import { createBadgeUrl } from '../wire/svg';
import { defineText, type Text } from '../wire/text';

interface StoreBrand {
  /**
   * The same codes are the choices of the `store.brand` field and the keys of `brandNamesByCode`
   * in the store data, so a new brand needs an entry there too.
   */
  code: string;
  name: Text;
  logo: string;
}

export const storeBrands: StoreBrand[] = [
  {
    code: 'lanvoy',
    name: defineText('Lanvoy', 'Lanvoy'),
    logo: createBadgeUrl(
      '#9a3b26',
      '<path d="M24 17v-1.5a3 3 0 1 0-3-3M24 17 11 27.5c-2 1.7-.9 4.5 1.5 4.5h23c2.4 0 3.5-2.8 1.5-4.5Z"/>',
    ),
  },
  {
    code: 'lanvoy_home',
    name: defineText('Lanvoy Home', 'Lanvoy 家品'),
    logo: createBadgeUrl('#2f5d50', '<path d="M18 12h12l5 13H13ZM24 25v9M17 36h14"/>'),
  },
  {
    code: 'lanvoy_kitchen',
    name: defineText('Lanvoy Kitchen', 'Lanvoy 廚房'),
    logo: createBadgeUrl(
      '#b0562a',
      '<path d="M11 23h26a13 13 0 0 1-7 11.5H18A13 13 0 0 1 11 23ZM19 17c0-2 2-2 2-4M26 17c0-2 2-2 2-4"/>',
    ),
  },
  {
    code: 'lanvoy_corner',
    name: defineText('Lanvoy Corner', 'Lanvoy 小店'),
    logo: createBadgeUrl(
      '#3d5a80',
      '<path d="M13 18h18v10a7 7 0 0 1-7 7h-4a7 7 0 0 1-7-7ZM31 21h2a4 4 0 0 1 0 8h-2M19 13v-2M25 13v-2"/>',
    ),
  },
];
