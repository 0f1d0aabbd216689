import type { Share, ShareContent } from './types';

export const shareFake = {
  shared: [] as ShareContent[],
  /** What the person does with the sheet, or the failure of the device. */
  answer: 'shared' as 'shared' | 'dismissed' | 'copied' | Error,
  reset() {
    shareFake.shared = [];
    shareFake.answer = 'shared';
  },
};

export const share: Share = async (content) => {
  shareFake.shared.push(content);
  if (shareFake.answer instanceof Error) throw shareFake.answer;
  return shareFake.answer;
};
