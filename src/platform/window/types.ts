import type { ReactNode } from 'react';

export interface Size {
  width: number;
  height: number;
}

export interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

export interface Window extends Size {
  /** The space that the system covers at each edge, for example with the status bar. */
  insets: Insets;
}

/**
 * Returns the app's size and insets. The app fills the whole screen on phones, and a column in wide browser
 * windows.
 */
export type UseWindow = () => Window;

/**
 * Returns the current window size, for use outside components. Don't cache the size, because it can change.
 */
export type WindowSize = () => Size;

/**
 * Overrides the insets for its children, for example with 0 at an edge where the parent already leaves space.
 * Without `insets`, it restores the window's insets, which overlays need.
 */
export type InsetsProvider = (props: { insets?: Partial<Insets>; children?: ReactNode }) => ReactNode;
