import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/**
 * Signs Android releases with the brand's key. Expo's template uses the debug key, which Google Play rejects.
 * The key and its passwords come from Gradle properties, to keep them out of the project. Without these
 * properties, Gradle fails to build a release. Remove this plugin once the template reads such properties
 * itself.
 */
export const withReleaseSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes('RELEASE_STORE_FILE')) return android;
    const releaseConfig = `signingConfigs {
        release {
            if (findProperty('RELEASE_STORE_FILE')) {
                storeFile file(findProperty('RELEASE_STORE_FILE'))
                storePassword findProperty('RELEASE_STORE_PASSWORD')
                keyAlias findProperty('RELEASE_KEY_ALIAS')
                keyPassword findProperty('RELEASE_KEY_PASSWORD')
            }
        }`;
    const templateParts =
      /^(.*)signingConfigs \{(.*\srelease \{.*signingConfig signingConfigs\.)debug(.*)$/s.exec(contents);
    if (!templateParts)
      throw new Error('Expo’s template for build.gradle has changed: cannot find where it signs releases');
    android.modResults.contents = `${templateParts[1]}${releaseConfig}${templateParts[2]}release${templateParts[3]}`;
    return android;
  });
