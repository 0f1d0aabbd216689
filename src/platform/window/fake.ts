import { Fragment, useSyncExternalStore } from 'react';
import { createSignal } from '../signal';
import type { InsetsProvider as InsetsProviderType, UseWindow, Window, WindowSize } from './types';

export const WindowProvider = Fragment;

export const InsetsProvider: InsetsProviderType = ({ children }) => children;

const initialWindow: Window = { width: 390, height: 844, insets: { top: 47, right: 0, bottom: 34, left: 0 } };
let currentWindow = initialWindow;
const changeSignal = createSignal();

export const useWindow: UseWindow = () => useSyncExternalStore(changeSignal.subscribe, () => currentWindow);

export const windowSize: WindowSize = () => currentWindow;

export const windowFake = {
  set(changes: Partial<Window>) {
    currentWindow = { ...currentWindow, ...changes };
    changeSignal.notify();
  },
  reset: () => windowFake.set(initialWindow),
};
