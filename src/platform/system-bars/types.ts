import type { ComponentType } from 'react';

/** The colour of the status bar's clock and icons; the bar itself is transparent. */
export type StatusBar = ComponentType<{ style: 'light' | 'dark' }>;

/** Hides the native splash screen, which stays up until this is called. */
export type HideSplash = () => void;
