/*
 * Declares the navigators that handle sign-in and registration, plus small stacks, mostly with a
 * single route, for content pages, settings, the browser and the pickers. `LoginRegisterStack`
 * needs `initial`, because its first route is `CustomerRanksHome`. Its `SignIn` route holds
 * `SignInTabs`, whose two tabs show the same screens as `SignInMobileOnly` and `SignInEmailOnly`,
 * so a change to either screen affects both ways in. The stack also spreads `paymentRoutes` and
 * the order confirmation, so a checkout has its payment screens here too. Only the routes of
 * `PageStack` set a `path`; the other routes declare none.
 */
import type { Navigators, RouteDefinition } from './definition';
import { orderConfirmationRoute, paymentRoutes } from './shared';

/**
 * Both routes of `PageStack` show the same screen and differ only in how the path identifies the
 * page: `:slug` is a single segment, while `by_id/:id` has a fixed first segment, so `by_id/12`
 * carries the ID 12 and `about` is a slug. The header has no fixed title and takes it from the
 * `title` parameter, which is why `linkParams` must list `title`: without it, a link could not
 * supply the heading. The `Page` routes of `HomeStack` and `ArticlesStack` don't use this object
 * and set neither option, so changes here leave them as they are.
 */
const contentPageRoute = {
  screen: 'PageScreen',
  linkParams: ['title'],
  header: { titleParam: 'title' },
} as const satisfies RouteDefinition;

/** The navigators for sign-in, registration, content pages, settings, the web browser and pickers. */
export const signInNavigators = {
  LoginRegisterStack: {
    kind: 'stack',
    initial: 'LoginRegisterChallenge',
    routes: {
      CustomerRanksHome: {
        screen: 'CustomerRanksScreen',
        header: { title: 'navigation.customerRanksHome.title.choose' },
      },
      CustomerRankDetail: {
        screen: 'CustomerRankDetailScreen',
        header: { title: 'navigation.customerRankDetail.title' },
      },
      EmailTokenAuthentication: {
        screen: 'EmailTokenAuthenticationScreen',
        header: { title: 'navigation.emailTokenAuthentication.title' },
      },
      LoginRegisterChallenge: { screen: 'LoginRegisterScreen', header: 'none' },
      PasswordForgot: {
        screen: 'PasswordForgotScreen',
        header: { title: 'navigation.passwordForgotHome.title' },
      },
      Register: { screen: 'RegisterScreen', header: { title: 'navigation.register.title' } },
      RegisterThankyou: {
        screen: 'RegisterThankyouScreen',
        header: { title: 'navigation.thankYouRegister.title', left: 'nothing' },
        canSwipeBack: false,
      },
      SmsAuthentication: {
        screen: 'SmsAuthenticationScreen',
        header: {
          title: 'navigation.smsAuthentication.title',
          titleParam: 'title',
          transparent: 'byParameter',
        },
      },
      MemberCheckout: {
        screen: 'MemberCartScreen',
        header: { title: 'navigation.memberCart.title', left: 'toNews' },
      },
      CheckoutOrderConfirmationModal: orderConfirmationRoute,
      ...paymentRoutes,
      SignIn: { holds: 'SignInTabs', header: { title: 'signIn' } },
      SignInMobileOnly: { screen: 'SignInMobileScreen', header: { title: 'signIn' } },
      SignInEmailOnly: { screen: 'SignInEmailScreen', header: { title: 'signIn' } },
    },
  },
  SignInTabs: {
    kind: 'topTabs',
    tabOrderSetting: 'SIGN_IN_TABS_ORDER',
    labels: {
      SignInMobile: 'navigation.signInMobile.title',
      SignInEmail: 'navigation.signInEmail.title',
    },
    routes: {
      SignInMobile: { screen: 'SignInMobileScreen' },
      SignInEmail: { screen: 'SignInEmailScreen' },
    },
  },
  PageStack: {
    kind: 'stack',
    routes: {
      Page: { ...contentPageRoute, path: ':slug' },
      PageById: { ...contentPageRoute, path: 'by_id/:id' },
    },
  },
  SettingsStack: {
    kind: 'stack',
    routes: {
      SettingsHome: { screen: 'SettingsScreen', header: { title: 'navigation.settingsHome.title' } },
    },
  },
  WebBrowserStack: {
    kind: 'stack',
    routes: {
      BrowserHome: {
        screen: 'WebBrowserScreen',
        header: { title: 'navigation.webBrowser.title', right: 'openPage' },
      },
    },
  },
  CountryPickerStack: {
    kind: 'stack',
    routes: {
      CountryPickerHome: {
        screen: 'CountryPickerScreen',
        header: { title: 'navigation.countryPickerHome.title' },
      },
    },
  },
  LanguagePickerStack: {
    kind: 'stack',
    routes: {
      LanguagePickerHome: {
        screen: 'LanguagePickerScreen',
        header: { title: 'navigation.languagePicker.title' },
      },
    },
  },
  DeleteUserAccountCompleteStack: {
    kind: 'stack',
    routes: {
      DeleteUserAccountCompleteHome: {
        screen: 'DeleteUserAccountCompleteScreen',
        header: { title: 'navigation.deleteUserAccountComplete.title', left: 'nothing' },
      },
    },
  },
  // No screen opens the following two stacks yet.
  SmsAuthenticationStack: {
    kind: 'stack',
    routes: {
      SmsAuthentication: {
        screen: 'SmsAuthenticationScreen',
        header: { title: 'navigation.smsAuthentication.title' },
      },
    },
  },
  UserPreferDistrictSelectorStack: {
    kind: 'stack',
    routes: {
      LanguagePickerHome: {
        screen: 'UserPreferDistrictSelectorScreen',
        header: { title: 'navigation.userPreferDistrictSelector.title' },
      },
    },
  },
} as const satisfies Navigators;
