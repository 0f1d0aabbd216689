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
  /** What the system covers at each edge. */
  insets: Insets;
}

/** The space that the application has: the screen of a phone, the column in a wide browser window. */
export type UseWindow = () => Window;

/** The same outside components; do not cache it, since it changes. */
export type WindowSize = () => Size;

/**
 * Overrides the insets for its children, with 0 at edges that a parent already keeps clear of. Without
 * `insets` it restores the window's own, as a layer above everything needs.
 */
export type InsetsProvider = (props: { insets?: Partial<Insets>; children?: ReactNode }) => ReactNode;
