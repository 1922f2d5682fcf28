const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

/** React Native's environment, in the zone of the app's users, with a network and an end. */
module.exports = class AndroidEnvironment extends ReactNativeEnvironment {
  timers = new Set();

  async setup() {
    await super.setup();
    process.env.TZ = 'Asia/Tehran';
    this.global.nodeFetch = fetch;
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (...details) => {
        const timer = start(...details);
        this.timers.add(timer);
        return timer;
      };
    }
  }

  /** Timers of an app that is still running would keep the process alive. */
  async teardown() {
    this.timers.forEach(clearTimeout);
    await super.teardown();
  }
};
