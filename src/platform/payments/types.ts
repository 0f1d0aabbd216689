export type Outcome = { result: 'done' | 'cancelled' } | { result: 'failed'; message: string };

export interface SheetRequest {
  publishableKey?: string;
  clientSecret: string;
  merchantName: string;
  /** Without it the sheet offers no Apple Pay. */
  merchantId?: string;
  /** The application's URL scheme, to which a bank's page returns. */
  scheme: string;
  amount: string;
}

/** A wallet that is paid through its own SDK. */
interface Wallet<Request> {
  available: boolean;
  /** Rejects with the SDK's own error. */
  pay(request: Request): Promise<void>;
}

export interface Payments {
  /** Whether the card sheet can be shown. */
  available: boolean;
  paySheet(request: SheetRequest): Promise<Outcome>;
  /**
   * To be asked when the application opens, on Android perhaps in a process in which it has been open before: whether the
   * card sheet cannot open until the application is restarted.
   */
  needsRestart(): boolean;
  /** Wraps a listener for incoming links, so that it does not get those that belong to the card sheet. */
  ignoreReturnLinks(listener: (url: string) => void): (url: string) => void;
  /** Takes the signed order; an error carries `resultStatus`. */
  alipay: Wallet<string>;
  wechatPay: Wallet<
    Record<'partnerId' | 'prepayId' | 'nonceStr' | 'timeStamp' | 'packageValue' | 'sign', string>
  >;
}

export interface ApplePay {
  available: boolean;
  /** The system's sheet stays open after "done", until `finish` says what became of the token. */
  requestToken(
    merchantId: string,
    order: { amount: string; description: string; currencyCode?: string },
  ): Promise<Outcome & { token?: string }>;
  finish(accepted: boolean): Promise<void>;
}
