export interface ShareContent {
  message?: string;
  title?: string;
  /** Android ignores this, so `message` must also contain the link. */
  url?: string;
  subject?: string;
}

/**
 * Opens the share sheet. If the browser cannot share, copies the text and the link instead and resolves to
 * "copied". Rejects with a message for the customer.
 */
export type Share = (content: ShareContent) => Promise<'shared' | 'dismissed' | 'copied'>;
