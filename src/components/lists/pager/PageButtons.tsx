import type { PageButtonsProps } from './types';

/** Renders nothing on phones, where customers swipe to turn the page. */
export const PageButtons = (_props: PageButtonsProps) => null;
