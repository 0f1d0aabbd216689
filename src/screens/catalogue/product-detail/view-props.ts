import type { RecommendedItem } from '@/api/endpoints/recommendations';
import type { ApiError } from '@/core/api-error';
import type { OrderMethod } from '@/core/order-method';
import type {
  ColorOption,
  LoyaltyInformation,
  Product,
  ProductAddon,
  Sku,
  SystemSetting,
} from '@/core/records';
import type { AddonValueEntry } from './addon-value';
import type { Pending } from './load-product';
import type { AvailableSize } from './selection';
import type { SizeGuide } from './size-guide';

export type Loading = Pending | 'cart' | 'addToCart';

/** The props of a product page that has loaded, wholly or in part. */
export interface ProductPageProps {
  product: Partial<Product>;
  /** The steps that are still running. */
  loadings: readonly Loading[];
  /** Set when a part of the page failed to load. */
  failure?: ApiError;
  onRetry: () => void;

  selectedSku?: Partial<Sku>;
  /** What the button puts into the cart: the selected sku, or the sibling chosen in its place. */
  boughtSku?: Partial<Sku>;
  selectedColor?: ColorOption;
  selectedColorId?: number;
  selectedSizeId?: number;
  availableSizes: readonly AvailableSize[];
  /** Fresh prices and stock of the product and of its add-ons. */
  skuStore: readonly Sku[];
  siblingsSkuIds: readonly number[];
  selectedSkuInvalidKeys: readonly string[];
  quantity: number;
  availableQuantity: number;

  productAddons: readonly ProductAddon[];
  /** How many sections the product announces. */
  numAddons: number;
  addonsValue: readonly AddonValueEntry[];
  addonsTouched: readonly (number | null)[];
  isAddonsValid: boolean;
  displayAddonsErrors: boolean;
  /** How often the customer has pressed the button while the add-ons were incomplete. */
  addonsChecks: number;
  mainIdentifierUuid: string;
  storeMenuCodes: readonly string[];
  getAddonAvailableQuantity: (skuId: number) => number;

  /** Width and height of the pictures, such as "1:1". */
  imageRatio: string;
  relatedProducts: readonly RecommendedItem[];
  sizeGuide?: SizeGuide;
  fromShoppingCart: boolean;
  hideReviews: boolean;
  soldOutLabelOverrideAllExistingLabels: boolean;
  maxNoOfCustomLabel: number;
  orderMethod: OrderMethod;
  customerRankCode: string;
  isLoggedIn: boolean;
  loyaltyInformation: LoyaltyInformation;
  settings: readonly SystemSetting[];

  addToCart: () => void;
  onSelectColor: (id: number) => void;
  onSelectSize: (id: number) => void;
  onQuantityChange: (quantity: number) => void;
  onAddonsChange: (value: readonly AddonValueEntry[]) => void;
  onAddonsTouch: (update: (touched: readonly (number | null)[]) => readonly (number | null)[]) => void;
  onAddonsValidate: (isValid: boolean) => void;
  onCheckAddons: () => void;
  onCarouselPress: (url: string) => void;
  onShowProductDetail: (product: Pick<RecommendedItem, 'productId' | 'colorOptionId'>) => void;
  handleOpenSizeGuide: () => void;
  handleOpenHelp: () => void;
  handleOpenShippingReturns: () => void;
  handleHtmlDescriptionOpenUrl: (url: string) => void;
}

interface Frame {
  /** "quickAdd" shows the page in a sheet. */
  displayMode: 'default' | 'quickAdd';
  bottomSheetVisible: boolean;
  onBottomSheetClose: () => void;
  onBottomSheetHidden: () => void;
}

export type ProductDetailViewProps = Frame &
  (
    | { status: 'loading' }
    | { status: 'failed'; failure?: ApiError; onRetry: () => void }
    | { status: 'empty' }
    | ({ status: 'ready' } & ProductPageProps)
  );
