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

/** The same outside components; never to be kept, since it changes. */
export type WindowSize = () => Size;

/**
 * Changes the insets for what lies in it: 0 at the edges from which the part around it keeps clear already.
 * Without `insets` they are those of the whole window again, as a layer above everything needs them.
 */
export type WithInsets = (props: { insets?: Partial<Insets>; children?: ReactNode }) => ReactNode;
