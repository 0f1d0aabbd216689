import type { ReactNode } from 'react';

/** Renders only its children, because covered screens can't be reached on phones anyway. */
export const InertContainer = ({ children }: { route?: string; isInert: boolean; children: ReactNode }) =>
  children;
