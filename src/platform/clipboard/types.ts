/** Tells whether the text is on the clipboard. */
export type CopyText = (text: string) => Promise<boolean>;
