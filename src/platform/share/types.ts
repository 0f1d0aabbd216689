export interface ShareContent {
  message?: string;
  title?: string;
  /** Android ignores it, so the link must also be in the message. */
  url?: string;
  subject?: string;
}

/** "copied": the device cannot share, so text and link were copied. Fails with a message to show. */
export type Share = (content: ShareContent) => Promise<'shared' | 'dismissed' | 'copied'>;
