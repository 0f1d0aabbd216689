import { Share as DeviceShare, type ShareContent } from 'react-native';
import type { Share } from './types';

export const share: Share = async ({ subject, ...content }) => {
  const { action } = await DeviceShare.share(content as ShareContent, {
    subject,
    dialogTitle: content.title,
  });
  return action === DeviceShare.dismissedAction ? 'dismissed' : 'shared';
};
