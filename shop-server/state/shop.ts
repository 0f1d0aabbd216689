import { buildAddresses } from '../seed/addresses';
import { type Article, buildArticles } from '../seed/articles';
import { brandPresets } from '../seed/brands';
import { buildContentGroups, type ContentGroup } from '../seed/content-groups';
import { addCouponTokens, addPromoCodes } from '../seed/coupon-tokens';
import { buildCustomers, buildPointTransactions, buildSavedCards } from '../seed/customers';
import { buildFavourites } from '../seed/favourites';
import { addSampleOrders } from '../seed/orders';
import { type ContentPage, pages } from '../seed/pages';
import { buildPushMessages } from '../seed/push-messages';
import { type CommerceChannel, channels, type MetaDefinition, metaDefinitions } from '../seed/reference';
import { buildReservations, type Reservation } from '../seed/reservations';
import { buildReviews } from '../seed/reviews';
import { buildDataBins, buildTaggedItems, type DataBin, type TaggedItem } from '../seed/scans';
import { buildSettings, type Setting } from '../seed/settings';
import { buildStores, type Store } from '../seed/stores';
import { buildTables, type Table } from '../seed/tables';
import { buildCatalogue, type Catalogue, createCatalogueIndex } from './catalogue';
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
  PushMessage,
  RedeemTask,
  Review,
  ServiceCall,
  VerificationCode,
} from './records';

export interface ResetOptions {
  now?: Date;
  /** Whether to omit the sample customers and their data. */
  empty?: boolean;
  /** Number of generated products to add to the sample catalogue. */
  products?: number;
  /** Key of a brand preset in `seed/brands`. Its settings override the sample shop's settings. */
  brand?: string;
}

/** Delays, drops or rejects matching requests, to test how the app handles errors. */
export interface RequestRule {
  method?: string;
  path: string;
  times?: number;
  delay?: number;
  drop?: boolean;
  /** Whether to process the request, but close the connection in the middle of the response. */
  loseResponse?: boolean;
  status?: number;
  code?: number;
  message?: string;
}

export interface DevSwitches {
  maintenance: 'off' | 'html' | 'page';
  version: 'current' | 'newer' | 'forced' | 'maintenance';
  rules: RequestRule[];
}

/** The complete state of the shop server. It is rebuilt on every start and reset. */
export interface Shop extends Catalogue {
  index: ReturnType<typeof createCatalogueIndex>;
  clock: Clock;
  switches: DevSwitches;
  settings: Setting[];
  currencyCode: string;
  channels: CommerceChannel[];
  metaDefinitions: MetaDefinition[];
  stores: Store[];
  contentGroups: ContentGroup[];
  pages: ContentPage[];
  articles: Article[];
  dataBins: DataBin[];
  items: TaggedItem[];
  reviews: Review[];
  favourites: Favourite[];
  reservations: Reservation[];
  couponTokens: CouponToken[];
  /** Newest first. */
  couponUsages: CouponUsage[];
  /** Newest first. */
  couponTransfers: CouponTransfer[];
  redeemTasks: RedeemTask[];
  /** Newest first. */
  pushMessages: PushMessage[];
  /** ID of the last signed-in customer on each device, by device ID. */
  userIdByDevice: Map<string, number>;
  users: Customer[];
  pointTransactions: PointTransaction[];
  messages: Message[];
  attachments: Attachment[];
  verificationCodes: VerificationCode[];
  /** Customer IDs by auth token. */
  sessions: Map<string, number>;
  deliveryAddresses: DeliveryAddress[];
  carts: Cart[];
  tables: Table[];
  serviceCalls: ServiceCall[];
  /** IDs of the signed-in customers at each table, by the ID of the table's cart. */
  diners: Map<string, number[]>;
  /** Newest first. */
  orders: Order[];
  paymentProviderTokens: PaymentProviderToken[];
  /** When a developer last edited a product, colour option or SKU. */
  catalogUpdatedAt: Date;
  nextId: (kind: string) => number;
}

/** Record IDs count up from these numbers, or from 1,000 for all other kinds of records. */
const initialIdByKind: Record<string, number> = { order: 100, orderNumber: 10_000 };

export function buildShop({ now, empty = false, products = 0, brand = '' }: ResetOptions = {}): Shop {
  const clock = new Clock(now);
  const catalogue = buildCatalogue(products);
  const lastIdByKind: Record<string, number> = {};
  const shop: Shop = {
    ...catalogue,
    index: createCatalogueIndex(catalogue),
    clock,
    switches: { maintenance: 'off', version: 'current', rules: [] },
    settings: buildSettings(brandPresets[brand]?.settings),
    currencyCode: brandPresets[brand]?.currencyCode ?? 'HKD',
    channels: copyRecords(channels),
    metaDefinitions,
    stores: buildStores(),
    contentGroups: buildContentGroups(catalogue),
    pages: copyRecords(pages),
    articles: buildArticles(clock),
    dataBins: buildDataBins(catalogue),
    items: buildTaggedItems(catalogue),
    reviews: buildReviews(clock, catalogue),
    favourites: empty ? [] : buildFavourites(clock, catalogue),
    reservations: empty ? [] : buildReservations(clock),
    couponTokens: [],
    couponUsages: [],
    couponTransfers: [],
    redeemTasks: [],
    pushMessages: [],
    userIdByDevice: new Map(),
    users: empty ? [] : buildCustomers(clock),
    pointTransactions: empty ? [] : buildPointTransactions(clock),
    messages: [],
    attachments: [],
    verificationCodes: [],
    sessions: new Map(),
    deliveryAddresses: empty ? [] : buildAddresses(),
    carts: [],
    tables: buildTables(),
    serviceCalls: [],
    diners: new Map(),
    orders: [],
    paymentProviderTokens: empty ? [] : buildSavedCards(),
    catalogUpdatedAt: clock.now(),
    nextId: (kind) => {
      lastIdByKind[kind] = (lastIdByKind[kind] ?? initialIdByKind[kind] ?? 1000) + 1;
      return lastIdByKind[kind];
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

/** Copies the sample records before developers edit them, so that a reset can restore the originals. */
const copyRecords = <Item extends object>(items: Item[]) => items.map((item) => ({ ...item }));
