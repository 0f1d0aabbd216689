import { StatusBar } from '@/platform/system-bars';
import { getContrastColor } from '@/theme';

/** Keeps a phone's clock readable over a screen that has no header to do so. */
export const ContrastStatusBar = ({ background }: { background?: string }) => (
  <StatusBar style={getContrastColor(background) === 'black' ? 'dark' : 'light'} />
);
