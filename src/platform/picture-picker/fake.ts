import type { ChoosePicture, PictureSource } from './types';

type Answer = Awaited<ReturnType<ChoosePicture>> | Error;

export const picturePickerFake = {
  requestedSources: [] as PictureSource[],
  /** What the person chooses, or the failure of the device. */
  result: 'cancelled' as Answer,
  reset() {
    picturePickerFake.requestedSources = [];
    picturePickerFake.result = 'cancelled';
  },
};

export const choosePicture: ChoosePicture = async (from) => {
  picturePickerFake.requestedSources.push(from);
  if (picturePickerFake.result instanceof Error) throw picturePickerFake.result;
  return picturePickerFake.result;
};
