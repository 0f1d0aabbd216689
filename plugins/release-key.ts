import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/**
 * Expo's template signs releases with the debug key, which the store refuses. Gradle properties name the brand's key, so
 * that neither it nor its passwords are in the project. Without them Gradle stops a release. This can go when the template
 * reads such properties itself.
 */
export const withReleaseKey: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes('RELEASE_STORE_FILE')) return android;
    const key = `signingConfigs {
        release {
            if (findProperty('RELEASE_STORE_FILE')) {
                storeFile file(findProperty('RELEASE_STORE_FILE'))
                storePassword findProperty('RELEASE_STORE_PASSWORD')
                keyAlias findProperty('RELEASE_KEY_ALIAS')
                keyPassword findProperty('RELEASE_KEY_PASSWORD')
            }
        }`;
    const parts = /^(.*)signingConfigs \{(.*\srelease \{.*signingConfig signingConfigs\.)debug(.*)$/s.exec(
      contents,
    );
    if (!parts) throw new Error('The template of build.gradle signs releases in another way than before');
    android.modResults.contents = `${parts[1]}${key}${parts[2]}release${parts[3]}`;
    return android;
  });
