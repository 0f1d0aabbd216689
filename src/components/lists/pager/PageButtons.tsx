import type { PageButtonsProps } from './types';

/** Phones swipe and need no arrow buttons. */
export const PageButtons = (_props: PageButtonsProps) => null;
