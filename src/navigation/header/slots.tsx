/*
 * Supplies the small components that fill a navigation header: a logo, buttons for the left side,
 * and two lookup tables that turn a `Header` route option into a component for the right side or
 * the row below. Most buttons take no props. They read their handlers from the current route's
 * parameters, so a screen controls its header button by setting those parameters. Until a screen
 * has set its handler, a button either renders nothing, is disabled or ignores presses, depending
 * on the component.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import {
  CartButton,
  HeaderAddButton,
  HeaderBackButton,
  HeaderCloseButton,
  HeaderTextButton,
  ShareButton,
} from '@/components/buttons/header-buttons';
import { PressableView } from '@/components/buttons/pressable-view';
import { TextButton } from '@/components/buttons/text-button';
import { connectPoints } from '@/components/hooks/state-connectors';
import { Avatar } from '@/components/media/avatar';
import { Icon } from '@/components/media/icon';
import { MyPointsBar } from '@/components/membership/my-points-bar';
import { __CONF__ } from '@/core/config';
import { t } from '@/core/locale';
import { useNavigator, useRouteParams } from '@/core/navigator';
import type { Header } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { useAppSelector } from '@/core/store';
import styles from './styles';

/**
 * Compares with `true` strictly, so a theme value such as the string "true" leaves sharing off.
 * Being a function, it reads the setting again on each render of a share button.
 */
const isSharingEnabled = () => SystemSettingService.getThemeConfig('enableShare', false) === true;
/**
 * Wraps a route parameter that may be missing or of another type. A press then does nothing
 * instead of throwing, and the action is called without the press event.
 */
const createHandler = (action: unknown) => () => typeof action === 'function' && action();

export const HeaderLogo = () => (
  <View accessible role="img" aria-label={__CONF__.APP_NAME} style={styles().logo}>
    <Icon name="LogoHeader" style={styles().logoImage} />
  </View>
);

/** Renders a back button that calls the route parameter `headerLeftOnPress`. */
export function CustomBackButton() {
  const { headerLeftOnPress } = useRouteParams<'CheckoutPayment'>();
  return headerLeftOnPress ? <HeaderBackButton onPress={headerLeftOnPress} /> : null;
}

export function BackToNewsButton() {
  const navigator = useNavigator();
  // Goes to `News` by its route name, so the destination doesn't depend on which screen came
  // before.
  return <HeaderBackButton onPress={() => navigator.navigate('News')} />;
}

/** Renders a button that closes the filters and discards the customer's changes. */
export function CloseFiltersButton() {
  const { onReset } = useRouteParams<'FiltersHome'>();
  const navigator = useNavigator();
  const close = () => {
    // `onReset` runs before the screen closes. It is optional, so the button still closes the
    // filters when no screen has set it.
    onReset?.();
    navigator.back();
  };
  return <HeaderCloseButton onPress={close} />;
}

function ClearFiltersButton({
  screenKey = 'productFilter',
}: {
  screenKey?: 'articleFilter' | 'productFilter' | 'storeFilter';
}) {
  // `filterType` selects the label: with the default `screenKey`, a set type gives
  // `screens.productFilter.clear`, and no type gives `screens.productFilter.clearAll`.
  const { onClear, filterType } = useRouteParams<'FiltersHome'>();
  if (!onClear) return null;
  return (
    <HeaderTextButton
      title={t(`screens.${screenKey}.${filterType ? 'clear' : 'clearAll'}`)}
      onPress={() => onClear()}
    />
  );
}

function AddAddressButton() {
  const { onAddAddress } = useRouteParams<'AddressesHome'>();
  return onAddAddress ? <HeaderAddButton onPress={onAddAddress} /> : null;
}

function ProfileAvatar() {
  const { isUserLoggedIn, userAvatarUrl } = useRouteParams<'AccountHome'>();
  const navigator = useNavigator();
  // The login state comes from the route's parameters and not from the store, so the account
  // screen has to keep it up to date.
  if (!isUserLoggedIn) return null;
  return (
    <PressableView
      role="button"
      aria-label={t('navigation.profileHome.title')}
      hitSlop={10}
      style={styles().avatar}
      onPress={() => navigator.navigate('Profile')}
    >
      <Avatar avatarUrl={userAvatarUrl} size={28} />
    </PressableView>
  );
}

function MiniCartButton() {
  const navigator = useNavigator();
  // Reduces the cart to a boolean, because the icon needs no exact number: 2 and 3 items give the
  // same result. A missing total counts as an empty cart.
  const hasItems = useAppSelector(({ cart }) => (cart.totalItems ?? 0) > 0);
  return <CartButton filled={hasItems} onPress={() => navigator.push('CheckoutModal')} />;
}

function OpenInBrowserButton() {
  const { openUrl } = useRouteParams<'BrowserHome'>();
  return (
    <TextButton
      title={t('navigation.webBrowser.action.open')}
      style={styles().openPage}
      textStyle={styles().openPageText}
      onPress={createHandler(openUrl)}
    />
  );
}

function PasswordDoneButton() {
  const { headerRightOnPress } = useRouteParams<'PasswordChange'>();
  return (
    <HeaderTextButton
      title={t('navigation.passwordChange.action.done')}
      onPress={createHandler(headerRightOnPress)}
    />
  );
}

function ShopHomeSearchButton() {
  const { onSearchButtonPress } = useRouteParams<'ShopHome'>();
  return (
    <PressableView
      role="button"
      aria-label={t('ui.accessibility.search')}
      hitSlop={20}
      activeOpacity={0.5}
      style={styles().search}
      onPress={createHandler(onSearchButtonPress)}
    >
      <Icon name="IconSearch" style={styles().icon} />
    </PressableView>
  );
}

function ShareArticleButton() {
  const { enableShareButton, onShare } = useRouteParams<'ArticleDetail'>();
  // Needs the theme setting, the article's own flag and a handler. If one of them is missing, the
  // button is hidden.
  return isSharingEnabled() && enableShareButton && onShare ? <ShareButton onPress={onShare} /> : null;
}

function ShareCardButton() {
  const { onShare } = useRouteParams<'DiscoverHome'>();
  // Unlike the article's button, this one stays visible without a handler but is disabled, so it
  // keeps its place in the header.
  return isSharingEnabled() ? (
    <ShareButton theme="light-content" disabled={!onShare} onPress={createHandler(onShare)} />
  ) : null;
}

function ShareProductButton() {
  const { onShare } = useRouteParams<'ProductDetail'>();
  // Visible even before `onShare` is set. Until then, `createHandler` turns a press into no
  // action.
  return isSharingEnabled() ? <ShareButton onPress={createHandler(onShare)} /> : null;
}

/**
 * The `Record` type requires an entry for each possible value of `Header['right']`, so a new value
 * doesn't compile until it has a component here.
 */
export const rightSlots: Record<NonNullable<Header['right']>, ComponentType> = {
  addAddress: AddAddressButton,
  avatar: ProfileAvatar,
  // The wrapper is created once, at module level. If it were created during a render, React would
  // see a new component type each time and remount the button.
  clearArticleFilters: () => <ClearFiltersButton screenKey="articleFilter" />,
  clearFilters: ClearFiltersButton,
  clearStoreFilters: () => <ClearFiltersButton screenKey="storeFilter" />,
  miniCart: MiniCartButton,
  openPage: OpenInBrowserButton,
  passwordDone: PasswordDoneButton,
  search: ShopHomeSearchButton,
  shareArticle: ShareArticleButton,
  shareCard: ShareCardButton,
  shareProduct: ShareProductButton,
};

/**
 * Connected once, so that both lower slots use the same component type and no render creates a new
 * one.
 */
const ConnectedPointsBar = connectPoints(MyPointsBar);

function PointsBarWithRewards() {
  const navigator = useNavigator();
  return (
    <ConnectedPointsBar>
      <Button
        text={t('screens.pointsExpiry.header.ctaButton')}
        onPress={() => navigator.navigate('Coupons')}
      />
    </ConnectedPointsBar>
  );
}

export const lowerSlots: Record<NonNullable<Header['below']>, ComponentType> = {
  points: ConnectedPointsBar,
  pointsWithRewards: PointsBarWithRewards,
};
