import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

/**
 * Removes the old intent from a restored Android activity. Otherwise, expo-linking and expo-notifications
 * would handle the same link or notification again, which could seat customers at the table of their last
 * visit. New links and notifications arrive through `onNewIntent`. Remove this plugin once both libraries
 * ignore the intent of a restored activity.
 */
export const withoutOldIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes('LAUNCHED_FROM_HISTORY')) return android;
    const onCreateLine = '    super.onCreate(null)\n';
    if (!contents.includes(onCreateLine)) {
      throw new Error(
        'Expo’s template for MainActivity.kt has changed: cannot find where it creates the activity',
      );
    }
    const intentReset = `    val fromHistory = android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || (intent.flags and fromHistory) != 0) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }
`;
    android.modResults.contents = contents.replace(onCreateLine, intentReset + onCreateLine);
    return android;
  });
