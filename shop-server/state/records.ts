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
  /** Empty until the customer enters an e-mail address. */
  email: string;
  isSysGeneratedEmail: boolean;
  phone: string;
  locale: string;
  roles: string[];
  meta: Record<string, unknown>;
  membershipCode: string;
  affiliatedUserMembershipCode: string | null;
  /**
   * Sample statistics about the members whom this customer has referred. `customers` doesn't include newly
   * referred members, who are counted separately.
   */
  referrals: {
    customers: number;
    buyers: number;
    spending: { month: number; year: number; amount: number }[];
  };
  /** Null until the customer sets a password. */
  passwordHash: string | null;
  /** Account names at social sign-in providers, by provider. */
  socialAccounts: Record<string, string>;
  /** IDs of the devices on which the customer can sign in without a verification code. */
  devices: string[];
  rank: string;
  rankExpiresAt: Date | null;
  /** Key of the attachment that contains the customer's profile picture. */
  avatarKey?: string;
}

export interface Attachment {
  id: number;
  /** UUID of the uploaded file, which is also part of its URL. */
  key: string;
  userId: number | undefined;
  /** If this is "avatar_image", the file becomes the customer's profile picture. */
  purpose: string;
  /** MD5 hash in hexadecimal. */
  checksum: string;
  contentType: string;
  /** Null until the file is uploaded. */
  bytes: Buffer | null;
}

export interface Cart {
  id: string;
  referenceNumber: string;
  channel: string;
  /** Null for guest carts and table carts. */
  userId: number | null;
  state: 'open' | 'isolated' | 'checkout_in_progress' | 'closed';
  /** ID of the original cart if this cart is a copy that was created for checkout. */
  sourceId: string | null;
  /** Table code. Null unless this is a dine-in cart. */
  table: string | null;
  storeId: number | null;
  createdAt: Date;
  updatedAt: Date;
  /** Increases with every change to the cart. It is part of the cart's checksum. */
  version: number;
  lines: CartLine[];
  shipment: CartShipment;
  /** Codes of the applied coupon tokens and promo codes, in the order in which they were applied. */
  coupons: string[];
  billingAddressId: number | null;
  meta: Record<string, unknown>;
  /** ID of the cart's order. The cart can't be changed while it has an order. */
  orderId: number | null;
}

/** A product in the cart, or an add-on of another line. */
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

/**
 * An SMS, e-mail or similar message. The shop server doesn't send it, but shows it to developers at
 * `/dev/messages`.
 */
export interface Message {
  id: number;
  kind: 'SMS' | 'E-mail' | 'WhatsApp' | 'Support ticket';
  to: string;
  text: string;
  code?: string;
  link?: string;
  sentAt: Date;
}

/** A one-time code or token, for example for verifying a phone number or resetting a password. */
export interface VerificationCode {
  kind: 'sms' | 'email' | 'whatsapp' | 'password' | 'social request' | 'social account';
  code: string;
  /** The phone number, e-mail address or customer ID that the code belongs to. */
  subject: string;
  sentAt: Date;
  expiresAt: Date;
  /**
   * False until the customer has sent the code to the shop. Only WhatsApp codes require this, so all other
   * codes are confirmed from the start.
   */
  confirmed: boolean;
}

/**
 * A change to a customer's points balance. Spending points reduces the `unspentPoints` of earlier
 * transactions.
 */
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
  /**
   * Whether this transaction refunds the points of a cancelled order. Refunded points don't count towards the
   * next rank.
   */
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
  deliveryAddress: DeliveryAddress | null;
  pickupStoreId: number | null;
  storeId: number | null;
  deliveryDate: string | null;
  deliveryTimeSlotId: number | null;
  storePickupQrCodeValue: string;
  /** IDs of the main lines. The shipment also contains their add-ons. */
  lineIds: number[];
}

export interface PaymentRequest {
  id: number;
  providerId: number;
  state: 'pending' | 'completed' | 'failed' | 'cancelled' | 'refunded';
  paidAmount: number;
  errorMessages: Text[];
  /**
   * Fields that the app has to pass on unchanged to the payment page or the native payment sheet. Null if the
   * payment method needs no fields.
   */
  payParams: Record<string, string> | null;
  /** Codes for paying at a bank or convenience store, as an object or a query string. */
  offlineParams: Record<string, string> | string | null;
  generatePaymentToken: boolean;
  cardType: string;
  returnUrl: string;
  /** The customer's locale, for the payment page's text and its link back to the shop. */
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
  /** Null until a customer claims the order for their account, for example by scanning the receipt. */
  userId: number | null;
  /** ID of the customer who checked out in the app. */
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
  /** Prices at checkout. */
  prices: Prices;
  otherItems: { title: Text; quantity: number; unitAmount: number }[];
  shipments: Shipment[];
  /** Newest first. */
  paymentRequests: PaymentRequest[];
  returnRequests: ReturnRequest[];
  billingAddress: DeliveryAddress | null;
  cartMeta: Record<string, unknown>;
  meta: Record<string, unknown>;
  coupons: string[];
  /** Whether customers can claim the order for their account, or why they can't do so yet. */
  claimStatus: 'open' | 'early' | 'not imported';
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
  /** Null if the message shows the picture of the product that it opens, or no picture at all. */
  picture: string | null;
  /** What opens when the customer taps the message: a `type`, such as "order", and its parameters. */
  data: Record<string, unknown>;
  sentAt: Date;
  readAt: Date | null;
}

/** A coupon that belongs to a customer, or a promo code, which has no owner. */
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
  /** End of the grace period. The coupon is usable until then. */
  graceUntil: Date;
  sharedAt: Date | null;
}

export interface CouponUsage {
  id: number;
  userId: number;
  couponTokenId: number;
  createdAt: Date;
  secret: string | null;
  /** Null if the coupon was used without an order, for example in a store. */
  orderId: number | null;
}

export interface CouponTransfer {
  id: number;
  couponTokenId: number;
  fromUserId: number;
  toUserId: number;
  transferAt: Date;
}

export interface RedeemTask {
  id: number;
  userId: number;
  code: string;
  couponId: number;
  startedAt: Date;
  fails: boolean;
  couponTokenIds: number[];
}

/** A diner's request for service at a table. */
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
