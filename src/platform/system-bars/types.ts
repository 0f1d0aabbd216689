import type { ComponentType } from 'react';

/** Sets the colour of the status bar's clock and icons. The status bar itself is transparent. */
export type StatusBar = ComponentType<{ style: 'light' | 'dark' }>;

/**
 * Prevents the page from scrolling to the top when the customer presses a button in the header, which happens
 * from iOS 27 on. Render this in a view that is as tall as the status bar. As a side effect, pressing the
 * clock no longer scrolls to the top either.
 */
export type ScrollToTopBlocker = ComponentType;

/** Keeps the native splash screen visible until `hideSplash` is called. Call this before the first render. */
export type KeepSplash = () => void;

export type HideSplash = () => void;
