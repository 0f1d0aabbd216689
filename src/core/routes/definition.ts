import type { TranslationKey } from '../locale';

type NavigationTitle = Extract<TranslationKey, `navigation.${string}` | `screens.${string}Filter.${string}`>;

/** The contents of a route's header. */
export interface Header {
  /** A translation key, or the name of a rule that computes the title on render. */
  title?: NavigationTitle | 'addressEdit' | 'cart' | 'customerRanks' | 'passwordChange' | 'signIn';
  /** The route parameter that replaces `title`. */
  titleParam?: 'title' | 'headerTitle' | 'name';
  /** Uses the parameter even if it is empty, and `title` only if the parameter is undefined. */
  keepsEmptyTitle?: true;
  /** "searchBar" takes its props from the route parameter `searchBarProps`. */
  middle?: 'logo' | 'logoBySetting' | 'orderMethod' | 'searchBar';
  /** Defaults to the back button, if there is a screen to go back to. */
  left?: 'nothing' | 'closeFilters' | 'published' | 'publishedOrBack' | 'toNews';
  /** Defaults to the button that the theme sets for `screen`. */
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
  below?: 'points' | 'pointsWithRewards';
  /** The name of the screen in the theme configuration. */
  screen?: 'home' | 'articles' | 'products' | 'orders' | 'points';
  /**
   * Whether the header overlays the screen: always, or only if the route parameter `headerTransparent` is
   * set.
   */
  transparent?: 'always' | 'byParameter';
}

/**
 * A route's transition, which replaces the default of its stack: "still" has no animation, "clear" has
 * neither an animation nor a dimmed background, and "fade" fades in and out.
 */
export type RouteTransition = 'still' | 'clear' | 'fade';

export interface RouteDefinition<Navigator = string, Screen = string> {
  /**
   * The name of the route's screen. If the route also `holds` a navigator, the screen gets it as its
   * children.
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
   * The URL to show instead of the route's own, so that a reload opens that page. Ignored if the route lacks
   * a parameter that this URL needs.
   */
  reloadPath?: string;
  /**
   * The parameters that links may set in addition to those in `path`. "filters|brandCode" stands for
   * `filters.brandCode`.
   */
  link?: readonly string[] | 'anything';
  /** Default parameters. */
  params?: Readonly<Record<string, unknown>>;
  /** Replaces the parameters if the route is opened again, instead of merging them. */
  replacesParams?: true;
  /** Defaults to a header that shows the route parameter `title`. */
  header?: Header | 'none';
  look?: RouteTransition;
  /** Disables the swipe-back gesture. */
  swipeBack?: false;
  /**
   * Returns to the first screen of the stack if the commerce type has changed since the route was last
   * focused.
   */
  resetsOnCommerceTypeChange?: true;
  /**
   * Opens the route even if the device is offline. Screens that follow a payment need this, or customers
   * could not leave the payment page.
   */
  isAvailableOffline?: true;
  /** Requires guests who follow a link to this route, or to a route inside it, to sign in first. */
  requireLogin?: true;
  /**
   * Opens the route only from its own stack, so that the back button returns there. Elsewhere, its name
   * refers to another route.
   */
  isLocal?: true;
  /** Omits the route from all builds except trial builds. */
  isTrialOnly?: true;
}

export interface NavigatorDefinition<Navigator = string, Screen = string> {
  kind: 'stack' | 'switch' | 'tabs' | 'topTabs';
  /** Presents the stack's routes as modals without headers. */
  modal?: true;
  /** The initial route. Defaults to the first one. */
  initial?: string;
  /** The build setting with the order of the top tabs. */
  order?: 'COUPONS_HOME_TABS_ORDER' | 'SIGN_IN_TABS_ORDER' | 'USED_COUPONS_HOME_TABS_ORDER';
  /** The labels of the top tabs. */
  labels?: Readonly<Record<string, NavigationTitle>>;
  routes: Readonly<Record<string, RouteDefinition<Navigator, Screen>>>;
}

export type Navigators = Readonly<Record<string, NavigatorDefinition>>;
