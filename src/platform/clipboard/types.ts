/** Copies a text to the clipboard. Resolves with whether this succeeded. */
export type CopyText = (text: string) => Promise<boolean>;
