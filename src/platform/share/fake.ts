import type { Share, ShareContent } from './types';

export const shareFake = {
  sharedContents: [] as ShareContent[],
  /** What the customer does with the share sheet, or the error that the device throws. */
  result: 'shared' as 'shared' | 'dismissed' | 'copied' | Error,
  reset() {
    shareFake.sharedContents = [];
    shareFake.result = 'shared';
  },
};

export const share: Share = async (content) => {
  shareFake.sharedContents.push(content);
  if (shareFake.result instanceof Error) throw shareFake.result;
  return shareFake.result;
};
