import { createContext, createElement, Fragment, useContext, useMemo, useSyncExternalStore } from 'react';
import type { Insets, InsetsProvider as InsetsProviderType, UseWindow, Window, WindowSize } from './types';

export const WindowProvider = Fragment;

const widest = 430;
// The browser itself covers nothing, but parts of the application may.
const none = { top: 0, right: 0, bottom: 0, left: 0 };
const InsetsContext = createContext<Insets>(none);

export const InsetsProvider: InsetsProviderType = ({ insets, children }) => {
  const around = useContext(InsetsContext);
  const { top, right, bottom, left } = insets ? { ...around, ...insets } : none;
  const value = useMemo(() => ({ top, right, bottom, left }), [top, right, bottom, left]);
  return createElement(InsetsContext, { value }, children);
};

let last: Window = { width: 0, height: 0, insets: none };

function measure() {
  const { clientWidth, clientHeight } = document.documentElement;
  const width = Math.min(clientWidth, widest);
  if (width !== last.width || clientHeight !== last.height)
    last = { width, height: clientHeight, insets: none };
  return last;
}

// Reading the size forces a layout, so renders get the one of the last resize.
window.addEventListener('resize', measure);
const currentWindow = () => (last.width ? last : measure());

function subscribe(listener: () => void) {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

export const useWindow: UseWindow = () => {
  const window = useSyncExternalStore(subscribe, currentWindow);
  const insets = useContext(InsetsContext);
  return useMemo(() => ({ ...window, insets }), [window, insets]);
};

export const windowSize: WindowSize = currentWindow;
