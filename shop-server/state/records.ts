import type { Text } from '../wire/text';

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
}

export interface Cart {
  id: string;
  referenceNumber: string;
  channel: string;
  /** Null for a guest's cart. */
  userId: number | null;
  state: 'open' | 'isolated' | 'checkout_in_progress' | 'closed';
  createdAt: Date;
  updatedAt: Date;
  /** Counts the changes; the checksum is made of it. */
  version: number;
  shipment: { id: number; deliveryType: string };
  meta: Record<string, unknown>;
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

/** A secret that proves something once. */
export interface Proof {
  kind: 'sms' | 'email' | 'whatsapp' | 'password' | 'social request' | 'social account';
  secret: string;
  /** The phone, e-mail address or customer that it speaks for. */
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
}
