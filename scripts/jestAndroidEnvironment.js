const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

/** React Native's environment, with the network: Expo puts a `fetch` in place of Node's that only a phone can serve. */
module.exports = class AndroidEnvironment extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    process.env.TZ = 'Asia/Tehran';
    this.global.nodeFetch = process.env.DBG ? async (...a) => { const r = await fetch(...a); process.stdout.write(String(a[0]).slice(0,120)+' '+r.status+' '+(r.status>=400?await r.clone().text()+a[1].body:'')+'\n'); return r; } : fetch;
  }
};
