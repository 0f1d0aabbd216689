/*
 * Accepts any title and returns a function that does nothing.
 */
import type { SetPageTitle } from './types';

export const setPageTitle: SetPageTitle = () => () => {};
