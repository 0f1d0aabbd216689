import { StatusBar } from '@/platform/system-bars';
import { getContrastColor } from '@/theme';

/** Keeps the text in the status bar readable on screens without a header. */
export const ContrastStatusBar = ({ background }: { background?: string }) => (
  <StatusBar style={getContrastColor(background) === 'black' ? 'dark' : 'light'} />
);
