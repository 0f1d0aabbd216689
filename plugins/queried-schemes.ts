import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Declares the URL schemes that the app passes to `links.canOpen`. Otherwise, Android would always report
 * that no app can open them. Remove this plugin once Expo's configuration has a field for these schemes on
 * Android, as it does for iOS.
 */
export const withQueriedSchemes: ConfigPlugin<string[]> = (config, schemes) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = android.modResults;
    const [queries = {}, ...otherQueries] = manifest.queries;
    const declaredQueries = JSON.stringify(manifest.queries);
    const newIntents = schemes
      .filter((scheme) => !declaredQueries.includes(`"${scheme}"`))
      .map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      }));
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...newIntents] }, ...otherQueries];
    return android;
  });
