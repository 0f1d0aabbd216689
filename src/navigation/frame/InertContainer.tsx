import type { ReactNode } from 'react';

/** Renders only its children, because covered screens have to be made inert only on the web. */
export const InertContainer = ({ children }: { route?: string; isInert: boolean; children: ReactNode }) =>
  children;
