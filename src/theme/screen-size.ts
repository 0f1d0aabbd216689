import { getWindowSize, subscribeToTheme } from './theme-subscription';

// Use functions instead of constants, because a browser window can be resized. Components that call these
// functions re-render after a resize.
export function ScreenWidth(): number {
  subscribeToTheme();
  return getWindowSize().width;
}

export function ScreenHeight(): number {
  subscribeToTheme();
  return getWindowSize().height;
}

/** Returns a style for touch areas. Pass a colour to make the areas visible during development. */
export function showHitAreaInDevMode({ backgroundColor }: { backgroundColor?: string } = {}) {
  return backgroundColor ? { backgroundColor } : {};
}
