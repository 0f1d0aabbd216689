/** Returns the MD5 digest of a file as 32 hexadecimal digits. Rejects if the file cannot be read. */
export type GetFileDigest = (uri: string) => Promise<string>;
