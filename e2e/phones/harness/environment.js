const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

let server;

/**
 * Starts a shop server for each test file. The server runs outside Jest's sandbox, so the phone's fake clock
 * and timers don't affect it.
 */
module.exports = class PhoneEnvironment extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    server ??= require('tsx/cjs/api').require('../../../shop-server/server.ts', __filename);
    this.shop = await server.startShopServer({ port: 0 });
    this.global.process.env.EXPO_PUBLIC_TRIAL_SERVER = this.shop.url;
    // Use React Native's `fetch`, because Expo's version works only on a real phone.
    this.global.process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
  }

  async teardown() {
    await this.shop?.close();
    await super.teardown();
  }
};
