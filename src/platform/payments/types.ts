export type Outcome = { result: 'done' | 'cancelled' } | { result: 'failed'; message: string };

export interface PaySheetRequest {
  publishableKey?: string;
  clientSecret: string;
  merchantName: string;
  /** The shop's Apple Pay merchant ID. Without it, the payment sheet does not offer Apple Pay. */
  merchantId?: string;
  /** The app's URL scheme, which the bank's page uses to return to the app. */
  scheme: string;
  amount: string;
}

/** An external wallet, such as Alipay, with its own SDK. */
interface Wallet<Request> {
  available: boolean;
  /** Pays with the wallet. Rejects with the SDK's error if the payment fails. */
  pay(request: Request): Promise<void>;
}

export interface Payments {
  /** Whether this platform supports Stripe's payment sheet. */
  available: boolean;
  paySheet(request: PaySheetRequest): Promise<Outcome>;
  /**
   * Returns whether the app must restart before the payment sheet can open. Check this on every launch,
   * because Android may relaunch the app in a process that is still running.
   */
  needsRestart(): boolean;
  /**
   * Wraps a listener for incoming links. The returned listener ignores links that return from the bank to the
   * payment sheet.
   */
  ignoreReturnLinks(listener: (url: string) => void): (url: string) => void;
  /** `pay` expects the signed order string. Its errors have a `resultStatus`. */
  alipay: Wallet<string>;
  wechatPay: Wallet<
    Record<'partnerId' | 'prepayId' | 'nonceStr' | 'timeStamp' | 'packageValue' | 'sign', string>
  >;
}

export interface ApplePay {
  available: boolean;
  /**
   * Opens the Apple Pay sheet and returns the payment token. After a successful request, the sheet stays open
   * until `finish` reports whether the server accepted the token.
   */
  requestToken(
    merchantId: string,
    order: { amount: string; description: string; currencyCode?: string },
  ): Promise<Outcome & { token?: string }>;
  finish(accepted: boolean): Promise<void>;
}
