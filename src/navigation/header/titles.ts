import { PixelRatio } from 'react-native';
import { CAPPED_FONT_SCALE } from '@/components/layout/text';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import { OrderMethodService } from '@/core/order-method';
import type { Header, ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import type { Params } from '../table';

type Rule = Exclude<NonNullable<Header['title']>, `${string}.${string}`>;

/** Titles that depend on more than the route. */
const rules: Record<Rule, (params: never) => string> = {
  addressEdit({ address }: ParamsOf<'AddressEdit'>) {
    const isKnown = address?.id !== undefined && address.id !== null;
    const mode = t(`navigation.addressEdit.mode.${isKnown ? 'edit' : 'new'}`);
    return t('navigation.addressEdit.title', { mode });
  },
  cart() {
    const { code, commerceType, extraCartMeta } = OrderMethodService.getOrderMethod();
    return t([
      `navigation.cart.diningMode.${camelCase(String(extraCartMeta?.diningMode ?? ''))}.title`,
      `navigation.cart.${camelCase(code ?? '')}.title`,
      `navigation.cart.${camelCase(`ct_${commerceType}`)}.title`,
      `navigation.cart.${camelCase(commerceType ?? '')}.title`,
      'navigation.cart.title',
    ]);
  },
  customerRanks() {
    const { isLoggedIn } = stateStore.getState().userProfile.user;
    return t(`navigation.customerRanksHome.title.${isLoggedIn ? 'upgrade' : 'choose'}`);
  },
  passwordChange({ passwordSetByUser = true }: ParamsOf<'PasswordChange'>) {
    const mode = t(`navigation.passwordChange.mode.${passwordSetByUser === true ? 'change' : 'add'}`);
    return t('navigation.passwordChange.title', { mode });
  },
  signIn: ({ mode = 'signIn' }: ParamsOf<'SignIn'>) =>
    t([`navigation.${mode}.title`, 'navigation.signIn.title']),
};

const isRule = (title: string): title is Rule => Object.hasOwn(rules, title);

/**
 * The width of a bold title in parts of its font size, as the customer's text size enlarges it: Chinese characters are
 * square, letters narrower.
 */
const widthOf = (title: string) =>
  Math.min(PixelRatio.getFontScale(), CAPPED_FONT_SCALE) *
  [...title].reduce((width, character) => width + (character > '\u2e80' ? 1 : 0.65), 0);

const SMALL = 14;

/** A title that would not fit in the header gets smaller, and has a second line if even that is not enough. */
export const titleSize = (title: string, space: number) => (widthOf(title) * 16 <= space ? 16 : SMALL);

export const needsSecondLine = (title: string, space: number) => widthOf(title) * SMALL > space;

/** A header's title: the route parameter that overrides it, else its own text. */
export function titleOf({ title, titleParam, keepsEmptyTitle }: Header, params: Params): string | undefined {
  const given = titleParam && params[titleParam];
  if (keepsEmptyTitle ? given !== undefined : given) return typeof given === 'string' ? given : undefined;
  if (!title) return;
  return isRule(title) ? rules[title](params as never) : t(title);
}
