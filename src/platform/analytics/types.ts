export type FirebaseEvent =
  | 'logAddPaymentInfo'
  | 'logAddShippingInfo'
  | 'logAddToCart'
  | 'logAddToWishlist'
  | 'logBeginCheckout'
  | 'logLogin'
  | 'logPurchase'
  | 'logRemoveFromCart'
  | 'logScreenView'
  | 'logSelectItem'
  | 'logSignUp'
  | 'logViewCart'
  | 'logViewItem'
  | 'logViewItemList'
  | 'logViewSearchResults';

export interface Firebase {
  /** Nothing is collected before. */
  enable(): Promise<void>;
  /** Rejects when the service refuses the event, so callers that do not await it must catch. */
  log(event: FirebaseEvent, params: object): Promise<void>;
}

export interface Facebook {
  logEvent(name: string, value: number, params: object): void;
  logPurchase(amount: number, currency: string, params?: object): void;
  setUserId(id: string | null): void;
}
