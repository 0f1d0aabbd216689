import type { ChoosePicture, PictureSource } from './types';

type Answer = Awaited<ReturnType<ChoosePicture>> | Error;

export const picturePickerFake = {
  asked: [] as PictureSource[],
  /** What the person chooses, or the failure of the device. */
  answer: 'cancelled' as Answer,
  reset() {
    picturePickerFake.asked = [];
    picturePickerFake.answer = 'cancelled';
  },
};

export const choosePicture: ChoosePicture = async (from) => {
  picturePickerFake.asked.push(from);
  if (picturePickerFake.answer instanceof Error) throw picturePickerFake.answer;
  return picturePickerFake.answer;
};
