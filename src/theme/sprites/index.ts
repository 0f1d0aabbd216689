import { __iconData as ArrowRight } from 'lucide-react-native/icons/arrow-right';
import { __iconData as Bell } from 'lucide-react-native/icons/bell';
import { __iconData as CalendarCheck } from 'lucide-react-native/icons/calendar-check';
import { __iconData as CalendarClock } from 'lucide-react-native/icons/calendar-clock';
import { __iconData as Camera } from 'lucide-react-native/icons/camera';
import { __iconData as Check } from 'lucide-react-native/icons/check';
import { __iconData as ChevronDown } from 'lucide-react-native/icons/chevron-down';
import { __iconData as ChevronLeft } from 'lucide-react-native/icons/chevron-left';
import { __iconData as ChevronRight } from 'lucide-react-native/icons/chevron-right';
import { __iconData as ChevronUp } from 'lucide-react-native/icons/chevron-up';
import { __iconData as CircleShape } from 'lucide-react-native/icons/circle';
import { __iconData as CircleCheck } from 'lucide-react-native/icons/circle-check';
import { __iconData as CircleQuestionMark } from 'lucide-react-native/icons/circle-question-mark';
import { __iconData as CircleX } from 'lucide-react-native/icons/circle-x';
import { __iconData as ClipboardList } from 'lucide-react-native/icons/clipboard-list';
import { __iconData as Clock } from 'lucide-react-native/icons/clock';
import { __iconData as Coins } from 'lucide-react-native/icons/coins';
import { __iconData as Compass } from 'lucide-react-native/icons/compass';
import { __iconData as Ellipsis } from 'lucide-react-native/icons/ellipsis';
import { __iconData as Gift } from 'lucide-react-native/icons/gift';
import { __iconData as Heart } from 'lucide-react-native/icons/heart';
import { __iconData as Hourglass } from 'lucide-react-native/icons/hourglass';
import { __iconData as House } from 'lucide-react-native/icons/house';
import { __iconData as IdCard } from 'lucide-react-native/icons/id-card';
import { __iconData as Info } from 'lucide-react-native/icons/info';
import { __iconData as Lock } from 'lucide-react-native/icons/lock';
import { __iconData as LockKeyhole } from 'lucide-react-native/icons/lock-keyhole';
import { __iconData as MapPin } from 'lucide-react-native/icons/map-pin';
import { __iconData as Minus } from 'lucide-react-native/icons/minus';
import { __iconData as Newspaper } from 'lucide-react-native/icons/newspaper';
import { __iconData as Phone } from 'lucide-react-native/icons/phone';
import { __iconData as Plus } from 'lucide-react-native/icons/plus';
import { __iconData as QrCode } from 'lucide-react-native/icons/qr-code';
import { __iconData as ReceiptText } from 'lucide-react-native/icons/receipt-text';
import { __iconData as RefreshCw } from 'lucide-react-native/icons/refresh-cw';
import { __iconData as ScanBarcode } from 'lucide-react-native/icons/scan-barcode';
import { __iconData as ScanLine } from 'lucide-react-native/icons/scan-line';
import { __iconData as Search } from 'lucide-react-native/icons/search';
import { __iconData as Share } from 'lucide-react-native/icons/share';
import { __iconData as ShoppingBag } from 'lucide-react-native/icons/shopping-bag';
import { __iconData as SlidersHorizontal } from 'lucide-react-native/icons/sliders-horizontal';
import { __iconData as SmartphoneNfc } from 'lucide-react-native/icons/smartphone-nfc';
import { __iconData as Sparkles } from 'lucide-react-native/icons/sparkles';
import { __iconData as Star } from 'lucide-react-native/icons/star';
import { __iconData as Store } from 'lucide-react-native/icons/store';
import { __iconData as TicketPercent } from 'lucide-react-native/icons/ticket-percent';
import { __iconData as TriangleAlert } from 'lucide-react-native/icons/triangle-exclamation-point';
import { __iconData as Undo2 } from 'lucide-react-native/icons/undo-2';
import { __iconData as UserRound } from 'lucide-react-native/icons/user-round';
import { __iconData as Warehouse } from 'lucide-react-native/icons/warehouse';
import { __iconData as X } from 'lucide-react-native/icons/x';
import * as brand from './brand';
import { createLineIcon, type Sprite } from './create-sprite';

export type { Sprite, SpriteProps } from './create-sprite';

const SMALL_ICON_OPTIONS = { size: 12, crop: 5 };
const FILLED_ICON_OPTIONS = { fill: 1 };
const SELECTED_ICON_OPTIONS = { fill: 0.2, weight: 2 };

/** All icons by name. The `style` prop sets an icon's size and, unless its colours are fixed, its colour. */
export const Sprites = {
  ...brand,
  IconPaymentMaster: brand.PaymentIconMastercard,
  IconPaymentVisa: brand.PaymentIconVisa,
  IconAdd: createLineIcon(() => Plus, { size: 20, crop: 3 }),
  IconArrowRight: createLineIcon(() => ArrowRight, { size: 20 }),
  IconCaretDown: createLineIcon(() => ChevronDown, SMALL_ICON_OPTIONS),
  IconCaretLeft: createLineIcon(() => ChevronLeft, { size: 20, crop: 4 }),
  IconCaretUp: createLineIcon(() => ChevronUp, SMALL_ICON_OPTIONS),
  IconCaution: createLineIcon(() => TriangleAlert),
  IconCheckboxActive: createLineIcon(() => CircleCheck, { fill: 0.15 }),
  IconCheckboxInactive: createLineIcon(() => CircleShape),
  IconClear: createLineIcon(() => CircleX, { size: 20 }),
  IconClock: createLineIcon(() => Clock),
  IconCross: createLineIcon(() => X, { size: 16, crop: 4.5 }),
  IconCrossBold: createLineIcon(() => X, { size: 16, weight: 3, crop: 4 }),
  IconDisclosureRight: createLineIcon(() => ChevronRight, SMALL_ICON_OPTIONS),
  IconDropdown: createLineIcon(() => ChevronDown, SMALL_ICON_OPTIONS),
  IconDropdownArrow: createLineIcon(() => ChevronDown, SMALL_ICON_OPTIONS),
  IconEditAvatar: createLineIcon(() => Camera),
  IconFab: createLineIcon(() => Plus),
  IconGift: createLineIcon(() => Gift),
  IconHellip: createLineIcon(() => Ellipsis, { crop: 3, fill: 1 }),
  IconInfo: createLineIcon(() => Info),
  IconLikeOff: createLineIcon(() => Heart, { shade: 0.3 }),
  IconLikeOn: createLineIcon(() => Heart, FILLED_ICON_OPTIONS),
  IconLocation: createLineIcon(() => MapPin),
  IconLock: createLineIcon(() => Lock),
  IconLocked: createLineIcon(() => LockKeyhole, { size: 100, weight: 5 }),
  IconMemberQrcode: createLineIcon(() => QrCode),
  IconMembershipCardPoints: createLineIcon(() => Coins),
  IconMembershipCardQrCode: createLineIcon(() => QrCode),
  IconMiniMemberCard: createLineIcon(() => IdCard),
  IconModalCross: createLineIcon(() => X, { size: 16, crop: 4.5 }),
  IconMoreInfo: createLineIcon(() => CircleQuestionMark),
  IconMyPoints: createLineIcon(() => Coins),
  IconNfc: createLineIcon(() => SmartphoneNfc, { size: 116, weight: 4 }),
  IconPending: createLineIcon(() => Hourglass),
  IconPhone: createLineIcon(() => Phone),
  IconQuantityMinus: createLineIcon(() => Minus, { size: 20, crop: 2 }),
  IconQuantityPlus: createLineIcon(() => Plus, { size: 20, crop: 2 }),
  IconRedemptionPeriod: createLineIcon(() => CalendarClock, { size: 16 }),
  IconRefresh: createLineIcon(() => RefreshCw, { size: 14 }),
  IconReturnApplicationForm: createLineIcon(() => ClipboardList),
  IconReturnStore: createLineIcon(() => Store),
  IconReturnWarehouse: createLineIcon(() => Warehouse),
  IconSearch: createLineIcon(() => Search, { size: 20 }),
  IconSelfCheckout: createLineIcon(() => ScanBarcode),
  IconSettings: createLineIcon(() => SlidersHorizontal, { size: 20 }),
  IconShare: createLineIcon(() => Share, { size: 20 }),
  IconShoppingCart: createLineIcon(() => ShoppingBag, { size: 22 }),
  IconShoppingCartFilled: createLineIcon(() => ShoppingBag, { size: 22, fill: 0.25 }),
  IconStar: createLineIcon(() => Star, FILLED_ICON_OPTIONS),
  IconStarCouponToken: createLineIcon(() => Star, FILLED_ICON_OPTIONS),
  IconSwipeBuy: createLineIcon(() => ShoppingBag),
  IconSwipeDislike: createLineIcon(() => X),
  IconSwipeLike: createLineIcon(() => Heart),
  IconSwipeUndo: createLineIcon(() => Undo2),
  IconTick: createLineIcon(() => Check, { size: 16, weight: 2, crop: 3 }),
  IconTabBarAccountSettings: createLineIcon(() => UserRound),
  IconTabBarAccountSettingsActive: createLineIcon(() => UserRound, SELECTED_ICON_OPTIONS),
  IconTabBarCart: createLineIcon(() => ShoppingBag),
  IconTabBarCartActive: createLineIcon(() => ShoppingBag, SELECTED_ICON_OPTIONS),
  IconTabBarCoupons: createLineIcon(() => TicketPercent),
  IconTabBarCouponsActive: createLineIcon(() => TicketPercent, SELECTED_ICON_OPTIONS),
  IconTabBarDiscover: createLineIcon(() => Sparkles),
  IconTabBarDiscoverActive: createLineIcon(() => Sparkles, SELECTED_ICON_OPTIONS),
  IconTabBarExplore: createLineIcon(() => Compass),
  IconTabBarExploreActive: createLineIcon(() => Compass, SELECTED_ICON_OPTIONS),
  IconTabBarHome: createLineIcon(() => House),
  IconTabBarHomeActive: createLineIcon(() => House, SELECTED_ICON_OPTIONS),
  IconTabBarMemberQrcode: createLineIcon(() => QrCode),
  IconTabBarMemberQrcodeActive: createLineIcon(() => QrCode, SELECTED_ICON_OPTIONS),
  IconTabBarNews: createLineIcon(() => Newspaper),
  IconTabBarNewsActive: createLineIcon(() => Newspaper, SELECTED_ICON_OPTIONS),
  IconTabBarNotifications: createLineIcon(() => Bell),
  IconTabBarNotificationsActive: createLineIcon(() => Bell, SELECTED_ICON_OPTIONS),
  IconTabBarOrders: createLineIcon(() => ReceiptText),
  IconTabBarOrdersActive: createLineIcon(() => ReceiptText, SELECTED_ICON_OPTIONS),
  IconTabBarScan: createLineIcon(() => ScanLine),
  IconTabBarScanActive: createLineIcon(() => ScanLine, SELECTED_ICON_OPTIONS),
  IconTabBarStores: createLineIcon(() => Store),
  IconTabBarStoresActive: createLineIcon(() => Store, SELECTED_ICON_OPTIONS),
  IconTabBarReservations: createLineIcon(() => CalendarCheck),
} satisfies Record<string, Sprite>;

export type SpriteName = keyof typeof Sprites;
