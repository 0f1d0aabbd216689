/*
 * Holds the product labels and the named product groups that seed the shop. Labels are looked up
 * by code through `findLabel`, while groups list product codes.
 */
import { defineText, type Text } from '../wire/text';

interface Label {
  id: number;
  code: string;
  name: Text;
  frontendPosition: '1' | '2';
  frontendStyle: string;
}

export const labels: Label[] = [
  { id: 1, code: 'new', name: defineText('New', '新品'), frontendPosition: '1', frontendStyle: 'a' },
  {
    id: 2,
    code: 'last-chance',
    name: defineText('Last chance', '最後機會'),
    frontendPosition: '1',
    frontendStyle: 'c',
  },
  {
    id: 3,
    code: 'made-here',
    name: defineText('Made here', '本地製造'),
    frontendPosition: '2',
    frontendStyle: 'info',
  },
];

/**
 * Gives undefined for an unknown code, so callers must handle a missing label.
 */
export const findLabel = (code: string) => labels.find((label) => label.code === code);

/**
 * The codes must match seeded products: "TEAPOT-17" depends on that product's position in its seed
 * list.
 */
export const productGroups: { id: number; code: string; productCodes: string[] }[] = [
  {
    id: 1,
    code: 'new-in',
    productCodes: ['COAT-01', 'LAMP-01', 'TEE-01', 'TEAPOT-17', 'JUMPER-10', 'BAG-16'],
  },
  {
    id: 2,
    code: 'for-the-table',
    productCodes: ['SET-LUNCH', 'NOODLE-01', 'CURRY-01', 'CAKE-01', 'TEA-01'],
  },
];
