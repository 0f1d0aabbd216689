import type { RecommendedItem } from '@/api/endpoints/recommendations';
import type { LoadingOrFailedProps } from '@/components/feedback/status-view';
import type { ApiError } from '@/core/api-error';
import type { OrderMethod } from '@/core/order-method';
import type { ColorOption, LoyaltyInformation, Product, Sku, SystemSetting } from '@/core/records';
import type { AddonValueEntry } from './addon-value';
import type { AddonSection, RowChange } from './addons/types';
import type { LoadingStep } from './load-product';
import type { SizeSku } from './selection';
import type { SizeGuide } from './size-guide';

export type PageLoadingStep = LoadingStep | 'cart' | 'addToCart';

/** Props of a product page that has loaded at least partially. */
export interface ProductPageProps {
  product: Partial<Product>;
  /** The loading steps that are still in progress. */
  loadings: readonly PageLoadingStep[];
  /** Set if part of the page failed to load. */
  failure?: ApiError;
  onRetry: () => void;

  selectedSku?: Partial<Sku>;
  /**
   * The SKU that the add-to-cart button adds: the selected SKU or, if the customer has selected a sibling,
   * the sibling's SKU.
   */
  skuToAdd?: Partial<Sku>;
  selectedColor?: ColorOption;
  selectedColorId?: number;
  selectedSizeId?: number;
  availableSizes: readonly SizeSku[];
  /** SKUs of the product and its add-ons, with their current prices and stock. */
  skuStore: readonly Sku[];
  siblingsSkuIds: readonly number[];
  selectedSkuInvalidKeys: readonly string[];
  quantity: number;
  availableQuantity: number;

  /** The add-on sections, with the selected options. */
  addonSections: readonly AddonSection[];
  /** Number of skeletons to show until the add-on sections have loaded. */
  numAddons: number;
  addonsValue: readonly AddonValueEntry[];
  isAddonsValid: boolean;
  /** Number of times the customer has pressed the add-to-cart button while the add-ons were incomplete. */
  addonsCheckCount: number;

  /** Aspect ratio of the images, such as "1:1". */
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
  onAddonChange: (change: RowChange) => void;
  onCheckAddons: () => void;
  onCarouselPress: (url: string) => void;
  onShowProductDetail: (product: Pick<RecommendedItem, 'productId' | 'colorOptionId'>) => void;
  handleOpenSizeGuide: () => void;
  handleOpenHelp: () => void;
  handleOpenShippingReturns: () => void;
  handleHtmlDescriptionOpenUrl: (url: string) => void;
}

interface SheetProps {
  /** "quickAdd" shows the page in a bottom sheet. */
  displayMode: 'default' | 'quickAdd';
  bottomSheetVisible: boolean;
  onBottomSheetClose: () => void;
  onBottomSheetHidden: () => void;
}

export type ProductDetailViewProps = SheetProps &
  (LoadingOrFailedProps | { status: 'empty' } | ({ status: 'ready' } & ProductPageProps));
