import type { ComponentType } from 'react';

/** The colour of the clock and the signs in the phone's status bar; the bar itself has none. */
export type StatusBar = ComponentType<{ style: 'light' | 'dark' }>;

/** The splash picture stays until then. */
export type HideSplash = () => void;
