import type { TranslationKey } from '../locale';

type TitleKey = Extract<TranslationKey, `navigation.${string}` | `screens.${string}Filter.${string}`>;

/** The contents of a route's header. */
export interface Header {
  /** A translation key, or the name of a title that is computed when the header renders. */
  title?: TitleKey | 'addressEdit' | 'cart' | 'customerRanks' | 'passwordChange' | 'signIn';
  /** The route parameter that overrides `title` if it is set. */
  titleParam?: 'title' | 'headerTitle' | 'name';
  /** Leaves the title empty if the `titleParam` parameter is empty, instead of falling back to `title`. */
  keepsEmptyTitle?: true;
  /**
   * What the header shows instead of the title. "logoBySetting" shows the logo only if the theme enables it.
   * "searchBar" takes its props from the route parameter `searchBarProps`.
   */
  middle?: 'logo' | 'logoBySetting' | 'orderMethod' | 'searchBar';
  /**
   * The button on the left. Defaults to the back button, if there is a screen to go back to. "published"
   * shows a back button only while the screen sets the route parameter `headerLeftOnPress`. "publishedOrBack"
   * falls back to the default button.
   */
  left?: 'nothing' | 'closeFilters' | 'published' | 'publishedOrBack' | 'toNews';
  /** The button on the right. Defaults to the button that the theme sets for `screen`. */
  right?:
    | 'addAddress'
    | 'avatar'
    | 'clearArticleFilters'
    | 'clearFilters'
    | 'clearStoreFilters'
    | 'miniCart'
    | 'openPage'
    | 'passwordDone'
    | 'search'
    | 'shareArticle'
    | 'shareCard'
    | 'shareProduct';
  /** The points bar below the title. */
  below?: 'points' | 'pointsWithRewards';
  /** The screen's name in the theme configuration. Determines the default `right` button. */
  screen?: 'home' | 'articles' | 'products' | 'orders' | 'points';
  /**
   * Makes the header transparent and lays it over the screen. "byParameter" does so only while the route
   * parameter `headerTransparent` is true.
   */
  transparent?: 'always' | 'byParameter';
}

/**
 * The transition with which a route opens and closes. "still" has no animation, "clear" has neither an
 * animation nor a dimmed background, and "fade" fades in and out.
 */
export type RouteTransition = 'still' | 'clear' | 'fade';

export interface RouteDefinition<Navigator = string, Screen = string> {
  /**
   * The name of the route's screen. If the route also `holds` a navigator, the screen receives that navigator
   * as its `children`.
   */
  screen?: Screen;
  /** The name of the nested navigator. */
  holds?: Navigator;
  /**
   * The URL path, relative to the enclosing routes unless it starts with "/". ":name" stands for a parameter.
   * A route without a path cannot be opened by URL.
   */
  path?: string;
  /**
   * The URL path to show instead of `path`, so that a reload opens another page. Ignored if the route lacks a
   * parameter that this path needs.
   */
  reloadPath?: string;
  /**
   * The parameters that links may set in addition to those in `path`. "filters|brandCode" stands for
   * `filters.brandCode`.
   */
  linkParams?: readonly string[] | 'anything';
  /** The default values of the route's parameters. */
  params?: Readonly<Record<string, unknown>>;
  /**
   * Replaces the route's parameters when the route is opened again. By default, the new parameters are merged
   * into the existing ones.
   */
  replacesParams?: true;
  /** Defaults to a header whose title is the route parameter `title`. */
  header?: Header | 'none';
  /** The route's transition. Defaults to the stack's own transition. */
  look?: RouteTransition;
  /** Set this to false to disable the swipe-back gesture. */
  canSwipeBack?: false;
  /**
   * Returns to the first screen of the stack if the commerce type has changed since the route was last
   * focused.
   */
  resetsOnCommerceTypeChange?: true;
  /**
   * Allows the route to open while the device is offline. Screens that follow a payment need this, because
   * customers could not leave the payment page otherwise.
   */
  isAvailableOffline?: true;
  /** Asks guests to sign in first if a link opens this route or one that is nested in it. */
  requireLogin?: true;
  /**
   * Allows only screens in the same stack to open this route, so that the back button returns to them. Other
   * screens open the route with the same name in another navigator.
   */
  isLocal?: true;
  /** Includes the route only in trial builds. */
  isTrialOnly?: true;
}

export interface NavigatorDefinition<Navigator = string, Screen = string> {
  kind: 'stack' | 'switch' | 'tabs' | 'topTabs';
  /** Presents the stack's routes as modals without headers. */
  modal?: true;
  /** The name of the initial route. Defaults to the first route. */
  initial?: string;
  /** The build setting that determines the order of the top tabs. */
  tabOrderSetting?: 'COUPONS_HOME_TABS_ORDER' | 'SIGN_IN_TABS_ORDER' | 'USED_COUPONS_HOME_TABS_ORDER';
  /** The translation keys of the top tabs' labels, by route name. */
  labels?: Readonly<Record<string, TitleKey>>;
  routes: Readonly<Record<string, RouteDefinition<Navigator, Screen>>>;
}

export type Navigators = Readonly<Record<string, NavigatorDefinition>>;
