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
  /** Fails when the service refuses the event: whoever does not wait has to catch it. */
  log(event: FirebaseEvent, params: object): Promise<void>;
}

export interface Facebook {
  logEvent(name: string, value: number, params: object): void;
  logPurchase(amount: number, currency: string, params?: object): void;
  setUserId(id: string | null): void;
}
