import { helpers } from './helpers';
import { navigation } from './navigation';
import { screens1 } from './screens-1';
import { screens2 } from './screens-2';
import { screens3 } from './screens-3';
import { services } from './services';
import { tarvexError } from './tarvex-error';
import { ui } from './ui';

export const translationsEnHk = {
  helpers,
  navigation,
  tarvexError,
  screens: { ...screens1, ...screens2, ...screens3 },
  services,
  ui,
};

/** What every table holds: a key missing in one of the others fails the type check. */
export type Translations = typeof translationsEnHk;
