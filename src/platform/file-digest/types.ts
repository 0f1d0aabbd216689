/** The MD5 digest of a file as 32 hexadecimal digits. Fails when the file cannot be read. */
export type GetFileDigest = (uri: string) => Promise<string>;
