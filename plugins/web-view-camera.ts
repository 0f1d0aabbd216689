import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Lets customers take photos for file inputs on web pages. Stripe's library declares an unused file provider
 * with the same authority as the web view (stripe/stripe-react-native#2321). Android keeps only the first
 * provider, so this plugin removes Stripe's. Remove the plugin once Stripe's library uses its own authority.
 */
export const withWebViewCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(android.modResults);
    const removedProvider = {
      $: { 'android:name': 'com.reactnativestripesdk.StripeFileProvider', 'tools:node': 'remove' },
    };
    Object.assign(manifest.application![0]!, { provider: [removedProvider] });
    return android;
  });
