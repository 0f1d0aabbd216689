import * as Files from 'expo-file-system/legacy';
import { scaleToFit, toJpegName } from './scale-to-fit';
import type { ChoosePicture, PictureOptions } from './types';

/** Scales a photo down and saves it as JPEG. Re-encoding also converts HEIC and strips the GPS location. */
async function saveAsJpeg(uri: string, options: PictureOptions) {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  // Limit the size while loading, because a large photo may not fit into memory.
  const { maxWidth, maxHeight } = options;
  // Loading also applies the camera's rotation, so calculate the new size from the loaded image.
  const originalImage = await ImageManipulator.manipulate(uri, { maxWidth, maxHeight }).renderAsync();
  const scaledImage = await ImageManipulator.manipulate(originalImage)
    .resize(scaleToFit(originalImage, options))
    .renderAsync();
  originalImage.release();
  const savedImage = await scaledImage.saveAsync({ format: SaveFormat.JPEG, compress: options.quality });
  scaledImage.release();
  return savedImage.uri;
}

export const choosePicture: ChoosePicture = async (source, options = {}) => {
  const picker = await import('expo-image-picker');
  // Only the camera needs permission. The system's photo picker works without it.
  if (source === 'camera' && !(await picker.requestCameraPermissionsAsync()).granted) return 'denied';
  const launchPicker = source === 'camera' ? picker.launchCameraAsync : picker.launchImageLibraryAsync;
  const asset = (await launchPicker({ mediaTypes: ['images'] })).assets?.[0];
  if (!asset) return 'cancelled';
  const uri = await saveAsJpeg(asset.uri, options);
  // The upload needs a checksum of the saved file, so read the bytes from that file instead of the original
  // photo.
  const base64 = await Files.readAsStringAsync(uri, { encoding: 'base64' });
  return { uri, type: 'image/jpeg', fileName: toJpegName(asset.fileName), base64 };
};
