import type { TranslationKey } from '../locale';

type NavigationTitle = Extract<TranslationKey, `navigation.${string}` | `screens.${string}Filter.${string}`>;

/** What the middle, the sides and the lower edge of the application's header hold. */
export interface Header {
  /** A translation key, or a rule that works the title out when the header is rendered. */
  title?: NavigationTitle | 'addressEdit' | 'cart' | 'customerRanks' | 'passwordChange' | 'signIn';
  /** The parameter that is shown in place of `title`. */
  titleFrom?: 'title' | 'headerTitle' | 'name';
  /** Shows the parameter even when it is empty; only without it `title` stands in. */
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
  /** Lies over the screen: always, or when the parameter `headerTransparent` says so. */
  transparent?: 'always' | 'byParameter';
}

/**
 * How a route enters and lies over the one beneath it. Without a look it moves in as its stack does.
 * - still: no motion
 * - clear: no motion, and what lies beneath stays visible
 * - fade: fades in and out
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
   * Its part of the address, below that of the routes around it; ":name" binds a parameter. A path that
   * begins with "/" is a whole address. No address leads to a route without a path.
   */
  path?: string;
  /** What a link may set beside the path's own parameters; "filters|brandCode" lies inside `filters`. */
  link?: readonly string[] | 'anything';
  /** Parameters that it starts with; given ones lie over them. */
  params?: Readonly<Record<string, unknown>>;
  /** Opened again while it is open, it keeps nothing of the parameters that it had. */
  forgets?: true;
  /** Without it the navigator's plain header is rendered. */
  header?: Header | 'none';
  look?: Look;
  /** Whether a swipe leads back. */
  swipe?: false;
  /** Returns its stack to the first screen when the customer has come back with another kind of order. */
  followsCommerceType?: true;
  /** A guest who follows a link to it, or to a place inside it, signs in first. */
  requireLogin?: true;
  /** Exists only in builds made to be tried against the shop server. */
  trial?: true;
}

export interface NavigatorDefinition<Navigator = string, Screen = string> {
  kind: 'stack' | 'switch' | 'tabs' | 'topTabs';
  /** A stack whose routes lie over each other as sheets, without headers of their own. */
  modal?: true;
  /** Else the first route. */
  initial?: string;
  /** The build setting that orders the top tabs. */
  order?: 'COUPONS_HOME_TABS_ORDER' | 'SIGN_IN_TABS_ORDER' | 'USED_COUPONS_HOME_TABS_ORDER';
  /** Top tabs: the text of each tab. */
  labels?: Readonly<Record<string, NavigationTitle>>;
  routes: Readonly<Record<string, RouteDefinition<Navigator, Screen>>>;
}

export type Navigators = Readonly<Record<string, NavigatorDefinition>>;
