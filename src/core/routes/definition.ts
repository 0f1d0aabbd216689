import type { TranslationKey } from '../locale';

type NavigationTitle = Extract<TranslationKey, `navigation.${string}` | `screens.${string}Filter.${string}`>;

/** The contents of a route's header. */
export interface Header {
  /** A translation key, or a rule that works the title out when the header is rendered. */
  title?: NavigationTitle | 'addressEdit' | 'cart' | 'customerRanks' | 'passwordChange' | 'signIn';
  /** The parameter that is shown in place of `title`. */
  titleParam?: 'title' | 'headerTitle' | 'name';
  /** Shows the parameter even when it is empty; `title` is used only when it is absent. */
  keepsEmptyTitle?: true;
  /** The search field takes its properties from the parameter `searchBarProps`. */
  middle?: 'logo' | 'logoBySetting' | 'orderMethod' | 'searchBar';
  /** Without it: the back button, when there is something to go back to. */
  left?: 'nothing' | 'closeFilters' | 'published' | 'publishedOrBack' | 'toNews';
  /** Without it: the side button that the theme sets for `screen`. */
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
  /** The theme's name for the screen. */
  screen?: 'home' | 'articles' | 'products' | 'orders' | 'points';
  /** The header overlays the screen: always, or when the parameter `headerTransparent` is set. */
  transparent?: 'always' | 'byParameter';
}

/**
 * A route's transition, in place of its stack's: "still" has no animation, "clear" has none and no dimmed
 * background either, "fade" fades in and out.
 */
export type Look = 'still' | 'clear' | 'fade';

export interface RouteDefinition<Navigator = string, Screen = string> {
  /**
   * The name of the screen that it shows, or of the navigator that it holds; with both, the screen gets the
   * navigator as its children.
   */
  screen?: Screen;
  holds?: Navigator;
  /**
   * Its URL path, relative to the enclosing routes, or absolute when it starts with "/"; ":name" binds a
   * parameter. A route without a path cannot be reached by URL.
   */
  path?: string;
  /**
   * The URL shown while it is in front, in place of its own path, so that a reload leads there. It counts only when
   * the route has the parameters of this URL.
   */
  reloadPath?: string;
  /** What a link may set beside the path's own parameters; "filters|brandCode" lies inside `filters`. */
  link?: readonly string[] | 'anything';
  /** Default parameters. */
  params?: Readonly<Record<string, unknown>>;
  /** Reopening it replaces its parameters instead of merging them. */
  replacesParams?: true;
  /** Without it the navigator's plain header is rendered. */
  header?: Header | 'none';
  look?: Look;
  /** Turns the swipe-back gesture off. */
  swipeBack?: false;
  /** Pops its stack to the top when the commerce type has changed while it was out of focus. */
  resetsOnCommerceTypeChange?: true;
  /** Opens without a connection too. What ends a payment must, or the customer could never leave the pay page. */
  isAvailableOffline?: true;
  /** A guest who follows a link to it, or to a place inside it, signs in first. */
  requireLogin?: true;
  /** Opens only from its own stack, so that going back returns there; elsewhere the name means another route. */
  isLocal?: true;
  /** Exists only in trial builds. */
  isTrialOnly?: true;
}

export interface NavigatorDefinition<Navigator = string, Screen = string> {
  kind: 'stack' | 'switch' | 'tabs' | 'topTabs';
  /** A stack that presents its routes modally, without headers. */
  modal?: true;
  /** The initial route; by default the first one. */
  initial?: string;
  /** The build setting that orders the top tabs. */
  order?: 'COUPONS_HOME_TABS_ORDER' | 'SIGN_IN_TABS_ORDER' | 'USED_COUPONS_HOME_TABS_ORDER';
  /** Top tabs: the text of each tab. */
  labels?: Readonly<Record<string, NavigationTitle>>;
  routes: Readonly<Record<string, RouteDefinition<Navigator, Screen>>>;
}

export type Navigators = Readonly<Record<string, NavigatorDefinition>>;
