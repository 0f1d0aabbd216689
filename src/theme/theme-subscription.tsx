import { createContext, type ReactNode, use, useEffect, useSyncExternalStore } from 'react';
import { Locale } from '@/core/locale';
import { stateStore } from '@/core/store';
import { createSignal } from '@/platform/signal';
import { useWindow, windowSize } from '@/platform/window';
import type { Size } from '@/platform/window/types';

let themeVersion = 0;
const changeSignal = createSignal();
const ThemeContext = createContext('');

export function notifyThemeChange(): void {
  themeVersion += 1;
  changeSignal.notify();
}

// Reading the window size during render forces a layout in browsers, so `ThemeRoot` reads it once for all
// components.
let rootWindowSize: Size | null = null;

export function getWindowSize(): Size {
  return rootWindowSize ?? windowSize();
}

const getSettingsUpdateTime = () => stateStore.getState().systemSetting.updatedAt;

/** Returns a cache key for styles. It changes with the theme, the settings and the window size. */
export function getThemeKey(): string {
  const { width, height } = getWindowSize();
  return `${themeVersion} ${getSettingsUpdateTime()} ${width}x${height}`;
}

/**
 * Makes components that read the theme re-render after the theme, window size, translations or settings have
 * changed. Render `ThemeRoot` once, at the root of the app.
 */
export function ThemeRoot({ children }: { children: ReactNode }) {
  rootWindowSize = useWindow();
  useSyncExternalStore(changeSignal.subscribe, () => themeVersion);
  useSyncExternalStore(stateStore.subscribe, getSettingsUpdateTime);
  useEffect(() => Locale.onChange(notifyThemeChange), []);
  return <ThemeContext value={getThemeKey()}>{children}</ThemeContext>;
}

/**
 * Subscribes the component that is being rendered to theme changes, even if it is inside `memo`. Functions
 * that read the theme call this, so components don't have to. Unlike other hooks, `use` can be called
 * conditionally.
 */
export function subscribeToTheme(): void {
  if (!rootWindowSize) return;
  try {
    use(ThemeContext);
  } catch {
    // Ignore calls outside of a render, such as in an event handler or a timer, where there is no component
    // to subscribe.
  }
}
