import { AccessibilityInfo } from 'react-native';

/** Announces a text to screen readers, after the current announcement. */
export const announce = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

export const prepareAnnouncements = () => {};
