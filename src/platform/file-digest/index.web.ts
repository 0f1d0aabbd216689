import { md5 } from './md5';
import type { GetFileDigest } from './types';

export const getFileDigest: GetFileDigest = async (uri) => {
  const file = await fetch(uri);
  return md5(new Uint8Array(await file.arrayBuffer()));
};
