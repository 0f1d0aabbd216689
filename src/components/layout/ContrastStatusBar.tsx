import { StatusBar } from '@/platform/system-bars';
import { getContrastColor } from '@/theme';

/**
 * Sets the colour of the status bar's text to contrast with `background`. Use this on screens without a
 * header.
 */
export const ContrastStatusBar = ({ background }: { background?: string }) => (
  <StatusBar style={getContrastColor(background) === 'black' ? 'dark' : 'light'} />
);
