import type { ComponentType } from 'react';

/** The colour of the status bar's clock and icons; the bar itself is transparent. */
export type StatusBar = ComponentType<{ style: 'light' | 'dark' }>;

/** Keeps the native splash screen up until `hideSplash`; called before anything renders. */
export type KeepSplash = () => void;

/** Hides the native splash screen. */
export type HideSplash = () => void;
