/*
 * Turns a route's header definition and parameters into a `CustomHeader`. `createRouteHeader`
 * binds the definition once and guards the header with an error boundary. `RouteHeader` then
 * resolves the theme's logo option, picks the content of each slot and provides the route's
 * navigator to it. Slots left undefined get the defaults of `CustomHeader`.
 */
import type { StackHeaderProps } from '@react-navigation/stack';
import { memo, type ReactNode } from 'react';
import { ErrorBoundary } from '@/components/feedback/error-boundary/ErrorBoundary';
import { SearchBar, type SearchBarProps } from '@/components/forms/search-bar';
import { OrderMethodService } from '@/core/order-method';
import type { Header } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { useAppSelector } from '@/core/store';
import { useSubscribeToOrderMethod } from '@/core/store/subscriptions';
import { subscribeToTheme } from '@/theme/theme-subscription';
import { RouteProvider } from '../frame/ScreenFrame';
import { goBack } from '../navigate';
import type { Params } from '../route-table';
import { CustomHeader } from './CustomHeader';
import { HeaderOrderMethodTitle } from './HeaderOrderMethodTitle';
import {
  BackToNewsButton,
  CloseFiltersButton,
  CustomBackButton,
  HeaderLogo,
  lowerSlots,
  rightSlots,
} from './slots';
import { getHeaderTitle } from './titles';

type RenderFunction = () => ReactNode;

/**
 * The difference between the empty results matters: undefined lets `CustomHeader` show its default
 * back button, while null leaves the slot empty.
 */
function renderLeftSlot({ left }: Header, { headerLeftOnPress }: Params): ReactNode {
  if (left === 'toNews') return <BackToNewsButton />;
  if (left === 'closeFilters') return <CloseFiltersButton />;
  // This must come before the check for `nothing`, because `headerLeftOnPress` brings up the
  // custom button for that value too.
  if (left === 'published' || (left && headerLeftOnPress)) return <CustomBackButton />;
  return left === 'nothing' ? null : undefined;
}

/**
 * Returns undefined if no case applies, and `CustomHeader` then shows the title as text. A render
 * function in the route's parameters wins over the definition.
 */
function renderMiddleSlot(
  { middle }: Header,
  { headerTitle, searchBarProps }: Params,
  title?: string,
): ReactNode {
  if (typeof headerTitle === 'function') return (headerTitle as RenderFunction)();
  if (middle === 'logo') return <HeaderLogo />;
  if (middle === 'searchBar') return <SearchBar {...(searchBarProps as SearchBarProps)} />;
  // Without any available order method there is nothing to choose, so the plain title is used.
  if (middle === 'orderMethod' && OrderMethodService.getAvailableOrderMethod().length > 0) {
    return <HeaderOrderMethodTitle title={title} />;
  }
}

/** Resolves the `logoBySetting` option to the brand's logo or the title, depending on the theme. */
function applyLogoSetting(header: Header): Header {
  if (header.middle !== 'logoBySetting') return header;
  const showsLogo = SystemSettingService.getThemeConfig('screens.articles.header.showLogo', false);
  // Without the logo only the title is kept. The other slots, the theme's side button and the
  // transparency of the definition are dropped.
  return showsLogo ? { ...header, middle: 'logo', screen: 'articles' } : { title: header.title };
}

/**
 * `canGoBack` and `isInModal` are booleans, so they compare as equal between renders and `memo`
 * can skip the header.
 */
interface RouteHeaderProps extends Pick<StackHeaderProps, 'navigation' | 'route'> {
  header: Header;
  canGoBack: boolean;
  isInModal: boolean;
}

/** Renders a route's header. Memoised, because a stack re-renders all its headers on every navigation. */
const RouteHeader = memo(function RouteHeader({
  header: definition,
  canGoBack,
  isInModal,
  navigation,
  route,
}: RouteHeaderProps) {
  // Re-render when the locale, settings, order method or session changes, because titles and buttons depend
  // on them.
  subscribeToTheme();
  useSubscribeToOrderMethod();
  useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  // Resolve this during the render, because the theme setting can change after the header function
  // was created.
  const header = applyLogoSetting(definition);
  const params = (route.params ?? {}) as Params;
  const title = getHeaderTitle(header, params);
  // Without a slot this stays undefined, which makes `CustomHeader` fall back to the theme's
  // button for the screen.
  const RightSlot = header.right && rightSlots[header.right];
  const LowerSlot = header.below && lowerSlots[header.below];
  return (
    <RouteProvider route={route} navigation={navigation}>
      <CustomHeader
        title={title}
        isInModal={isInModal}
        headerLeft={renderLeftSlot(header, params)}
        headerTitle={renderMiddleSlot(header, params, title)}
        headerRight={
          typeof params.headerRight === 'function'
            ? (params.headerRight as RenderFunction)()
            : RightSlot && <RightSlot />
        }
        headerChildren={LowerSlot && <LowerSlot />}
        screen={header.screen}
        transparent={isHeaderTransparent(header, params)}
        onBack={canGoBack ? () => goBack(route.key) : undefined}
      />
    </RouteProvider>
  );
});

/**
 * For `byParameter`, the route decides: `headerTransparent: true` gives a transparent header, a
 * missing parameter an opaque one. `always` ignores the parameter.
 */
export const isHeaderTransparent = ({ transparent }: Header, { headerTransparent }: Params) =>
  transparent === 'always' || (transparent === 'byParameter' && Boolean(headerTransparent));

/**
 * Creates the function that renders a route's header. Call this only once per route, so that the function
 * stays the same between renders.
 */
export const createRouteHeader = (header: Header) => (props: StackHeaderProps) => {
  // `back` is undefined if there is no screen to return to, so the fallback header then has no
  // back button either.
  const { back, navigation, options, route } = props;
  return (
    <ErrorBoundary
      name={`The header of ${route.name}`}
      resetKey={route.params}
      fallback={<CustomHeader onBack={back && (() => goBack(route.key))} />}
    >
      <RouteHeader
        header={header}
        canGoBack={Boolean(back)}
        isInModal={options.presentation === 'transparentModal'}
        navigation={navigation}
        route={route}
      />
    </ErrorBoundary>
  );
};
