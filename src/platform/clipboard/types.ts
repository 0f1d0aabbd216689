/** Copies text to the clipboard. Resolves to whether this succeeded. */
export type CopyText = (text: string) => Promise<boolean>;
