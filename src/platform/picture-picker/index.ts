import * as Files from 'expo-file-system/legacy';
import { scaleToFit, toJpegName } from './fit';
import type { ChoosePicture, PictureOptions } from './types';

/** Scales a photo down and saves it as JPEG. Re-encoding also converts HEIC and strips the GPS location. */
async function saveAsJpeg(uri: string, options: PictureOptions) {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  // Limit the size while loading, because a large photo may not fit into memory.
  const { maxWidth, maxHeight } = options;
  // Loading also applies the camera's rotation, so calculate the new size from the loaded image.
  const original = await ImageManipulator.manipulate(uri, { maxWidth, maxHeight }).renderAsync();
  const scaled = await ImageManipulator.manipulate(original)
    .resize(scaleToFit(original, options))
    .renderAsync();
  original.release();
  const saved = await scaled.saveAsync({ format: SaveFormat.JPEG, compress: options.quality });
  scaled.release();
  return saved.uri;
}

export const choosePicture: ChoosePicture = async (source, options = {}) => {
  const picker = await import('expo-image-picker');
  // Only the camera needs a permission. The system's photo picker works without one.
  if (source === 'camera' && !(await picker.requestCameraPermissionsAsync()).granted) return 'denied';
  const launchPicker = source === 'camera' ? picker.launchCameraAsync : picker.launchImageLibraryAsync;
  const asset = (await launchPicker({ mediaTypes: ['images'] })).assets?.[0];
  if (!asset) return 'cancelled';
  const uri = await saveAsJpeg(asset.uri, options);
  // Read the bytes from the saved file, because the upload also includes that file's checksum.
  const base64 = await Files.readAsStringAsync(uri, { encoding: 'base64' });
  return { uri, type: 'image/jpeg', fileName: toJpegName(asset.fileName), base64 };
};
