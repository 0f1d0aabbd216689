import type { NamePage } from './types';

/** Only browsers have a page title. */
export const namePage: NamePage = () => () => {};
