import { copyText } from '../clipboard';
import type { Share } from './types';

export const share: Share = async ({ message = '', title, url = '' }) => {
  const text = message || undefined;
  try {
    await navigator.share({ title, text, url: url || undefined });
    return 'shared';
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
  }
  // Copy the text if the browser cannot share, or rejects sharing because the user gesture has expired.
  const link = message.includes(url) ? '' : url;
  if (await copyText([message, link].filter(Boolean).join('\n'))) return 'copied';
  throw new Error('The browser allows neither sharing nor copying');
};
