import { createContext, type ReactNode, use, useEffect, useSyncExternalStore } from 'react';
import { Locale } from '@/core/locale';
import { stateStore } from '@/core/store';
import { useWindow, windowSize } from '@/platform/window';
import type { Size } from '@/platform/window/types';

let version = 0;
const listeners = new Set<() => void>();
const Look = createContext('');

export function themeChanged(): void {
  version += 1;
  for (const listener of [...listeners]) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

// Reading a browser's size during render forces a layout, so the root reads it once for everyone.
let size: Size | null = null;

export function currentSize(): Size {
  return size ?? windowSize();
}

const settingsTime = () => stateStore.getState().systemSetting.updatedAt;

/** What the outcome of a style factory depends on besides its arguments and the locale. */
export function currentThemeKey(): string {
  const { width, height } = currentSize();
  return `${version} ${settingsTime()} ${width}x${height}`;
}

/**
 * Mounted once at the root; re-renders every reader of the theme when the theme, window size, texts or settings
 * change.
 */
export function ThemeRoot({ children }: { children: ReactNode }) {
  size = useWindow();
  useSyncExternalStore(subscribe, () => version);
  useSyncExternalStore(stateStore.subscribe, settingsTime);
  useEffect(() => {
    const end = Locale.onChange(themeChanged);
    return () => void end();
  }, []);
  return <Look value={currentThemeKey()}>{children}</Look>;
}

/**
 * Subscribes the rendering component to the theme, even through `memo`. `use` has no call-order rule, unlike
 * other hooks, so the theme's readers can call it on their caller's behalf.
 */
export function subscribeToTheme(): void {
  if (!size) return;
  try {
    use(Look);
  } catch {
    // Called outside render, from a handler or timer: there is no component to subscribe.
  }
}
