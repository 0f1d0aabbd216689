import { words } from '../wire/text';
import type { ProductSeed } from './catalogue-types';

const choice = (code: string, en: string, zh: string, price: number, drawing: string): ProductSeed => ({
  code,
  title: words(en, zh),
  drawing,
  category: '',
  price,
  colours: [{ code: '', name: words(en, zh) }],
  detailsPlainText: '',
});

/** Products that are sold as part of others only. */
export const addonProducts: ProductSeed[] = [
  {
    ...choice('ADD-MESSAGE', 'Handwritten message', '手寫祝福語', 0, 'card'),
    colours: [{ code: 'coral', name: words('Handwritten message', '手寫祝福語') }],
  },
  {
    ...choice('ADD-INTRO', 'Make it your lunch', '自選您的午餐', 0, 'setlunch'),
    detailsPlainText: words(
      'One main, up to two sides and something to drink.',
      '主菜一款、小食最多兩款，再加飲品。',
    ),
  },
  choice('ADD-CURRY', 'Vegetable curry', '雜菜咖喱', 0, 'curry'),
  choice('ADD-NOODLES', 'Noodles in broth', '湯麵', 0, 'noodles'),
  {
    ...choice('ADD-STEAK', 'Grilled steak', '香煎牛扒', 38, 'curry'),
    addons: [
      {
        id: 6,
        products: ['ADD-MEDIUM', 'ADD-DONE'],
        skus: [1, 1],
        each: [1, 1],
        total: [1, 1],
        price: 'hidden',
        entangled: true,
        title: ['How would you like it?', '生熟程度'],
      },
    ],
  },
  choice('ADD-MEDIUM', 'Medium', '五成熟', 0, 'curry'),
  choice('ADD-DONE', 'Well done', '全熟', 0, 'curry'),
  choice('ADD-GREENS', 'Stir-fried greens', '清炒時蔬', 0, 'greens'),
  choice('ADD-DUMPLINGS', 'Steamed dumplings', '蒸餃', 12, 'dumplings'),
  choice('ADD-SOUP', 'Soup of the day', '是日餐湯', 8, 'soup'),
  choice('ADD-TEA', 'Iced lemon tea', '凍檸茶', 0, 'icedtea'),
  choice('ADD-COFFEE', 'Coffee', '咖啡', 6, 'coffee'),
  choice('ADD-JUICE', 'Orange juice', '鮮橙汁', 14, 'juice'),
];
