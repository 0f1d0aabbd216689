import { createContext, createElement, Fragment, useContext, useMemo, useSyncExternalStore } from 'react';
import type { Insets, InsetsProvider as InsetsProviderType, UseWindow, Window, WindowSize } from './types';

export const WindowProvider = Fragment;

const MAX_APP_WIDTH = 430;
// The default insets. They are zero, because browsers don't cover any part of the page.
const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };
const InsetsContext = createContext<Insets>(NO_INSETS);

export const InsetsProvider: InsetsProviderType = ({ insets, children }) => {
  const parentInsets = useContext(InsetsContext);
  const { top, right, bottom, left } = insets ? { ...parentInsets, ...insets } : NO_INSETS;
  const value = useMemo(() => ({ top, right, bottom, left }), [top, right, bottom, left]);
  return createElement(InsetsContext, { value }, children);
};

let cachedWindow: Window = { width: 0, height: 0, insets: NO_INSETS };

function measureWindow() {
  const { clientWidth, clientHeight } = document.documentElement;
  const width = Math.min(clientWidth, MAX_APP_WIDTH);
  if (width !== cachedWindow.width || clientHeight !== cachedWindow.height)
    cachedWindow = { width, height: clientHeight, insets: NO_INSETS };
  return cachedWindow;
}

// Reading the size forces a layout, so measure only on resize. Renders use the cached size.
window.addEventListener('resize', measureWindow);
const getWindow = () => (cachedWindow.width ? cachedWindow : measureWindow());

function subscribe(listener: () => void) {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

export const useWindow: UseWindow = () => {
  const currentWindow = useSyncExternalStore(subscribe, getWindow);
  const insets = useContext(InsetsContext);
  return useMemo(() => ({ ...currentWindow, insets }), [currentWindow, insets]);
};

export const windowSize: WindowSize = getWindow;
