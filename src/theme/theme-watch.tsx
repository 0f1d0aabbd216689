import { createContext, type ReactNode, use, useEffect, useSyncExternalStore } from 'react';
import { Locale } from '@/core/locale';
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

// Asking a browser for its size while rendering costs a whole layout, so the root asks once for all.
let size: Size | null = null;

export function currentSize(): Size {
  return size ?? windowSize();
}

/** What the outcome of a style factory depends on besides its arguments and the locale. */
export function currentLook(): string {
  const { width, height } = currentSize();
  return `${version} ${width}x${height}`;
}

/**
 * Stands once at the root: whatever reads the theme while rendering is rendered again when the theme, the window's size
 * or the texts change.
 */
export function ThemeRoot({ children }: { children: ReactNode }) {
  size = useWindow();
  useSyncExternalStore(subscribe, () => version);
  useEffect(() => {
    const end = Locale.onChange(themeChanged);
    return () => void end();
  }, []);
  return <Look value={currentLook()}>{children}</Look>;
}

/**
 * Ties the component that is being rendered to the theme, past every `memo` between it and the root. Reading a
 * context has no order to keep, unlike other hooks, so the functions that read the theme do it for their caller.
 */
export function watchTheme(): void {
  if (!size) return;
  try {
    use(Look);
  } catch {
    // Called by a handler or a timer: nothing is being rendered that could be tied.
  }
}
