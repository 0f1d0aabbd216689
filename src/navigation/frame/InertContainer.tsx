import type { ReactNode } from 'react';

/** On phones covered screens are already unreachable. */
export const InertContainer = ({ children }: { route?: string; isInert: boolean; children: ReactNode }) =>
  children;
