import { AndroidConfig, type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

/**
 * Gives Gradle 4 GB of memory. With the 2 GB in Expo's template, release builds can fail with "Java heap
 * space" while they shrink the code. Remove this plugin once the template sets 4 GB.
 */
export const withGradleMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, (android) => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      android.modResults,
      'org.gradle.jvmargs',
      '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
    );
    return android;
  });
