import { scaleToFit, toJpegName } from './scale-to-fit';
import type { ChoosePicture, PictureSource } from './types';

function chooseFile(source: PictureSource) {
  const input = Object.assign(document.createElement('input'), {
    type: 'file',
    accept: 'image/*',
    hidden: true,
  });
  if (source === 'camera') input.setAttribute('capture', 'user');
  // Safari fires no change event for an input that is not in the document.
  document.body.append(input);
  return new Promise<File | undefined>((resolve) => {
    input.addEventListener('change', () => resolve(input.files?.[0]));
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  }).finally(() => input.remove());
}

export const choosePicture: ChoosePicture = async (source, options = {}) => {
  const file = await chooseFile(source);
  if (!file) return 'cancelled';
  const image = await createImageBitmap(file);
  const canvas = Object.assign(document.createElement('canvas'), scaleToFit(image, options));
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The picture cannot be read.');
  // Fill the background with white. JPEG has no transparency, so transparent areas would turn black.
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  const uri = canvas.toDataURL('image/jpeg', options.quality);
  return {
    uri,
    type: 'image/jpeg',
    fileName: toJpegName(file.name),
    base64: uri.slice(uri.indexOf(',') + 1),
  };
};
