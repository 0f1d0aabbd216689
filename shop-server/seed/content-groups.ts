/*
 * Builds the content groups for the app's home, shop and menu pages and its notices.
 * `buildGroupSeeds` describes each group under its code with sparse lines made by small helpers,
 * and `buildContentGroups` then numbers the groups and lines and fills in the missing fields.
 * Links to products, categories, departments and brands are resolved to ids while the seeds are
 * built, so the catalogue has to exist first. Groups do not contain each other: a line that shows
 * another group refers to it by its code.
 */
import type { Catalogue } from '../state/catalogue';
import { defineText, type Text } from '../wire/text';
import { productGroups } from './labels';
import { allCategories, brands, departments } from './taxonomy';

/**
 * A finished line leads somewhere through `linkTargetType` and `linkTargetId`, or through `url`. A
 * line with neither only shows its text or picture, such as the last one on the home page.
 */
export interface ContentGroupLine {
  id: number;
  name: Text;
  template: string;
  linkTargetType: string | null;
  /**
   * A numeric id for types such as `Product` or `Page`, but the code of the group for
   * `ContentGroup`.
   */
  linkTargetId: number | string | null;
  /**
   * Either a full URL, which may start with `{{origin}}`, or a path such as `user/orders`. Empty,
   * not null, if the line has no URL.
   */
  url: string;
  /** Name of the picture that the server draws for the line, such as "poster-autumn". */
  picture: string | null;
  /**
   * Numbers and switches are written as strings too, such as `'12'` and `'true'`.
   */
  configOptions: Record<string, string>;
  /**
   * Where the line is visible: in channels that sell food (`kitchen`), in all other channels (`shop`), or
   * only in dine-in (`table`). Visible everywhere by default.
   */
  visibleIn?: 'shop' | 'kitchen' | 'table';
}

export interface ContentGroup {
  /**
   * Follows the position in `buildGroupSeeds`, so it shifts when a group is inserted before this
   * one. Links between groups use `code` and are not affected.
   */
  id: number;
  code: string;
  body: Text;
  picture: string | null;
  lines: ContentGroupLine[];
}

/**
 * A line as the seeds write it. Each field can be left out, because `buildContentGroups` has a
 * default for it or treats it as optional. The id is excluded because it is assigned there.
 */
type LineSeed = Partial<Omit<ContentGroupLine, 'id'>>;

/**
 * Sets both link fields together, so that a type never comes without its id. Callers spread the
 * result into a line.
 */
const createLinkFields = (linkTargetType: string, linkTargetId: number | string): LineSeed => ({
  linkTargetType,
  linkTargetId,
});

/**
 * Creates a line that shows another group, for example `home-tiles` as `Banner2Col`. `groupCode`
 * has to match a key of `buildGroupSeeds`. The overrides come last and therefore win over the name
 * and the link.
 */
const createGroupLine = (
  groupCode: string,
  template: string,
  name: Text = '',
  overrides: LineSeed = {},
): LineSeed => ({
  template,
  name,
  ...createLinkFields('ContentGroup', groupCode),
  ...overrides,
});

/**
 * Returns 0 if no record has the code. A misspelt code thus raises no error but leaves a link with
 * the target id 0.
 */
const idOf = (records: { id: number; code: string }[], code: string) =>
  records.find((record) => record.code === code)?.id ?? 0;

const createTitleLine = (en: string, zh: string): LineSeed => ({
  template: 'Text',
  name: defineText(en, zh),
  configOptions: { display: 'title', marginTop: '16', marginBottom: '14' },
});

/**
 * Unlike a line for a content group, this one carries the numeric id of the product group. Without
 * `visibleIn`, the line is visible everywhere.
 */
const createProductsLine = (
  groupCode: string,
  en: string,
  zh: string,
  visibleIn?: LineSeed['visibleIn'],
): LineSeed => ({
  template: 'ProductGroup',
  name: defineText(en, zh),
  ...createLinkFields('ProductGroup', idOf(productGroups, groupCode)),
  visibleIn,
});

/**
 * The target is spread last and can hold more than a link: the delivery banner passes a name and a
 * URL, the contact banner a name and a page.
 */
const createBannerLine = (
  picture: string,
  target: LineSeed,
  configOptions: Record<string, string> = {},
): LineSeed => ({
  template: 'Banner',
  picture,
  configOptions,
  ...target,
});

/**
 * The order of the keys decides the ids of the groups, and the order of the lines decides theirs.
 * A group without `lines`, such as `cart_notice`, has only a body.
 */
function buildGroupSeeds(
  catalogue: Catalogue,
): Record<string, { body?: Text; picture?: string; lines?: LineSeed[] }> {
  // The only link helper that reads the `catalogue` argument; the others search imported lists or
  // take an id.
  const linkToProduct = (code: string) => createLinkFields('Product', idOf(catalogue.products, code));
  const linkToCategory = (code: string) => createLinkFields('Category', idOf(allCategories, code));
  const linkToDepartment = (code: string) => createLinkFields('Department', idOf(departments, code));
  // Brands are found by their exact name, including the umlaut in `Über Garten`. An unknown name
  // gives the id 0.
  const linkToBrand = (name: string) =>
    createLinkFields('Brand', brands.find((item) => item.name === name)?.id ?? 0);
  // Takes the page id as it is, without a lookup, so the numbers below have to agree with the ids
  // of the pages.
  const linkToPage = (id: number) => createLinkFields('Page', id);

  // Used on both the general and the kitchen home page. The two finished lines get ids of their
  // own but share this `configOptions` object, so changing it through one line would change the
  // other as well.
  const membershipCardLine: LineSeed = {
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
  // This line and the next three also appear on both home pages. Edit them here to keep the pages
  // alike.
  const couponListLine: LineSeed = { template: 'CouponList', name: defineText('Your coupons', '您的優惠券') };
  const reservationListLine: LineSeed = {
    template: 'ReservationList',
    name: defineText('Your bookings', '您的訂座'),
  };
  const storeBrandLogosLine: LineSeed = {
    template: 'StoreBrandLogoList',
    name: defineText('Our shops and restaurants', '我們的分店及餐廳'),
  };
  const ordersLine: LineSeed = {
    template: 'List',
    name: defineText('Your orders', '您的訂單'),
    url: 'user/orders',
  };

  // The dine-in page uses this line as it is. The shop page serves other channels too, so it
  // spreads the line into a copy that is limited to `table`; the shared object stays unchanged.
  const serviceChargeLine: LineSeed = {
    template: 'Text',
    name: defineText('We add a service charge of 10% to the bill.', '堂食另收 10% 服務費。'),
    configOptions: { marginTop: '12' },
  };

  // Pages for several channels hold lines in pairs, one for `shop` and one for `kitchen`, so that
  // a channel sees only its own: `new-in` or `for-the-table`. When you change one of a pair, check
  // the other. Links to stores, articles and labels are written as plain ids here, such as store
  // 201, and have to follow the seeds of those records.
  return {
    mobile_home_page: {
      lines: [
        createGroupLine('home-slides', 'Carousel', '', {
          configOptions: { autoPlay: 'true', autoPlayInterval: '6', marginTop: '12', marginBottom: '8' },
        }),
        membershipCardLine,
        createProductsLine('new-in', 'New in', '新品上架', 'shop'),
        createProductsLine('for-the-table', 'From our kitchen', '廚房精選', 'kitchen'),
        createTitleLine('Shop by category', '按類別選購'),
        createGroupLine('home-tiles', 'Banner2Col', '', { configOptions: { marginBottom: '4' } }),
        couponListLine,
        createBannerLine(
          'poster-delivery',
          { name: defineText('Dinner at your door', '美味送上門'), url: '{{origin}}/order_method/delivery' },
          { enableDropShadow: 'true', marginTop: '16' },
        ),
        reservationListLine,
        createTitleLine('Stories', '專題'),
        createGroupLine('home-stories', 'Banner3Col'),
        storeBrandLogosLine,
        createTitleLine('More to discover', '更多精選'),
        createGroupLine('home-more', 'Banner4Col'),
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
        ordersLine,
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
        {
          picture: 'poster-autumn',
          name: defineText('The coat edit', '大衣精選'),
          ...linkToCategory('coats'),
        },
        {
          picture: 'poster-table',
          name: defineText('Set the table', '餐桌風景'),
          ...linkToCategory('dining'),
        },
        {
          picture: 'poster-kitchen',
          name: defineText('Lanvoy Kitchen', 'Lanvoy 廚房'),
          ...createLinkFields('Store', 201),
        },
        {
          picture: 'poster-gifts',
          name: defineText('Made for giving', '心意之選'),
          ...linkToCategory('giving'),
        },
        { picture: 'poster-membership', name: defineText('Members get more', '會員尊享'), ...linkToPage(3) },
      ],
    },
    'home-tiles': {
      lines: [
        { picture: 'poster-clothes', name: defineText('Clothes', '服飾'), ...linkToDepartment('wear') },
        { picture: 'poster-home', name: defineText('Home', '家品'), ...linkToDepartment('home') },
        { picture: 'poster-dining', name: defineText('Tableware', '餐具'), ...linkToCategory('dining') },
        { picture: 'poster-giving', name: defineText('Gifts', '禮品'), ...linkToDepartment('gifts') },
      ],
    },
    'home-stories': {
      lines: [
        {
          picture: 'poster-teapot',
          name: defineText('A pot for two', '兩人一壺茶'),
          ...createLinkFields('Article', 1),
        },
        {
          picture: 'poster-knits',
          name: defineText('Just arrived', '新品登場'),
          ...createLinkFields('LabelMaster', 1),
        },
        {
          picture: 'poster-presents',
          name: defineText('Our picks of the month', '本月精選'),
          ...createLinkFields('ProductGroup', 1),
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
        { picture: 'poster-garten', name: 'Über Garten', ...linkToBrand('Über Garten') },
        {
          picture: 'poster-lamp',
          name: defineText('Last chance', '最後機會'),
          ...createLinkFields('LabelMaster', 2),
        },
        { picture: 'poster-rain', name: defineText('Umbrellas', '雨傘'), ...linkToCategory('umbrellas') },
        { picture: 'poster-city', name: defineText('At home in Hong Kong', '香港是我家') },
      ],
    },
    mobile_home_dine_in: {
      lines: [
        serviceChargeLine,
        createBannerLine(
          'banner-table',
          { name: defineText('Contact us', '聯絡我們'), ...linkToPage(4) },
          { marginTop: '12' },
        ),
        createProductsLine('for-the-table', 'For the table', '枱上共享'),
      ],
    },
    mobile_shop_page: {
      lines: [
        { ...serviceChargeLine, visibleIn: 'table' },
        {
          ...createBannerLine('banner-new', linkToDepartment('wear'), { marginTop: '8' }),
          visibleIn: 'shop',
        },
        {
          ...createBannerLine('banner-table', linkToCategory('set-menus'), { marginTop: '8' }),
          visibleIn: 'kitchen',
        },
        createProductsLine('new-in', 'New in', '新品上架', 'shop'),
        createProductsLine('for-the-table', 'For the table', '枱上共享', 'kitchen'),
      ],
    },
    mobile_menu_more: {
      lines: [
        { name: defineText('Contact us', '聯絡我們'), ...linkToPage(4) },
        { name: defineText('Delivery', '送貨'), ...linkToPage(1) },
        { name: defineText('Returns', '退貨'), ...linkToPage(2) },
        { name: defineText('Privacy', '私隱政策'), ...linkToPage(7) },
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
    referral_banner: { lines: [createBannerLine('banner-referral', linkToPage(3))] },
    mobile_home_kitchen: {
      lines: [
        createBannerLine(
          'poster-menu',
          { name: defineText('Our menu', '餐牌'), ...linkToCategory('menu') },
          { marginTop: '12' },
        ),
        createGroupLine('kitchen-tiles', 'Banner2Col', '', { configOptions: { marginBottom: '0' } }),
        membershipCardLine,
        createProductsLine('for-the-table', 'From our kitchen', '廚房精選'),
        couponListLine,
        reservationListLine,
        storeBrandLogosLine,
        ordersLine,
      ],
    },
    'kitchen-tiles': {
      lines: [
        { picture: 'poster-lunch', name: defineText('Set menus', '套餐'), ...linkToCategory('set-menus') },
        { picture: 'poster-noodles', name: defineText('Noodles', '麵食'), ...linkToCategory('noodles') },
        {
          picture: 'poster-cake',
          name: defineText('Strawberry cake', '士多啤梨蛋糕'),
          ...linkToProduct('CAKE-01'),
        },
        {
          picture: 'poster-drinks',
          name: defineText('Tea and coffee', '茶及咖啡'),
          ...linkToCategory('drinks'),
        },
      ],
    },
  };
}

/** Builds the content groups. Each group has either an HTML body or a list of lines. */
export function buildContentGroups(catalogue: Catalogue): ContentGroup[] {
  // Counts across all groups, so a line id is unique in the whole result and not just in its
  // group. The home page has 19 lines, so the first slide of `home-slides` gets 20. The counter is
  // local, so each build starts again at 1 and gives the same ids for the same seeds. In each line
  // the defaults come first, then the seed, then the id, so that the seed replaces defaults but
  // cannot set an id. Slides and tiles rely on the default template `Banner`.
  let lastLineId = 0;
  return Object.entries(buildGroupSeeds(catalogue)).map(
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
        id: ++lastLineId,
      })),
    }),
  );
}
