import type { Catalogue } from '../state/catalogue';
import { defineText, type Text } from '../wire/text';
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
  only?: 'shop' | 'kitchen' | 'table';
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
  name: defineText(en, zh),
  configOptions: { display: 'title', marginTop: '16', marginBottom: '14' },
  only,
});

const products = (code: string, en: string, zh: string, only?: Line['only']): Line => ({
  template: 'ProductGroup',
  name: defineText(en, zh),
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

  const greeting: Line = {
    template: 'MembershipCard',
    configOptions: {
      membershipCardDisplayMode: 'statusBar',
      nextTierProgress: 'true',
      mostRecentPointsExpiry: 'true',
      points: 'false',
      spending: 'false',
      infoPage: 'false',
      marginBottom: '0',
    },
  };
  const coupons: Line = { template: 'CouponList', name: defineText('Your coupons', '您的優惠券') };
  const bookings: Line = { template: 'ReservationList', name: defineText('Your bookings', '您的訂座') };
  const logos: Line = {
    template: 'StoreBrandLogoList',
    name: defineText('Our shops and restaurants', '我們的分店及餐廳'),
  };
  const orders: Line = { template: 'List', name: defineText('Your orders', '您的訂單'), url: 'user/orders' };

  const serviceCharge: Line = {
    template: 'Text',
    name: defineText('We add a service charge of 10% to the bill.', '堂食另收 10% 服務費。'),
    configOptions: { marginTop: '12' },
  };

  return {
    mobile_home_page: {
      lines: [
        group('home-slides', 'Carousel', '', {
          configOptions: { autoPlay: 'true', autoPlayInterval: '6', marginTop: '12', marginBottom: '8' },
        }),
        greeting,
        products('new-in', 'New in', '新品上架', 'shop'),
        products('for-the-table', 'From our kitchen', '廚房精選', 'kitchen'),
        title('Shop by category', '按類別選購'),
        group('home-tiles', 'Banner2Col', '', { configOptions: { marginBottom: '4' } }),
        coupons,
        banner(
          'poster-delivery',
          { name: defineText('Dinner at your door', '美味送上門'), url: '{{origin}}/order_method/delivery' },
          { enableDropShadow: 'true', marginTop: '16' },
        ),
        bookings,
        title('Stories', '專題'),
        group('home-stories', 'Banner3Col'),
        logos,
        title('More to discover', '更多精選'),
        group('home-more', 'Banner4Col'),
        {
          template: 'Text',
          name: defineText('Free delivery in Hong Kong from HK$500', '香港區內滿 HK$500 免運費'),
          configOptions: { display: 'highlights', marginTop: '16', marginBottom: '4' },
        },
        {
          template: 'Text',
          name: defineText(
            'Ordered before noon, sent on the same day. Returns are free within 14 days.',
            '中午前下單，即日寄出；14 天內免費退貨。',
          ),
          configOptions: { marginBottom: '8' },
        },
        orders,
        {
          template: 'List',
          name: defineText('How we make things', '我們如何製作'),
          url: 'https://example.com/making',
          configOptions: { externalUrlBrowser: 'device' },
        },
        { template: 'List', name: defineText('Made with care in Hong Kong', '香港用心製作') },
      ],
    },
    'home-slides': {
      lines: [
        { picture: 'poster-autumn', name: defineText('The coat edit', '大衣精選'), ...category('coats') },
        { picture: 'poster-table', name: defineText('Set the table', '餐桌風景'), ...category('dining') },
        { picture: 'poster-kitchen', name: defineText('Lanvoy Kitchen', 'Lanvoy 廚房'), ...to('Store', 201) },
        { picture: 'poster-gifts', name: defineText('Made for giving', '心意之選'), ...category('giving') },
        { picture: 'poster-membership', name: defineText('Members get more', '會員尊享'), ...page(3) },
      ],
    },
    'home-tiles': {
      lines: [
        { picture: 'poster-clothes', name: defineText('Clothes', '服飾'), ...department('wear') },
        { picture: 'poster-home', name: defineText('Home', '家品'), ...department('home') },
        { picture: 'poster-dining', name: defineText('Tableware', '餐具'), ...category('dining') },
        { picture: 'poster-giving', name: defineText('Gifts', '禮品'), ...department('gifts') },
      ],
    },
    'home-stories': {
      lines: [
        { picture: 'poster-teapot', name: defineText('A pot for two', '兩人一壺茶'), ...to('Article', 1) },
        { picture: 'poster-knits', name: defineText('Just arrived', '新品登場'), ...to('LabelMaster', 1) },
        {
          picture: 'poster-presents',
          name: defineText('Our picks of the month', '本月精選'),
          ...to('ProductGroup', 1),
        },
      ],
    },
    'home-more': {
      lines: [
        {
          picture: 'poster-style',
          name: defineText('Find your style', '尋找您的風格'),
          url: 'discover',
        },
        { picture: 'poster-garten', name: 'Über Garten', ...brand('Über Garten') },
        { picture: 'poster-lamp', name: defineText('Last chance', '最後機會'), ...to('LabelMaster', 2) },
        { picture: 'poster-rain', name: defineText('Umbrellas', '雨傘'), ...category('umbrellas') },
        { picture: 'poster-city', name: defineText('At home in Hong Kong', '香港是我家') },
      ],
    },
    mobile_home_dine_in: {
      lines: [
        serviceCharge,
        banner(
          'banner-table',
          { name: defineText('Contact us', '聯絡我們'), ...page(4) },
          { marginTop: '12' },
        ),
        products('for-the-table', 'For the table', '枱上共享'),
      ],
    },
    mobile_shop_page: {
      lines: [
        { ...serviceCharge, only: 'table' },
        { ...banner('banner-new', department('wear'), { marginTop: '8' }), only: 'shop' },
        { ...banner('banner-table', category('set-menus'), { marginTop: '8' }), only: 'kitchen' },
        products('new-in', 'New in', '新品上架', 'shop'),
        products('for-the-table', 'For the table', '枱上共享', 'kitchen'),
      ],
    },
    mobile_menu_more: {
      lines: [
        { name: defineText('Contact us', '聯絡我們'), ...page(4) },
        { name: defineText('Delivery', '送貨'), ...page(1) },
        { name: defineText('Returns', '退貨'), ...page(2) },
        { name: defineText('Privacy', '私隱政策'), ...page(7) },
        { name: defineText('Our website', '我們的網站'), url: 'https://example.com' },
      ],
    },
    cart_notice: {
      body: defineText(
        '<p>Sent from our warehouse within two working days.</p>',
        '<p>貨品將於兩個工作天內由倉庫寄出。</p>',
      ),
    },
    product_notice: {
      body: defineText(
        '<p>Any questions? Our staff are happy to help, online and in every store.</p>',
        '<p>有疑問？歡迎在線上或到任何一間分店向店員查詢。</p>',
      ),
    },
    referral_banner: { lines: [banner('banner-referral', page(3))] },
    mobile_home_kitchen: {
      lines: [
        banner(
          'poster-menu',
          { name: defineText('Our menu', '餐牌'), ...category('menu') },
          { marginTop: '12' },
        ),
        group('kitchen-tiles', 'Banner2Col', '', { configOptions: { marginBottom: '0' } }),
        greeting,
        products('for-the-table', 'From our kitchen', '廚房精選'),
        coupons,
        bookings,
        logos,
        orders,
      ],
    },
    'kitchen-tiles': {
      lines: [
        { picture: 'poster-lunch', name: defineText('Set menus', '套餐'), ...category('set-menus') },
        { picture: 'poster-noodles', name: defineText('Noodles', '麵食'), ...category('noodles') },
        {
          picture: 'poster-cake',
          name: defineText('Strawberry cake', '士多啤梨蛋糕'),
          ...product('CAKE-01'),
        },
        { picture: 'poster-drinks', name: defineText('Tea and coffee', '茶及咖啡'), ...category('drinks') },
      ],
    },
  };
}

/** Groups of one text are rendered from their body, all others from their lines. */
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
