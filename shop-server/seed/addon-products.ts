/*
 * Supplies the sample add-ons and a tea set that uses them. Products refer to each other by code:
 * an add-on group lists codes in `products`, and an add-on can have groups of its own, as the
 * steak asks for `ADD-MEDIUM` or `ADD-DONE`. A code that changes must therefore change in those
 * lists too. The tea set also takes `ADD-DUMPLINGS` and `ADD-TEA` from the first list, so it
 * depends on both. The ranges of a group apply together: in group 8, four pieces of one kind leave
 * room for two of the other, because the total ends at six.
 */
import { defineText } from '../wire/text';
import type { ProductSeed } from './catalogue-types';

/**
 * Fills the fields that the simple add-ons share: an empty category, empty details and a single
 * colour with an empty code that repeats the title. Entries that need more spread the result first
 * and put their own fields after it. That order matters, because the later field wins:
 * `ADD-MESSAGE` replaces the colour list with `coral`, and `ADD-INTRO` replaces the empty details.
 * Spread last, the result would overwrite both. Fields that are not set here, such as `addons` or
 * the stock of 3 for `ADD-LAYER-CAKE`, are simply added.
 */
const createAddonProduct = (
  code: string,
  en: string,
  zh: string,
  price: number,
  drawing: string,
): ProductSeed => ({
  code,
  title: defineText(en, zh),
  drawing,
  category: '',
  price,
  colours: [{ code: '', name: defineText(en, zh) }],
  detailsPlainText: '',
});

/** Add-ons and set menu choices that are not sold separately. */
export const addonProducts: ProductSeed[] = [
  {
    ...createAddonProduct('ADD-MESSAGE', 'Handwritten message', '手寫祝福語', 0, 'card'),
    colours: [{ code: 'coral', name: defineText('Handwritten message', '手寫祝福語') }],
  },
  {
    ...createAddonProduct('ADD-INTRO', 'Make it your own', '自選配搭', 0, 'setlunch'),
    detailsPlainText: defineText(
      'One main, up to two sides and something to drink.',
      '主菜一款、小食最多兩款，再加飲品。',
    ),
  },
  createAddonProduct('ADD-CURRY', 'Vegetable curry', '雜菜咖喱', 0, 'curry'),
  createAddonProduct('ADD-NOODLES', 'Noodles in broth', '湯麵', 0, 'noodles'),
  {
    ...createAddonProduct('ADD-STEAK', 'Grilled steak', '香煎牛扒', 38, 'steak'),
    addons: [
      {
        id: 6,
        products: ['ADD-MEDIUM', 'ADD-DONE'],
        skuCountRange: [1, 1],
        quantityPerSkuRange: [1, 1],
        totalQuantityRange: [1, 1],
        priceDisplay: 'hidden',
        showsParentName: true,
        title: ['How would you like it?', '生熟程度'],
      },
    ],
  },
  createAddonProduct('ADD-MEDIUM', 'Medium', '五成熟', 0, 'steak'),
  createAddonProduct('ADD-DONE', 'Well done', '全熟', 0, 'welldonesteak'),
  createAddonProduct('ADD-GREENS', 'Stir-fried greens', '清炒時蔬', 0, 'greens'),
  createAddonProduct('ADD-DUMPLINGS', 'Steamed dumplings', '蒸餃', 12, 'dumplings'),
  createAddonProduct('ADD-SOUP', 'Soup of the day', '是日餐湯', 8, 'soup'),
  createAddonProduct('ADD-TEA', 'Iced lemon tea', '凍檸茶', 0, 'icedtea'),
  createAddonProduct('ADD-COFFEE', 'Coffee', '咖啡', 6, 'coffee'),
  createAddonProduct('ADD-JUICE', 'Orange juice', '鮮橙汁', 14, 'juice'),
];

/**
 * A set menu that covers the less common add-on settings, followed by the add-ons that only this menu offers.
 */
export const teaSetProducts: ProductSeed[] = [
  {
    code: 'SET-TEA',
    title: defineText('Tea set for two', '二人茶點套餐'),
    drawing: 'teaset',
    category: 'lunch-sets',
    price: 168,
    addons: [
      {
        id: 7,
        products: ['ADD-SCONES'],
        skuCountRange: [1, 1],
        quantityPerSkuRange: [1, 1],
        totalQuantityRange: [1, 1],
        readOnly: true,
        title: ['Always included', '套餐包括'],
        defaults: [{ code: 'ADD-SCONES', quantity: 1 }],
      },
      {
        id: 8,
        products: ['ADD-DUMPLINGS', 'ADD-LAYER-CAKE'],
        skuCountRange: [1, 2],
        quantityPerSkuRange: [2, 4],
        totalQuantityRange: [2, 6],
        title: ['To share', '分享小點'],
        description: ['At least two of a kind, six in all', '每款最少兩件，合共最多六件'],
      },
      {
        id: 9,
        products: ['ADD-TEA', 'ADD-POT'],
        skuCountRange: [1, 2],
        quantityPerSkuRange: [0, 2],
        totalQuantityRange: [1, 2],
        showsParentName: true,
        title: ['Tea', '茶'],
        description: ['One or two', '一至兩份'],
      },
    ],
  },
  createAddonProduct('ADD-SCONES', 'Scones with jam', '鬆餅配果醬', 0, 'scones'),
  { ...createAddonProduct('ADD-LAYER-CAKE', 'Slice of layer cake', '千層蛋糕', 18, 'cake'), stock: 3 },
  {
    ...createAddonProduct('ADD-POT', 'Pot of red tea', '紅茶一壺', 10, 'potoftea'),
    addons: [
      {
        id: 10,
        products: ['ADD-MILK', 'ADD-LEMON'],
        skuCountRange: [1, 1],
        quantityPerSkuRange: [1, 1],
        totalQuantityRange: [1, 1],
        title: ['With milk or lemon?', '配鮮奶或檸檬'],
      },
    ],
  },
  createAddonProduct('ADD-MILK', 'Milk', '鮮奶', 0, 'milk'),
  createAddonProduct('ADD-LEMON', 'Lemon', '檸檬', 0, 'lemon'),
];
