import { md5 } from './md5';
import type { GetFileDigest } from './types';

/** The contents of the files on the device, by URI. */
export const filesFake = {
  files: new Map<string, string>(),
  reset: () => filesFake.files.clear(),
};

export const getFileDigest: GetFileDigest = async (uri) => {
  const text = filesFake.files.get(uri);
  if (text === undefined) throw new Error(`${uri} cannot be read`);
  return md5(new TextEncoder().encode(text));
};
