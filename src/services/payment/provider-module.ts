import type { Json, Order, PaymentProvider, PaymentProviderToken } from '@/core/records';

/**
 * A row in the list of payment methods: a provider from the server, or a variant of it that a payment module
 * has created.
 */
export interface PaymentMethodRow extends PaymentProvider {
  /** Rows with the same key are listed together. */
  sectionKey?: string;
  subtitle?: string;
  paymentToken?: PaymentProviderToken;
}

/**
 * Why a payment on the device failed. "CANCELLED" means that the customer has cancelled it, so no error is
 * shown.
 */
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

/** Handles what differs between payment providers. */
export interface PaymentProviderModule {
  canMakePayment(): boolean;
  getExtraPaymentRequestOptions(context: { order: Order }): RequestOptions | Promise<RequestOptions>;
  provider: string;
  /** The type of the payment method with which the rows of this one are grouped. */
  parentProvider?: string;
  getProviders?(
    provider: PaymentProvider,
    removedTokenProviders?: readonly PaymentMethodRow[],
  ): PaymentMethodRow[];
  /** Pays on the device. `request` is in snake case. Rejects with a `PaymentRejection`. */
  handlePaymentRequestCreated?(amount: string, request: Json): Promise<unknown>;
  handlePaymentRequestAborted?(): void;
  /** Whether to pay on a web page instead of with an SDK. */
  useHtml?: boolean;
  /**
   * Returns the headers for the payment page. If this function exists, the payment form fetches the page
   * itself, even if there are no headers.
   */
  getHtmlHeaders?(): Record<string, string>;
  shouldShowWebviewError?(event: WebViewErrorEvent): boolean;
  shouldStartLoadWithRequest?(request: WebViewRequest): boolean;
}
