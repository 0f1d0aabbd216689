import { AndroidConfig, type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

/**
 * Expo's template gives Gradle 2 GB, and shrinking a release may end with "Java heap space". This can go when the template
 * gives it as much.
 */
export const withBuildMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, (android) => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      android.modResults,
      'org.gradle.jvmargs',
      '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
    );
    return android;
  });
