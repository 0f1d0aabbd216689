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
import type { Params } from '../table';
import { CustomHeader } from './CustomHeader';
import { HeaderOrderMethodTitle } from './HeaderOrderMethodTitle';
import { CloseFilters, HeaderLogo, lowerSlots, PublishedBackButton, rightSlots, ToNewsButton } from './slots';
import { titleOf } from './titles';

type Render = () => ReactNode;

function leftSlot({ left }: Header, { headerLeftOnPress }: Params): ReactNode {
  if (left === 'toNews') return <ToNewsButton />;
  if (left === 'closeFilters') return <CloseFilters />;
  if (left === 'published' || (left && headerLeftOnPress)) return <PublishedBackButton />;
  return left === 'nothing' ? null : undefined;
}

function middleSlot({ middle }: Header, { headerTitle, searchBarProps }: Params, title?: string): ReactNode {
  if (typeof headerTitle === 'function') return (headerTitle as Render)();
  if (middle === 'logo') return <HeaderLogo />;
  if (middle === 'searchBar') return <SearchBar {...(searchBarProps as SearchBarProps)} />;
  if (middle === 'orderMethod' && OrderMethodService.getAvailableOrderMethod().length > 0) {
    return <HeaderOrderMethodTitle title={title} />;
  }
}

/** The news may show the brand's logo in place of their title. */
function settled(header: Header): Header {
  if (header.middle !== 'logoBySetting') return header;
  const showsLogo = SystemSettingService.getThemeConfig('screens.articles.header.showLogo', false);
  return showsLogo ? { ...header, middle: 'logo', screen: 'articles' } : { title: header.title };
}

interface RouteHeaderProps extends Pick<StackHeaderProps, 'navigation' | 'route'> {
  header: Header;
  canGoBack: boolean;
  ofSheet: boolean;
}

/** The header of a route. Memoised, because every stack renders all its headers at each navigation. */
const RouteHeader = memo(function RouteHeader({
  header: definition,
  canGoBack,
  ofSheet,
  navigation,
  route,
}: RouteHeaderProps) {
  // Language, settings, order method and sign-in decide on titles and buttons.
  subscribeToTheme();
  useSubscribeToOrderMethod();
  useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  const header = settled(definition);
  const params = (route.params ?? {}) as Params;
  const title = titleOf(header, params);
  const Right = header.right && rightSlots[header.right];
  const Lower = header.below && lowerSlots[header.below];
  return (
    <RouteProvider route={route} navigation={navigation}>
      <CustomHeader
        title={title}
        ofSheet={ofSheet}
        headerLeft={leftSlot(header, params)}
        headerTitle={middleSlot(header, params, title)}
        headerRight={
          typeof params.headerRight === 'function' ? (params.headerRight as Render)() : Right && <Right />
        }
        headerChildren={Lower && <Lower />}
        screen={header.screen}
        transparent={isHeaderTransparent(header, params)}
        onBack={canGoBack ? () => goBack(route.key) : undefined}
      />
    </RouteProvider>
  );
});

export const isHeaderTransparent = ({ transparent }: Header, { headerTransparent }: Params) =>
  transparent === 'always' || (transparent === 'byParameter' && Boolean(headerTransparent));

/** One stable header function for each route; what changes is read at render. */
export const createRouteHeader = (header: Header) => (props: StackHeaderProps) => {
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
        ofSheet={options.presentation === 'transparentModal'}
        navigation={navigation}
        route={route}
      />
    </ErrorBoundary>
  );
};
