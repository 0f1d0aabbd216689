import type { CopyText } from './types';

export const clipboardFake = {
  text: null as string | null,
  isUnavailable: false,
  reset() {
    clipboardFake.text = null;
    clipboardFake.isUnavailable = false;
  },
};

export const copyText: CopyText = async (text) => {
  if (!clipboardFake.isUnavailable) clipboardFake.text = text;
  return !clipboardFake.isUnavailable;
};
