import { helpers } from './helpers';
import { navigation } from './navigation';
import { screens } from './screens';
import { services } from './services';
import { tarvexError } from './tarvex-error';
import { ui } from './ui';

export const translationsEnHk = {
  helpers,
  navigation,
  tarvexError,
  screens,
  services,
  ui,
};

/** What every table holds: a key missing in one of the others fails the type check. */
export type Translations = typeof translationsEnHk;
