import { type ConfigPlugin, withProjectBuildGradle } from 'expo/config-plugins';

/**
 * Stripe compiles with a library for issuing cards, which wants another one that no public server has. Gradle looks for it
 * only when it checks a release (stripe/stripe-react-native#2728). This can go when Stripe's library excludes it itself.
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
