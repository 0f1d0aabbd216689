import type { Json, Order, PaymentProvider, PaymentProviderToken } from '@/core/records';

/**
 * A row in the list of payment methods: a payment provider from the server, or a variant that its payment
 * module has created, such as a saved card.
 */
export interface PaymentMethodRow extends PaymentProvider {
  /** Rows with the same section key are listed together. */
  sectionKey?: string;
  subtitle?: string;
  paymentToken?: PaymentProviderToken;
}

/**
 * Why a payment on the device failed. The reason "CANCELLED" means that the customer cancelled the payment,
 * so no error is shown.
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

type PaymentRequestOptions = Record<string, Json>;

/** The provider-specific part of the payment process. */
export interface PaymentProviderModule {
  canMakePayment(): boolean;
  getExtraPaymentRequestOptions(context: {
    order: Order;
  }): PaymentRequestOptions | Promise<PaymentRequestOptions>;
  provider: string;
  /** Only set for saved cards: the type of the provider for new cards. Both providers are listed together. */
  parentProvider?: string;
  getProviders?(
    provider: PaymentProvider,
    removedTokenProviders?: readonly PaymentMethodRow[],
  ): PaymentMethodRow[];
  /**
   * Completes the payment on the device. The keys of `request` are in snake case. Rejects with a
   * `PaymentRejection` if the payment fails or is cancelled.
   */
  handlePaymentRequestCreated?(amount: string, request: Json): Promise<unknown>;
  handlePaymentRequestAborted?(): void;
  /** Whether the customer pays on a web page instead of with an SDK. */
  useHtml?: boolean;
  /**
   * Returns the request headers for the payment page. If this function is defined, phones fetch the page
   * and show its HTML, even if the function returns no headers.
   */
  getHtmlHeaders?(): Record<string, string>;
  shouldShowWebviewError?(event: WebViewErrorEvent): boolean;
  shouldStartLoadWithRequest?(request: WebViewRequest): boolean;
}
