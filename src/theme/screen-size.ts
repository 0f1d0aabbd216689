import { currentSize, subscribeToTheme } from './theme-subscription';

// Functions rather than constants, because a browser window can be resized; callers re-render when it is.
export function ScreenWidth(): number {
  subscribeToTheme();
  return currentSize().width;
}

export function ScreenHeight(): number {
  subscribeToTheme();
  return currentSize().height;
}

/** Part of every touch area's style: pass a colour to see the areas while developing. */
export function showHitAreaInDevMode({ backgroundColor }: { backgroundColor?: string } = {}) {
  return backgroundColor ? { backgroundColor } : {};
}
