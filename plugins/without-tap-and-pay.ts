import { type ConfigPlugin, withProjectBuildGradle } from 'expo/config-plugins';

/**
 * Excludes a Google library that is not in any public repository. Stripe's card-issuing code depends on this
 * library, so Gradle would fail to find the library when it checks a release
 * (stripe/stripe-react-native#2728). Remove this plugin once Stripe's library excludes the dependency itself.
 */
export const withoutTapAndPay: ConfigPlugin = (config) =>
  withProjectBuildGradle(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes('play-services-tapandpay')) return android;
    android.modResults.contents = `${contents}
allprojects {
  configurations.configureEach {
    exclude group: 'com.google.android.gms', module: 'play-services-tapandpay'
  }
}
`;
    return android;
  });
