import type { ReactNode } from 'react';

/** Phones reach only what lies in front by themselves. */
export const Unreachable = ({ children }: { route?: string; when: boolean; children: ReactNode }) => children;
