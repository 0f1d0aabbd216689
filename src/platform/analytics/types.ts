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
  /** Starts data collection. Firebase collects nothing before this call. */
  enable(): Promise<void>;
  /** Rejects if Firebase rejects the event, so callers that don't await the promise must catch errors. */
  log(event: FirebaseEvent, params: object): Promise<void>;
}

export interface Facebook {
  logEvent(name: string, value: number, params: object): void;
  logPurchase(amount: number, currency: string, params?: object): void;
  setUserId(id: string | null): void;
}
