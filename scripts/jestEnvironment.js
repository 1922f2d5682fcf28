const { TestEnvironment } = require('jest-environment-jsdom');

/** jsdom with what it lacks of a browser: the network, forms that can be sent, and text encoding. */
module.exports = class BrowserEnvironment extends TestEnvironment {
  async setup() {
    await super.setup();
    Object.assign(this.global, {
      AbortController,
      AbortSignal,
      Blob,
      fetch,
      File: require('node:buffer').File,
      FormData,
      Headers,
      Request,
      Response,
      TextDecoder,
      TextEncoder,
      structuredClone,
    });
  }
};
