import { md5 } from './md5';
import type { FileDigest } from './types';

export const fileDigest: FileDigest = async (uri) => {
  const file = await fetch(uri);
  return md5(new Uint8Array(await file.arrayBuffer()));
};
