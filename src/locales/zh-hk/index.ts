import type { Translations } from '../en-hk';
import { helpers } from './helpers';
import { navigation } from './navigation';
import { screens1 } from './screens-1';
import { screens2 } from './screens-2';
import { screens3 } from './screens-3';
import { services } from './services';
import { tarvexError } from './tarvex-error';
import { ui } from './ui';

export const translationsZhHk: Translations = {
  helpers,
  navigation,
  tarvexError,
  screens: { ...screens1, ...screens2, ...screens3 },
  services,
  ui,
};
