import { Share as DeviceShare, type ShareContent } from 'react-native';
import type { Share } from './types';

export const share: Share = async ({ subject, url, ...content }) => {
  // An iPhone takes an empty URL for a folder of the application, and offers that too.
  const { action } = await DeviceShare.share({ ...content, url: url || undefined } as ShareContent, {
    subject,
    dialogTitle: content.title,
  });
  return action === DeviceShare.dismissedAction ? 'dismissed' : 'shared';
};
