import type { ComponentType } from 'react';

/** The colour of the status bar's clock and icons; the bar itself is transparent. */
export type StatusBar = ComponentType<{ style: 'light' | 'dark' }>;

/**
 * Stands under the clock, in a view that has its height. Without it a press on a button in the header also scrolls the
 * page to its top, from iOS 27 on. The page then no longer does that at a press on the clock either.
 */
export type ScrollStop = ComponentType;

/** Keeps the native splash screen up until `hideSplash`; called before anything renders. */
export type KeepSplash = () => void;

/** Hides the native splash screen. */
export type HideSplash = () => void;
