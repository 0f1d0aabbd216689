import * as Files from 'expo-file-system/legacy';
import type { GetFileDigest } from './types';

export const getFileDigest: GetFileDigest = async (uri) => {
  const info = await Files.getInfoAsync(uri, { md5: true });
  if (!info.exists || !info.md5) throw new Error(`${uri} cannot be read`);
  return info.md5;
};
