import { AccessibilityInfo } from 'react-native';

/** Makes screen readers announce the text after the current announcement. */
export const announce = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

/** Does nothing on phones, because only browsers need a live region. */
export const prepareAnnouncements = () => {};
