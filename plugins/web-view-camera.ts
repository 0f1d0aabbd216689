import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Lets customers take photos for the file inputs of web pages. Stripe declares an unused file provider with
 * the same authority as the web view (stripe/stripe-react-native#2321). Android keeps only the first of them,
 * so this removes Stripe's provider. Remove this plugin once Stripe's library uses its own authority.
 */
export const withWebViewCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(android.modResults);
    const provider = {
      $: { 'android:name': 'com.reactnativestripesdk.StripeFileProvider', 'tools:node': 'remove' },
    };
    Object.assign(manifest.application![0]!, { provider: [provider] });
    return android;
  });
