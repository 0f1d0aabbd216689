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
import { line, type Sprite } from './drawing';

export type { Sprite, SpriteProps } from './drawing';

const SMALL = { size: 12, crop: 5 };
const SOLID = { fill: 1 };
const CHOSEN = { fill: 0.2, weight: 2 };

/** The icon set by name. Where an icon takes a colour or a size, it takes them from its style. */
export const Sprites = {
  ...brand,
  IconPaymentMaster: brand.PaymentIconMastercard,
  IconPaymentVisa: brand.PaymentIconVisa,
  IconAdd: line(() => Plus, { size: 20, crop: 3 }),
  IconArrowRight: line(() => ArrowRight, { size: 20 }),
  IconCaretDown: line(() => ChevronDown, SMALL),
  IconCaretLeft: line(() => ChevronLeft, { size: 20, crop: 4 }),
  IconCaretUp: line(() => ChevronUp, SMALL),
  IconCaution: line(() => TriangleAlert),
  IconCheckboxActive: line(() => CircleCheck, { fill: 0.15 }),
  IconCheckboxInactive: line(() => CircleShape),
  IconClear: line(() => CircleX, { size: 20 }),
  IconClock: line(() => Clock),
  IconCross: line(() => X, { size: 16, crop: 4.5 }),
  IconCrossBold: line(() => X, { size: 16, weight: 3, crop: 4 }),
  IconDisclosureRight: line(() => ChevronRight, SMALL),
  IconDropdown: line(() => ChevronDown, SMALL),
  IconDropdownArrow: line(() => ChevronDown, SMALL),
  IconEditAvatar: line(() => Camera),
  IconFab: line(() => Plus),
  IconGift: line(() => Gift),
  IconHellip: line(() => Ellipsis, { crop: 3, fill: 1 }),
  IconInfo: line(() => Info),
  IconLikeOff: line(() => Heart, { shade: 0.3 }),
  IconLikeOn: line(() => Heart, SOLID),
  IconLocation: line(() => MapPin),
  IconLock: line(() => Lock),
  IconLocked: line(() => LockKeyhole, { size: 100, weight: 5 }),
  IconMemberQrcode: line(() => QrCode),
  IconMembershipCardPoints: line(() => Coins),
  IconMembershipCardQrCode: line(() => QrCode),
  IconMiniMemberCard: line(() => IdCard),
  IconModalCross: line(() => X, { size: 16, crop: 4.5 }),
  IconMoreInfo: line(() => CircleQuestionMark),
  IconMyPoints: line(() => Coins),
  IconNfc: line(() => SmartphoneNfc, { size: 116, weight: 4 }),
  IconPending: line(() => Hourglass),
  IconPhone: line(() => Phone),
  IconQuantityMinus: line(() => Minus, { size: 20, crop: 2 }),
  IconQuantityPlus: line(() => Plus, { size: 20, crop: 2 }),
  IconRedemptionPeriod: line(() => CalendarClock, { size: 16 }),
  IconRefresh: line(() => RefreshCw, { size: 14 }),
  IconReturnApplicationForm: line(() => ClipboardList),
  IconReturnStore: line(() => Store),
  IconReturnWarehouse: line(() => Warehouse),
  IconSearch: line(() => Search, { size: 20 }),
  IconSelfCheckout: line(() => ScanBarcode),
  IconSettings: line(() => SlidersHorizontal, { size: 20 }),
  IconShare: line(() => Share, { size: 20 }),
  IconShoppingCart: line(() => ShoppingBag, { size: 22 }),
  IconShoppingCartFilled: line(() => ShoppingBag, { size: 22, fill: 0.25 }),
  IconStar: line(() => Star, SOLID),
  IconStarCouponToken: line(() => Star, SOLID),
  IconSwipeBuy: line(() => ShoppingBag),
  IconSwipeDislike: line(() => X),
  IconSwipeLike: line(() => Heart),
  IconSwipeUndo: line(() => Undo2),
  IconTick: line(() => Check, { size: 16, weight: 2, crop: 3 }),
  IconTabBarAccountSettings: line(() => UserRound),
  IconTabBarAccountSettingsActive: line(() => UserRound, CHOSEN),
  IconTabBarCart: line(() => ShoppingBag),
  IconTabBarCartActive: line(() => ShoppingBag, CHOSEN),
  IconTabBarCoupons: line(() => TicketPercent),
  IconTabBarCouponsActive: line(() => TicketPercent, CHOSEN),
  IconTabBarDiscover: line(() => Sparkles),
  IconTabBarDiscoverActive: line(() => Sparkles, CHOSEN),
  IconTabBarExplore: line(() => Compass),
  IconTabBarExploreActive: line(() => Compass, CHOSEN),
  IconTabBarHome: line(() => House),
  IconTabBarHomeActive: line(() => House, CHOSEN),
  IconTabBarMemberQrcode: line(() => QrCode),
  IconTabBarMemberQrcodeActive: line(() => QrCode, CHOSEN),
  IconTabBarNews: line(() => Newspaper),
  IconTabBarNewsActive: line(() => Newspaper, CHOSEN),
  IconTabBarNotifications: line(() => Bell),
  IconTabBarNotificationsActive: line(() => Bell, CHOSEN),
  IconTabBarOrders: line(() => ReceiptText),
  IconTabBarOrdersActive: line(() => ReceiptText, CHOSEN),
  IconTabBarScan: line(() => ScanLine),
  IconTabBarScanActive: line(() => ScanLine, CHOSEN),
  IconTabBarStores: line(() => Store),
  IconTabBarStoresActive: line(() => Store, CHOSEN),
  IconTabBarReservations: line(() => CalendarCheck),
} satisfies Record<string, Sprite>;

export type SpriteName = keyof typeof Sprites;
