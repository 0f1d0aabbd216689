export interface Size {
  width: number;
  height: number;
}

export interface Window extends Size {
  /** What the system covers at each edge. */
  insets: { top: number; right: number; bottom: number; left: number };
}

/** The room that the application has: the screen of a phone, the column in a wide browser window. */
export type UseWindow = () => Window;

/** The same outside components; never to be kept, since it changes. */
export type WindowSize = () => Size;
