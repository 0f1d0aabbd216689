import type { Text } from '../wire/text';
import type { Prices } from './pricing';

export interface Customer {
  id: number;
  uuid: string;
  salutation: string;
  firstName: string;
  lastName: string;
  alias: string;
  gender: string;
  dateOfBirth: string | null;
  /** Empty until the customer gives one. */
  email: string;
  isSysGeneratedEmail: boolean;
  phone: string;
  locale: string;
  roles: string[];
  meta: Record<string, unknown>;
  membershipCode: string;
  affiliatedUserMembershipCode: string | null;
  /** What the customer's own referrals have brought, besides those that happened on this server. */
  referrals: {
    customers: number;
    buyers: number;
    spending: { month: number; year: number; amount: number }[];
  };
  /** Null while none was chosen. */
  passwordHash: string | null;
  /** Provider to the account's name there. */
  socialAccounts: Record<string, string>;
  /** Devices that may sign in by the phone number alone. */
  devices: string[];
  rank: string;
  rankExpiresAt: Date | null;
  /** The uploaded picture. */
  avatarKey?: string;
}

export interface Attachment {
  id: number;
  /** Its name in the storage. */
  key: string;
  userId: number | undefined;
  /** "avatar_image" becomes the customer's picture. */
  purpose: string;
  /** MD5, in hexadecimal digits. */
  checksum: string;
  contentType: string;
  /** Null until the file has arrived. */
  bytes: Buffer | null;
}

export interface Cart {
  id: string;
  referenceNumber: string;
  channel: string;
  /** Null for a guest's cart and for a table's. */
  userId: number | null;
  state: 'open' | 'isolated' | 'checkout_in_progress' | 'closed';
  /** The cart that an isolated copy was made from. */
  sourceId: string | null;
  /** Code of the table that it belongs to. */
  table: string | null;
  storeId: number | null;
  createdAt: Date;
  updatedAt: Date;
  /** Counts the changes; the checksum is made of it. */
  version: number;
  lines: CartLine[];
  shipment: CartShipment;
  /** Ids of coupon tokens and promo codes, in the order in which they were applied. */
  coupons: string[];
  billingAddressId: number | null;
  meta: Record<string, unknown>;
  /** The order that awaits its payment. */
  orderId: number | null;
}

/** A main line, or an add-on of another line of its group. */
export interface CartLine {
  id: number;
  skuId: number;
  quantity: number;
  groupUuid: string;
  identifierUuid: string;
  parentIdentifierUuid: string | null;
  productAddonId: number | null;
  customerRemark: string;
  placeOrderSequence: number | null;
}

export interface CartShipment {
  id: number;
  deliveryType: string;
  deliveryAddressId: number | null;
  pickupStoreId: number | null;
  courierServiceId: number | null;
  deliveryDate: string | null;
  deliveryTimeSlotId: number | null;
}

export interface DeliveryAddress {
  id: number;
  userId: number;
  firstName: string;
  lastName: string;
  phone: string;
  countryCode: string;
  state: string;
  city: string;
  district: string;
  zip: string;
  streetLine1: string;
  streetLine2: string;
  lat: number | null;
  long: number | null;
  isPrimary: boolean;
  isBilling: boolean;
}

export interface Review {
  id: number;
  productId: number;
  rating: number | null;
  comment: Text;
  createdAt: Date;
  alias: string;
}

export interface Favourite {
  id: number;
  userId: number;
  colorOptionId: number;
  liked: boolean;
  changedAt: Date;
}

/** Something that the shop "sent"; the message page shows it. */
export interface Message {
  id: number;
  kind: 'SMS' | 'E-mail' | 'WhatsApp' | 'Support ticket';
  to: string;
  text: string;
  code?: string;
  link?: string;
  sentAt: Date;
}

/** A one-time code or token. */
export interface Proof {
  kind: 'sms' | 'email' | 'whatsapp' | 'password' | 'social request' | 'social account';
  secret: string;
  /** The phone, e-mail address or customer that it verifies. */
  subject: string;
  sentAt: Date;
  expiresAt: Date;
  /** A WhatsApp token counts from the moment its message was sent. */
  confirmed: boolean;
}

/** One gain or loss of points. What was gained is spent from `unspentPoints`. */
export interface PointTransaction {
  id: number;
  userId: number;
  points: number;
  unspentPoints: number;
  activeAt: Date;
  expireAt: Date | null;
  codeLabel: Text;
  description: Text;
  couponTokenId: number | null;
  storeCode: string | null;
  /** Given back for a cancelled order, so it counts towards no rank. */
  isReturned?: boolean;
}

export type ShipmentState =
  | 'waiting_for_approval'
  | 'pending'
  | 'pack_completed'
  | 'ready_to_ship'
  | 'shipped'
  | 'delivered'
  | 'ready_to_receive'
  | 'received'
  | 'cancelled';

export interface Shipment {
  id: number;
  ticketNumber: string;
  packageNumber: number;
  state: ShipmentState;
  shippedAt: Date | null;
  deliveryType: string;
  courierServiceId: number | null;
  /** As it was when the order was placed. */
  deliveryAddress: DeliveryAddress | null;
  pickupStoreId: number | null;
  storeId: number | null;
  deliveryDate: string | null;
  deliveryTimeSlotId: number | null;
  storePickupQrCodeValue: string;
  /** The main lines inside; their add-ons come with them. */
  lineIds: number[];
}

export interface PaymentRequest {
  id: number;
  providerId: number;
  state: 'pending' | 'completed' | 'failed' | 'cancelled' | 'refunded';
  paidAmount: number;
  errorMessages: Text[];
  /** What the pay page asks back, to notice when a field was changed on the way. */
  payParams: Record<string, string> | null;
  /** A gateway's codes for paying at a bank or a convenience store: as fields, or as the text of a query. */
  offlineParams: Record<string, string> | string | null;
  generatePaymentToken: boolean;
  cardType: string;
  returnUrl: string;
  /** Of the customer who pays; the way back to the shop is written in it. */
  locale: string;
}

export interface ReturnRequest {
  id: number;
  referenceNumber: string;
  state: 'pending' | 'closed' | 'cancelled';
  shipmentId: number;
  lines: {
    id: number;
    orderLineId: number;
    quantity: number;
    returnRequestReasonId: number;
    remark: string;
  }[];
}

export interface Order {
  id: number;
  uuid: string;
  referenceNumber: string;
  cartReferenceNumber: string;
  externalReferenceNumber: string;
  /** Null until somebody claims it. */
  userId: number | null;
  /** Who checked out, and may decline while the payment is open. */
  operatorId: number | null;
  channel: string;
  state:
    | 'pending'
    | 'waiting_for_approval'
    | 'reserved'
    | 'confirmed'
    | 'completed'
    | 'declined'
    | 'cancelled';
  paymentState: 'payment_pending' | 'payment_paid' | 'payment_failed' | 'payment_cancelled';
  label: Text;
  createdAt: Date;
  holdAt: Date | null;
  reservedAt: Date | null;
  confirmedAt: Date | null;
  completedAt: Date | null;
  cancelledAt: Date | null;
  declinedAt: Date | null;
  /** Frozen at checkout. */
  prices: Prices;
  others: { title: Text; quantity: number; unitAmount: number }[];
  shipments: Shipment[];
  /** Newest first. */
  paymentRequests: PaymentRequest[];
  returnRequests: ReturnRequest[];
  billingAddress: DeliveryAddress | null;
  cartMeta: Record<string, unknown>;
  meta: Record<string, unknown>;
  coupons: string[];
  /** Why it cannot be claimed yet. */
  claim: 'open' | 'early' | 'not imported';
}

export interface PaymentProviderToken {
  id: number;
  userId: number;
  cardType: 'VISA' | 'MASTER' | 'JCB';
  displayCardNumber: string;
}

/** A message in a customer's inbox. */
export interface PushMessage {
  id: number;
  userId: number;
  title: Text;
  content: Text;
  picture: string | null;
  /** Where it leads: `type` and what that type needs. */
  data: Record<string, unknown>;
  sentAt: Date;
  readAt: Date | null;
}

/** A coupon that a customer owns; promo codes have no owner. */
export interface CouponToken {
  id: number;
  couponId: number;
  userId: number | null;
  token: string;
  qrCodeValue: string;
  transferToken: string | null;
  transferState: null | 'transferable' | 'transfer_in_progress' | 'completed';
  usageLeft: number;
  createdAt: Date;
  startAt: Date;
  expiresAt: Date;
  /** It stays usable until then. */
  graceUntil: Date;
  sharedAt: Date | null;
}

export interface CouponUsage {
  id: number;
  userId: number;
  couponTokenId: number;
  createdAt: Date;
  secret: string | null;
  /** The order that used it. */
  orderId: number | null;
}

export interface CouponTransfer {
  id: number;
  couponTokenId: number;
  from: number;
  to: number;
  transferAt: Date;
}

export interface RedeemTask {
  id: number;
  userId: number;
  code: string;
  couponId: number;
  startedAt: Date;
  broken: boolean;
  couponTokenIds: number[];
}

/** A call for service from a table. */
export interface ServiceCall {
  id: number;
  cartId: string;
  storeId: number;
  assistanceReasonId: number;
  assistanceReasonRemark: string;
  userId: number | null;
  device: string | null;
  attended: boolean;
}
