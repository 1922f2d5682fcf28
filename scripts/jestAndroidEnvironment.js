const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

/** React Native's environment, with the network: Expo puts a `fetch` in place of Node's that only a phone can serve. */
module.exports = class AndroidEnvironment extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    process.env.TZ = 'Asia/Tehran';
    this.global.nodeFetch = fetch;
  }
};
