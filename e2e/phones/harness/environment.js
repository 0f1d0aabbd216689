const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

let server;

/** Gives each test file a shop server. It runs outside the sandbox, so the phone's clock and timers are not its own. */
module.exports = class PhoneEnvironment extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    server ??= require('tsx/cjs/api').require('../../../shop-server/server.ts', __filename);
    this.shop = await server.startShopServer({ port: 0 });
    this.global.process.env.EXPO_PUBLIC_TRIAL_SERVER = this.shop.url;
    // Expo's own fetch needs a real phone.
    this.global.process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
  }

  async teardown() {
    await this.shop?.close();
    await super.teardown();
  }
};
