import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Android tells whether a URL can be opened only when the manifest names its scheme. This can go when Expo's
 * configuration has a field for them, as it has for iOS.
 */
export const withAskedSchemes: ConfigPlugin<string[]> = (config, askedSchemes) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = android.modResults;
    const [queries = {}, ...others] = manifest.queries;
    const known = JSON.stringify(manifest.queries);
    const asked = askedSchemes
      .filter((scheme) => !known.includes(`"${scheme}"`))
      .map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      }));
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...asked] }, ...others];
    return android;
  });
