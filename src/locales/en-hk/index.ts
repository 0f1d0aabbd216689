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

/** The type of every translation table. A missing key in another language fails the type check. */
export type Translations = typeof translationsEnHk;
