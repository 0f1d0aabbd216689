import { currentSize, watchTheme } from './theme-watch';

// Functions, since the window of a browser changes its size; whoever renders with them is rendered again when it does.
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
