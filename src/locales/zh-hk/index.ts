/*
 * Joins the six Traditional Chinese (Hong Kong) sections into one table checked against the en-hk
 * type.
 */
import type { Translations } from '../en-hk';
import { helpers } from './helpers';
import { navigation } from './navigation';
import { screens } from './screens';
import { services } from './services';
import { tarvexError } from './tarvex-error';
import { ui } from './ui';

/**
 * The annotation makes a section or nested key that Translations requires a type error when it is
 * absent here. It has no effect at run time, and since the sections arrive as variables, extra
 * keys nested inside them are not reported. Shorthand properties tie each section's key to its
 * import name, so renaming an import also renames the key.
 */
export const translationsZhHk: Translations = {
  helpers,
  navigation,
  tarvexError,
  screens,
  services,
  ui,
};
