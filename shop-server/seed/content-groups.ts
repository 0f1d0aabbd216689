import type { Catalogue } from '../state/catalogue';
import { type Text, words } from '../wire/text';
import { productGroups } from './labels';
import { allCategories, brands, departments } from './taxonomy';

export interface ContentGroupLine {
  id: number;
  name: Text;
  template: string;
  linkTargetType: string | null;
  linkTargetId: number | string | null;
  url: string;
  /** Name of a picture. */
  picture: string | null;
  configOptions: Record<string, string>;
  /** Where this line makes sense; everywhere when absent. */
  only?: 'shop' | 'kitchen';
}

export interface ContentGroup {
  id: number;
  code: string;
  body: Text;
  picture: string | null;
  lines: ContentGroupLine[];
}

type Line = Partial<Omit<ContentGroupLine, 'id'>>;

const to = (linkTargetType: string, linkTargetId: number | string): Line => ({
  linkTargetType,
  linkTargetId,
});

const group = (code: string, template: string, name: Text = '', more: Line = {}): Line => ({
  template,
  name,
  ...to('ContentGroup', code),
  ...more,
});

const idOf = (records: { id: number; code: string }[], code: string) =>
  records.find((record) => record.code === code)?.id ?? 0;

const title = (en: string, zh: string, only?: Line['only']): Line => ({
  template: 'Text',
  name: words(en, zh),
  configOptions: { display: 'title', marginTop: '16', marginBottom: '8' },
  only,
});

const products = (code: string, en: string, zh: string, only?: Line['only']): Line => ({
  template: 'ProductGroup',
  name: words(en, zh),
  ...to('ProductGroup', idOf(productGroups, code)),
  only,
});

const banner = (picture: string, target: Line, configOptions: Record<string, string> = {}): Line => ({
  template: 'Banner',
  picture,
  configOptions,
  ...target,
});

function linesByGroup(
  catalogue: Catalogue,
): Record<string, { body?: Text; picture?: string; lines?: Line[] }> {
  const product = (code: string) => to('Product', idOf(catalogue.products, code));
  const category = (code: string) => to('Category', idOf(allCategories, code));
  const department = (code: string) => to('Department', idOf(departments, code));
  const brand = (name: string) => to('Brand', brands.find((one) => one.name === name)?.id ?? 0);
  const page = (id: number) => to('Page', id);

  return {
    mobile_home_page: {
      lines: [
        group('home-slides', 'Carousel', '', {
          configOptions: { autoPlay: 'true', autoPlayInterval: '6', marginTop: '8' },
        }),
        {
          template: 'MembershipCard',
          configOptions: { nextTierProgress: 'true', mostRecentPointsExpiry: 'true' },
        },
        products('new-in', 'New in', '新品上架', 'shop'),
        products('for-the-table', 'From our kitchen', '廚房精選', 'kitchen'),
        title('Shop by room and season', '按生活所需選購'),
        group('home-tiles', 'Banner2Col'),
        banner('banner-delivery', { url: '{{origin}}/order_method/delivery' }, { enableDropShadow: 'true' }),
        { template: 'CouponList', name: words('For you to redeem', '可兌換優惠') },
        { template: 'ReservationList', name: words('Your bookings', '您的訂位') },
        { template: 'StoreBrandLogoList', name: words('Our shops and restaurants', '我們的門市及餐廳') },
        title('Stories', '專題'),
        group('home-stories', 'Banner3Col'),
        group('home-more', 'Banner4Col'),
        {
          template: 'Text',
          name: words('Free delivery in Hong Kong from HK$500', '香港區內滿 HK$500 免運費'),
          configOptions: { display: 'highlights', marginTop: '8', marginBottom: '4' },
        },
        {
          template: 'Text',
          name: words(
            'Ordered before noon, sent on the same day. Returns are free within 14 days.',
            '中午前下單，即日寄出；14 天內免費退貨。',
          ),
          configOptions: { marginBottom: '16' },
        },
        { template: 'List', name: words('Your orders', '您的訂單'), url: 'user/orders' },
        {
          template: 'List',
          name: words('How we make things', '我們如何製作'),
          url: 'https://example.com/making',
          configOptions: { externalUrlBrowser: 'device' },
        },
        { template: 'List', name: words('Made with care in Hong Kong', '香港用心製作') },
      ],
    },
    'home-slides': {
      lines: [
        { picture: 'slide-autumn', name: words('Autumn coats', '秋日大衣'), ...department('wear') },
        { picture: 'slide-table', name: words('The table', '餐桌'), ...category('dining') },
        { picture: 'slide-kitchen', name: words('Lanvoy Kitchen', 'Lanvoy 廚房'), ...to('Store', 201) },
        { picture: 'slide-gifts', name: words('Gifts', '禮品'), ...category('giving') },
        { picture: 'slide-membership', name: words('Membership', '會籍'), ...page(3) },
      ],
    },
    'home-tiles': {
      lines: [
        { picture: 'tile-wear', name: words('Clothes', '服飾'), ...category('clothing') },
        { picture: 'tile-home', name: 'Über Garten', ...brand('Über Garten') },
        { picture: 'tile-kitchen', name: words('Lunch set', '午市套餐'), ...product('SET-LUNCH') },
      ],
    },
    'home-stories': {
      lines: [
        { picture: 'article-tea', name: words('A pot for two', '兩人一壺茶'), ...to('Article', 1) },
        { picture: 'article-knit', name: words('New', '新品'), ...to('LabelMaster', 1) },
        { picture: 'article-gift', name: words('Gifts', '禮品'), ...to('ProductGroup', 1) },
      ],
    },
    'home-more': {
      lines: [
        { picture: 'article-lamp', name: words('Last chance', '最後機會'), ...to('LabelMaster', 2) },
        { picture: 'article-market', name: words('Lunch', '午餐'), ...product('NOODLE-01') },
        { picture: 'article-rain', name: words('Umbrellas', '雨傘'), ...category('umbrellas') },
        { picture: 'article-city', name: words('Our city', '我們的城市') },
      ],
    },
    mobile_home_dine_in: {
      lines: [
        banner('banner-table', page(4), { marginTop: '8' }),
        products('for-the-table', 'For the table', '枱上共享'),
      ],
    },
    mobile_shop_page: {
      lines: [
        { ...banner('banner-new', department('wear'), { marginTop: '8' }), only: 'shop' },
        { ...banner('banner-table', category('set-menus'), { marginTop: '8' }), only: 'kitchen' },
        products('new-in', 'New in', '新品上架', 'shop'),
        products('for-the-table', 'For the table', '枱上共享', 'kitchen'),
      ],
    },
    mobile_menu_more: {
      lines: [
        { name: words('Delivery', '送貨'), ...page(1) },
        { name: words('Returns', '退貨'), ...page(2) },
        { name: words('Privacy', '私隱政策'), ...page(7) },
        { name: words('Our website', '我們的網站'), url: 'https://example.com' },
      ],
    },
    cart_notice: {
      body: words(
        '<p>Sent from our warehouse within two working days.</p>',
        '<p>貨品將於兩個工作天內由倉庫寄出。</p>',
      ),
    },
    product_notice: {
      body: words(
        '<p>Not sure? Every Lanvoy shop lets you look, touch and try.</p>',
        '<p>拿不定主意？歡迎到任何一間 Lanvoy 門市親身體驗。</p>',
      ),
    },
    referral_banner: { lines: [banner('banner-referral', page(3))] },
  };
}

/** Groups of one text are drawn by their body, all others by their lines. */
export function buildContentGroups(catalogue: Catalogue): ContentGroup[] {
  let lastLine = 0;
  return Object.entries(linesByGroup(catalogue)).map(
    ([code, { body = '', picture = null, lines = [] }], index) => ({
      id: index + 1,
      code,
      body,
      picture,
      lines: lines.map((line) => ({
        name: '',
        template: 'Banner',
        linkTargetType: null,
        linkTargetId: null,
        url: '',
        picture: null,
        configOptions: {},
        ...line,
        id: ++lastLine,
      })),
    }),
  );
}
