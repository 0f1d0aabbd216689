import type { ReactNode } from 'react';

/** Returns the children unchanged, because covered screens have to be made inert only on the web. */
export const InertContainer = ({ children }: { route?: string; isInert: boolean; children: ReactNode }) =>
  children;
