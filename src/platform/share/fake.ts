import type { Share, ShareContent } from './types';

export const shareFake = {
  shared: [] as ShareContent[],
  /** What the person does with the sheet, or the failure of the device. */
  result: 'shared' as 'shared' | 'dismissed' | 'copied' | Error,
  reset() {
    shareFake.shared = [];
    shareFake.result = 'shared';
  },
};

export const share: Share = async (content) => {
  shareFake.shared.push(content);
  if (shareFake.result instanceof Error) throw shareFake.result;
  return shareFake.result;
};
