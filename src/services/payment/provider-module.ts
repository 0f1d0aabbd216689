import type { Json, Order, PaymentProvider, PaymentProviderToken } from '@/core/records';

/** An entry of the method list: a provider as received, or a copy that a module has made of it. */
export interface PaymentMethodRow extends PaymentProvider {
  /** Rows with the same key are listed together. */
  sectionKey?: string;
  subtitle?: string;
  paymentToken?: PaymentProviderToken;
}

/** How a payment on the device fails. "CANCELLED" is the customer's own decision and is never shown. */
export interface PaymentRejection {
  reason: string;
  message?: string;
}

export interface WebViewErrorEvent {
  nativeEvent: { url?: string; title?: string; description?: string };
}

export interface WebViewRequest {
  url: string;
  mainDocumentURL?: string;
}

type RequestOptions = Record<string, Json>;

/** What differs between payment services. */
export interface PaymentProviderModule {
  canMakePayment(): boolean;
  getExtraPaymentRequestOptions(of: { order: Order }): RequestOptions | Promise<RequestOptions>;
  provider: string;
  /** The type code of the method under which this one's rows are listed. */
  parentProvider?: string;
  getProviders?(
    provider: PaymentProvider,
    removedTokenProviders?: readonly PaymentMethodRow[],
  ): PaymentMethodRow[];
  /** Pays on the device. The request comes in snake case; a failure is a `PaymentRejection`. */
  handlePaymentRequestCreated?(amount: string, request: Json): Promise<unknown>;
  handlePaymentRequestAborted?(): void;
  /** The payment runs on a web page although there is a module. */
  useHtml?: boolean;
  /** With headers, even none, the payment form fetches the page itself. */
  getHtmlHeaders?(): Record<string, string>;
  shouldShowWebviewError?(event: WebViewErrorEvent): boolean;
  shouldStartLoadWithRequest?(request: WebViewRequest): boolean;
}
