import { PixelRatio } from 'react-native';
import { CAPPED_FONT_SCALE } from '@/components/layout/text';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import { OrderMethodService } from '@/core/order-method';
import type { Header, ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import type { Params } from '../route-table';

type TitleRule = Exclude<NonNullable<Header['title']>, `${string}.${string}`>;

/** Titles that depend on the route's parameters or on the app's state. */
const titleRules: Record<TitleRule, (params: never) => string> = {
  addressEdit({ address }: ParamsOf<'AddressEdit'>) {
    const isSavedAddress = address?.id !== undefined && address.id !== null;
    const mode = t(`navigation.addressEdit.mode.${isSavedAddress ? 'edit' : 'new'}`);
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

const isTitleRule = (title: string): title is TitleRule => Object.hasOwn(titleRules, title);

/**
 * Estimates the width of a bold title as a multiple of its font size, including the customer's text size
 * setting. Chinese characters are square, and Latin letters are narrower.
 */
const estimateWidth = (title: string) =>
  Math.min(PixelRatio.getFontScale(), CAPPED_FONT_SCALE) *
  [...title].reduce((width, character) => width + (character > '\u2e80' ? 1 : 0.65), 0);

const SMALL_FONT_SIZE = 14;

/** Returns the font size of a title. Uses a smaller font if the title would otherwise need a second line. */
export const getTitleSize = (title: string, availableWidth: number) =>
  estimateWidth(title) * 16 <= availableWidth ? 16 : SMALL_FONT_SIZE;

export const needsSecondLine = (title: string, availableWidth: number) =>
  estimateWidth(title) * SMALL_FONT_SIZE > availableWidth;

/** Returns the title from the route parameters or, if they don't set a title, the header's own title. */
export function getHeaderTitle(
  { title, titleParam, keepsEmptyTitle }: Header,
  params: Params,
): string | undefined {
  const titleOverride = titleParam && params[titleParam];
  if (keepsEmptyTitle ? titleOverride !== undefined : titleOverride)
    return typeof titleOverride === 'string' ? titleOverride : undefined;
  if (!title) return;
  return isTitleRule(title) ? titleRules[title](params as never) : t(title);
}
