import type { PageButtonsProps } from './types';

/** Fingers need none. */
export const PageButtons = (_props: PageButtonsProps) => null;
