import * as Files from 'expo-file-system/legacy';
import { fitInto, jpegName } from './fit';
import type { ChoosePicture, PictureOptions } from './types';

/** Encoding anew also turns HEIC into JPEG and drops the place where the photo was taken. */
async function saveAsJpeg(uri: string, options: PictureOptions) {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  // A large photo would not fit into the memory whole.
  const { maxWidth, maxHeight } = options;
  // Measured after loading, when the camera's rotation has been applied.
  const original = await ImageManipulator.manipulate(uri, { maxWidth, maxHeight }).renderAsync();
  const scaled = await ImageManipulator.manipulate(original).resize(fitInto(original, options)).renderAsync();
  original.release();
  const saved = await scaled.saveAsync({ format: SaveFormat.JPEG, compress: options.quality });
  scaled.release();
  return saved.uri;
}

export const choosePicture: ChoosePicture = async (from, options = {}) => {
  const picker = await import('expo-image-picker');
  // The system's photo picker needs no permission.
  if (from === 'camera' && !(await picker.requestCameraPermissionsAsync()).granted) return 'denied';
  const launch = from === 'camera' ? picker.launchCameraAsync : picker.launchImageLibraryAsync;
  const asset = (await launch({ mediaTypes: ['images'] })).assets?.[0];
  if (!asset) return 'cancelled';
  const uri = await saveAsJpeg(asset.uri, options);
  // Read from the file, so that the bytes match its checksum.
  const base64 = await Files.readAsStringAsync(uri, { encoding: 'base64' });
  return { uri, type: 'image/jpeg', fileName: jpegName(asset.fileName), base64 };
};
