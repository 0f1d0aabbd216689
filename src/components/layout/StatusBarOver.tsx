import { StatusBar } from '@/platform/system-bars';
import { blackOrWhiteOn } from '@/theme';

/** Keeps a phone's clock readable over a screen that has no header to do so. */
export const StatusBarOver = ({ background }: { background?: string }) => (
  <StatusBar style={blackOrWhiteOn(background) === 'black' ? 'dark' : 'light'} />
);
