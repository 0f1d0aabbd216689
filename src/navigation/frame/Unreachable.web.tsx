import type { ReactNode } from 'react';

/** Keeps the Tab key and screen readers out of what is drawn but covered. */
export const Unreachable = ({ when, children }: { when: boolean; children: ReactNode }) => (
  <div inert={when} style={{ display: 'contents' }}>
    {children}
  </div>
);
