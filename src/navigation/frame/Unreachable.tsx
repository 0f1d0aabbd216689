import type { ReactNode } from 'react';

/** On phones covered screens are already unreachable. */
export const Unreachable = ({ children }: { route?: string; when: boolean; children: ReactNode }) => children;
