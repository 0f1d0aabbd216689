export interface ShareContent {
  message?: string;
  title?: string;
  /** Android ignores this, so `message` must also contain the link. */
  url?: string;
  subject?: string;
}

/**
 * Resolves to "copied" if the device cannot share and the text and the link were copied instead. Rejects with
 * a message for the customer.
 */
export type Share = (content: ShareContent) => Promise<'shared' | 'dismissed' | 'copied'>;
