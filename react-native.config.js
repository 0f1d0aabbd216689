const { existsSync, readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');

// Link Firebase and Facebook only if the native project was generated with their files and IDs (see
// app.config.ts).
const ios = join(__dirname, 'ios');
const iosFiles = (name) => (existsSync(ios) ? readdirSync(ios) : []).map((folder) => join(ios, folder, name));
const mentions = (file, text) => existsSync(file) && readFileSync(file, 'utf8').includes(text);

const hasFirebase = iosFiles('GoogleService-Info.plist').some((file) => existsSync(file));
const hasFacebook = {
  ios: iosFiles('Info.plist').some((file) => mentions(file, 'FacebookAppID')),
  android: mentions(
    join(__dirname, 'android/app/src/main/AndroidManifest.xml'),
    'com.facebook.sdk.ApplicationId',
  ),
};

const linked = (platforms) => ({
  platforms: Object.fromEntries(Object.keys(platforms).flatMap((os) => (platforms[os] ? [] : [[os, null]]))),
});

module.exports = {
  dependencies: {
    '@react-native-firebase/app': linked({ ios: hasFirebase }),
    '@react-native-firebase/analytics': linked({ ios: hasFirebase }),
    'react-native-fbsdk-next': linked(hasFacebook),
  },
};
