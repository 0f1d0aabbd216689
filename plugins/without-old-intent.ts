import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

/**
 * Android gives a restored activity its first intent again, and expo-linking and expo-notifications take the link or
 * message in it for a new one: it would seat customers at the table of their last visit. What they press now arrives by
 * `onNewIntent`. This can go when both libraries ignore the intent of a restored activity.
 */
export const withoutOldIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes('LAUNCHED_FROM_HISTORY')) return android;
    const start = '    super.onCreate(null)\n';
    if (!contents.includes(start)) {
      throw new Error('The template of MainActivity.kt starts the activity in another way than before');
    }
    const fresh = `    val fromHistory = android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || (intent.flags and fromHistory) != 0) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }
`;
    android.modResults.contents = contents.replace(start, fresh + start);
    return android;
  });
