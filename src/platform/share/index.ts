import { Share as DeviceShare, type ShareContent } from 'react-native';
import type { Share } from './types';

export const share: Share = async ({ subject, url, ...content }) => {
  // Omit an empty URL. iOS would treat it as one of the app's folders and share that folder too.
  const { action } = await DeviceShare.share({ ...content, url: url || undefined } as ShareContent, {
    subject,
    dialogTitle: content.title,
  });
  return action === DeviceShare.dismissedAction ? 'dismissed' : 'shared';
};
