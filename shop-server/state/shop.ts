import { buildAddresses } from '../seed/addresses';
import { type Article, buildArticles } from '../seed/articles';
import { brands } from '../seed/brands';
import { buildContentGroups, type ContentGroup } from '../seed/content-groups';
import { addCouponTokens, addPromoCodes } from '../seed/coupon-tokens';
import { buildCards, buildCustomers, buildPoints } from '../seed/customers';
import { buildFavourites } from '../seed/favourites';
import { addSampleOrders } from '../seed/orders';
import { type ContentPage, pages } from '../seed/pages';
import { buildPushMessages } from '../seed/push-messages';
import { type CommerceChannel, channels, type MetaDefinition, metaDefinitions } from '../seed/reference';
import { buildReviews } from '../seed/reviews';
import { buildDataBins, buildItems, type DataBin, type Item } from '../seed/scans';
import { buildSettings, type Setting } from '../seed/settings';
import { buildStores, type Store } from '../seed/stores';
import { buildTables, type Table } from '../seed/tables';
import { buildReservations, type Reservation } from '../seed/visits';
import { buildCatalogue, type Catalogue, indexOf } from './catalogue';
import { Clock } from './clock';
import type {
  Attachment,
  Cart,
  CouponToken,
  CouponTransfer,
  CouponUsage,
  Customer,
  DeliveryAddress,
  Favourite,
  Message,
  Order,
  PaymentProviderToken,
  PointTransaction,
  Proof,
  PushMessage,
  RedeemTask,
  Review,
  ServiceCall,
} from './records';

export interface ResetOptions {
  now?: Date;
  /** Reference data, stores and catalogue only. */
  empty?: boolean;
  /** Generated products on top of the sample catalogue. */
  products?: number;
  /** One of `seed/brands` in place of the sample's own. */
  brand?: string;
}

export interface Rule {
  method?: string;
  path: string;
  times?: number;
  delay?: number;
  drop?: boolean;
  /** The request is carried out, and its reply breaks off. */
  loseResponse?: boolean;
  status?: number;
  code?: number;
  message?: string;
}

export interface Switches {
  maintenance: 'off' | 'html' | 'page';
  version: 'current' | 'newer' | 'forced' | 'maintenance';
  rules: Rule[];
}

/** Everything that the server knows; built anew at every start and reset. */
export interface Shop extends Catalogue {
  index: ReturnType<typeof indexOf>;
  clock: Clock;
  switches: Switches;
  settings: Setting[];
  currencyCode: string;
  channels: CommerceChannel[];
  metaDefinitions: MetaDefinition[];
  stores: Store[];
  contentGroups: ContentGroup[];
  pages: ContentPage[];
  articles: Article[];
  dataBins: DataBin[];
  items: Item[];
  reviews: Review[];
  favourites: Favourite[];
  reservations: Reservation[];
  couponTokens: CouponToken[];
  /** Newest first, as the next. */
  couponUsages: CouponUsage[];
  couponTransfers: CouponTransfer[];
  redeemTasks: RedeemTask[];
  /** Newest first. */
  pushMessages: PushMessage[];
  /** Device to the customer who last asked from it. */
  deviceUsers: Map<string, number>;
  users: Customer[];
  pointTransactions: PointTransaction[];
  messages: Message[];
  attachments: Attachment[];
  proofs: Proof[];
  /** Auth token to customer. */
  sessions: Map<string, number>;
  deliveryAddresses: DeliveryAddress[];
  carts: Cart[];
  tables: Table[];
  calls: ServiceCall[];
  /** Cart id of a table to the signed-in customers who sit at it. */
  diners: Map<string, number[]>;
  /** Newest first. */
  orders: Order[];
  paymentProviderTokens: PaymentProviderToken[];
  /** When products or prices were last changed by hand. */
  catalogUpdatedAt: Date;
  nextId: (kind: string) => number;
}

/** Where counting begins; everything else begins after 1,000. */
const starts: Record<string, number> = { order: 100, orderNumber: 10_000 };

export function buildShop({ now, empty = false, products = 0, brand = '' }: ResetOptions = {}): Shop {
  const clock = new Clock(now);
  const catalogue = buildCatalogue(products);
  const last: Record<string, number> = {};
  const shop: Shop = {
    ...catalogue,
    index: indexOf(catalogue),
    clock,
    switches: { maintenance: 'off', version: 'current', rules: [] },
    settings: buildSettings(brands[brand]?.settings),
    currencyCode: brands[brand]?.currencyCode ?? 'HKD',
    channels: structuredCloneOfPlain(channels),
    metaDefinitions,
    stores: buildStores(),
    contentGroups: buildContentGroups(catalogue),
    pages: structuredCloneOfPlain(pages),
    articles: buildArticles(clock),
    dataBins: buildDataBins(catalogue),
    items: buildItems(catalogue),
    reviews: buildReviews(clock, catalogue),
    favourites: empty ? [] : buildFavourites(clock, catalogue),
    reservations: empty ? [] : buildReservations(clock),
    couponTokens: [],
    couponUsages: [],
    couponTransfers: [],
    redeemTasks: [],
    pushMessages: [],
    deviceUsers: new Map(),
    users: empty ? [] : buildCustomers(clock),
    pointTransactions: empty ? [] : buildPoints(clock),
    messages: [],
    attachments: [],
    proofs: [],
    sessions: new Map(),
    deliveryAddresses: empty ? [] : buildAddresses(),
    carts: [],
    tables: buildTables(),
    calls: [],
    diners: new Map(),
    orders: [],
    paymentProviderTokens: empty ? [] : buildCards(),
    catalogUpdatedAt: clock.now(),
    nextId: (kind) => {
      last[kind] = (last[kind] ?? starts[kind] ?? 1000) + 1;
      return last[kind];
    },
  };
  addPromoCodes(shop);
  if (!empty) {
    addCouponTokens(shop);
    addSampleOrders(shop);
    shop.pushMessages = buildPushMessages(shop);
  }
  return shop;
}

/** Records that a developer may change by hand are copied, so that a reset brings the sample back. */
const structuredCloneOfPlain = <Item extends object>(items: Item[]) => items.map((item) => ({ ...item }));
