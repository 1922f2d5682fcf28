// jsdom has no ResizeObserver; the web renderer measures views with one.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
