/**
 * Gives a page of jsdom a `getComputedStyle` that remembers. Its own matches each rule of the page with the element and
 * with all that surround it, at every call, so that looking for a button by its name took seconds on a long page.
 */
module.exports = function rememberStyles(window) {
  const { document } = window;
  const compute = window.getComputedStyle.bind(window);
  /** What the rules say of an element by its own tag and attributes and its parent's: no rule of the app looks further. */
  let stylesByLook = new Map();
  let ruleCount = 0;
  let styles = new WeakMap();
  const forget = () => {
    styles = new WeakMap();
    const count = Array.from(document.styleSheets, (sheet) => sheet.cssRules.length).reduce((sum, one) => sum + one, 0);
    if (count !== ruleCount) stylesByLook = new Map();
    ruleCount = count;
  };
  const changes = new window.MutationObserver(forget);
  changes.observe(document, { subtree: true, childList: true, attributes: true });

  function styleOf(element) {
    if (styles.has(element)) return styles.get(element);
    const { parentElement } = element;
    const parent = parentElement?.cloneNode(false) ?? document.createElement('div');
    if (parentElement && styleOf(parentElement).visibility === 'hidden') parent.style.visibility = 'hidden';
    const copy = element.cloneNode(false);
    parent.append(copy);
    const look = parent.outerHTML;
    if (!stylesByLook.has(look)) stylesByLook.set(look, compute(copy));
    styles.set(element, stylesByLook.get(look));
    return styles.get(element);
  }

  window.getComputedStyle = (element, pseudoElement) => {
    if (pseudoElement || !element.isConnected || element.ownerDocument !== document) {
      return compute(element, pseudoElement);
    }
    if (changes.takeRecords().length > 0) forget();
    return styleOf(element);
  };
};
