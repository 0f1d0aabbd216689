import { createContext, type ReactNode, use, useSyncExternalStore } from 'react';
import { useWindow, windowSize } from '@/platform/window';

let version = 0;
const listeners = new Set<() => void>();
const Look = createContext('');
let rootDrawn = false;

export function themeChanged(): void {
  version += 1;
  for (const listener of [...listeners]) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** What the outcome of a style factory depends on besides its arguments and the locale. */
export function currentLook(): string {
  const { width, height } = windowSize();
  return `${version} ${width}x${height}`;
}

/** Stands once at the root: whatever reads the theme while drawing is drawn anew when the theme changes. */
export function ThemeRoot({ children }: { children: ReactNode }) {
  useWindow();
  useSyncExternalStore(subscribe, () => version);
  rootDrawn = true;
  return <Look value={currentLook()}>{children}</Look>;
}

/**
 * Ties the component that is being drawn to the theme, past every `memo` between it and the root. Reading a
 * context has no order to keep, unlike other hooks, so the functions that read the theme do it for their caller.
 */
export function watchTheme(): void {
  if (!rootDrawn) return;
  try {
    use(Look);
  } catch {
    // Called by a handler or a timer: nothing is being drawn that could be tied.
  }
}
