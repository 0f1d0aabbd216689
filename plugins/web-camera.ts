import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Stripe declares a file provider, which nothing here needs, under the same authority as the web view
 * (stripe/stripe-react-native#2321). Android keeps only the first of the two, and the file fields of web pages could not
 * offer the camera. This can go when Stripe's library has an authority of its own.
 */
export const withWebCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(android.modResults);
    const provider = {
      $: { 'android:name': 'com.reactnativestripesdk.StripeFileProvider', 'tools:node': 'remove' },
    };
    Object.assign(manifest.application![0]!, { provider: [provider] });
    return android;
  });
