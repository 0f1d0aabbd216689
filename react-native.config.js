/**
 * Builds React Native's autolinking settings from what exists in the generated native folders when
 * this configuration is loaded. File checks give one boolean per platform, and a false one becomes
 * a null entry, which turns off linking there. The result can therefore change after the native
 * projects are generated again.
 */
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');

// Link the Firebase and Facebook SDKs only if the native project was generated with their files and IDs (see
// app.config.ts).
const iosFolder = join(__dirname, 'ios');
/**
 * Looks in each entry of the ios folder, since the project's folder name isn't fixed. Without an
 * ios folder the list is empty, and both iOS checks below are false.
 */
const getIosPaths = (name) =>
  (existsSync(iosFolder) ? readdirSync(iosFolder) : []).map((folder) => join(iosFolder, folder, name));
const containsText = (file, text) => existsSync(file) && readFileSync(file, 'utf8').includes(text);

const hasFirebase = getIosPaths('GoogleService-Info.plist').some((file) => existsSync(file));
const hasFacebookByPlatform = {
  ios: getIosPaths('Info.plist').some((file) => containsText(file, 'FacebookAppID')),
  android: containsText(
    join(__dirname, 'android/app/src/main/AndroidManifest.xml'),
    'com.facebook.sdk.ApplicationId',
  ),
};

/**
 * Names just the platforms to leave out; others keep React Native's default. For example, { ios:
 * false, android: true } gives { platforms: { ios: null } }, and { ios: true } gives { platforms:
 * {} }.
 */
const createAutolinkingConfig = (isLinkedByPlatform) => ({
  platforms: Object.fromEntries(
    Object.keys(isLinkedByPlatform).flatMap((os) => (isLinkedByPlatform[os] ? [] : [[os, null]])),
  ),
});

module.exports = {
  dependencies: {
    '@react-native-firebase/app': createAutolinkingConfig({ ios: hasFirebase }),
    '@react-native-firebase/analytics': createAutolinkingConfig({ ios: hasFirebase }),
    'react-native-fbsdk-next': createAutolinkingConfig(hasFacebookByPlatform),
  },
};
