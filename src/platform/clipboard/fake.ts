import type { CopyText } from './types';

export const clipboardFake = {
  text: null as string | null,
  refuses: false,
  reset() {
    clipboardFake.text = null;
    clipboardFake.refuses = false;
  },
};

export const copyText: CopyText = async (text) => {
  if (!clipboardFake.refuses) clipboardFake.text = text;
  return !clipboardFake.refuses;
};
