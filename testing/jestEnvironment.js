const { TestEnvironment } = require('jest-environment-jsdom');
const rememberStyles = require('./quickStyles');

/** jsdom with what it lacks of a browser: the network, forms that can be sent, and text encoding. */
module.exports = class BrowserEnvironment extends TestEnvironment {
  async setup() {
    await super.setup();
    // The zone of the app's users, whatever the machine's. A test file sees a copy of the process's settings, so it
    // moves to another zone by this function.
    const setTimeZone = (zone) => {
      process.env.TZ = zone;
    };
    setTimeZone('Asia/Tehran');
    // Answers are parsed by the page's own JSON, as in a browser: otherwise the cache takes equal data for changed
    // ones.
    const { JSON: pageJson } = this.global;
    Response.prototype.json = async function json() {
      return pageJson.parse(await this.text());
    };
    rememberStyles(this.global);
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
      setTimeZone,
      TextDecoder,
      TextEncoder,
      structuredClone,
    });
  }
};
