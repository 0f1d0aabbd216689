import { Fragment, useSyncExternalStore } from 'react';
import type { UseWindow, Window, WindowSize, WithInsets as WithInsetsType } from './types';

export const WindowProvider = Fragment;

export const WithInsets: WithInsetsType = ({ children }) => children;

const widest = 430;
const insets = { top: 0, right: 0, bottom: 0, left: 0 };

let last: Window = { width: 0, height: 0, insets };

/** Gives the same record until the size changes. */
function measure(): Window {
  const { clientWidth, clientHeight } = document.documentElement;
  const width = Math.min(clientWidth, widest);
  if (width !== last.width || clientHeight !== last.height) last = { width, height: clientHeight, insets };
  return last;
}

function subscribe(listener: () => void) {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

export const useWindow: UseWindow = () => useSyncExternalStore(subscribe, measure);

export const windowSize: WindowSize = measure;
