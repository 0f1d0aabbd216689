import type { CopyText } from './types';

export const clipboardFake = {
  copiedText: null as string | null,
  isUnavailable: false,
  reset() {
    clipboardFake.copiedText = null;
    clipboardFake.isUnavailable = false;
  },
};

export const copyText: CopyText = async (text) => {
  if (!clipboardFake.isUnavailable) clipboardFake.copiedText = text;
  return !clipboardFake.isUnavailable;
};
