import type { Text } from '../wire/text';

/** A signed-in customer's own record. */
export interface Customer {
  id: number;
  alias: string;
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
