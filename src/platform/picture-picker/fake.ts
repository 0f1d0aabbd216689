import type { ChoosePicture, PictureSource } from './types';

type PickerResult = Awaited<ReturnType<ChoosePicture>> | Error;

export const picturePickerFake = {
  requestedSources: [] as PictureSource[],
  /** What the picker returns, or the error that it throws. */
  result: 'cancelled' as PickerResult,
  reset() {
    picturePickerFake.requestedSources = [];
    picturePickerFake.result = 'cancelled';
  },
};

export const choosePicture: ChoosePicture = async (source) => {
  picturePickerFake.requestedSources.push(source);
  if (picturePickerFake.result instanceof Error) throw picturePickerFake.result;
  return picturePickerFake.result;
};
