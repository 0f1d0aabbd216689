export interface ShareContent {
  message?: string;
  title?: string;
  /** Android leaves it out: there the link has to stand in the message. */
  url?: string;
  subject?: string;
}

/** "copied": the device shares nothing, so text and link are on the clipboard. Fails with a message to show. */
export type Share = (content: ShareContent) => Promise<'shared' | 'dismissed' | 'copied'>;
