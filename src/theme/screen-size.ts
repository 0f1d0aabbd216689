import { currentSize, watchTheme } from './theme-watch';

// Functions rather than constants, because a browser window can be resized; callers re-render when it is.
export function ScreenWidth(): number {
  watchTheme();
  return currentSize().width;
}

export function ScreenHeight(): number {
  watchTheme();
  return currentSize().height;
}

/** Part of every touch area's style: pass a colour to see the areas while developing. */
export function showHitAreaInDevMode({ backgroundColor }: { backgroundColor?: string } = {}) {
  return backgroundColor ? { backgroundColor } : {};
}
