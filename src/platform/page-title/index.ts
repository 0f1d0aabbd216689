import type { NamePage } from './types';

/** Only browsers show a name outside the page. */
export const namePage: NamePage = () => () => {};
