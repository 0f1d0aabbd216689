import { AccessibilityInfo } from 'react-native';

/** Has the screen reader speak a text after what it is saying already. */
export const announce = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

export const prepareAnnouncements = () => {};
