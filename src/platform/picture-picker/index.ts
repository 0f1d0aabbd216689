import * as Files from 'expo-file-system/legacy';
import type { ChoosePicture } from './types';

export const choosePicture: ChoosePicture = async (from, { quality } = {}) => {
  const picker = await import('expo-image-picker');
  // The system's photo picker needs no permission.
  if (from === 'camera' && !(await picker.requestCameraPermissionsAsync()).granted) return 'denied';
  const launch = from === 'camera' ? picker.launchCameraAsync : picker.launchImageLibraryAsync;
  const asset = (await launch({ mediaTypes: ['images'], quality })).assets?.[0];
  if (!asset) return 'cancelled';
  const { uri, mimeType = 'image/jpeg', fileName } = asset;
  // The picker's own Base64 is encoded anew and would not match the file's checksum.
  const base64 = await Files.readAsStringAsync(uri, { encoding: 'base64' });
  return { uri, type: mimeType, fileName: fileName ?? uri.slice(uri.lastIndexOf('/') + 1), base64 };
};
