const { existsSync, readdirSync } = require('node:fs');
const { join } = require('node:path');

// Firebase's iOS library only links in a project that was generated with its file (see app.config.ts).
const ios = join(__dirname, 'ios');
const hasFirebase =
  existsSync(ios) &&
  readdirSync(ios).some((folder) => existsSync(join(ios, folder, 'GoogleService-Info.plist')));
const unlinked = { platforms: { ios: null } };

module.exports = {
  dependencies: hasFirebase
    ? {}
    : { '@react-native-firebase/app': unlinked, '@react-native-firebase/analytics': unlinked },
};
