/** Controls that the web renderer lets answer to Enter alone. */
const CONTROLS = '[role="radio"], [role="tab"], [role="switch"], [role="checkbox"]';
/** For each kind of group the role of its controls, and the attribute that marks the chosen one. */
const GROUPS = {
  radiogroup: ['radio', 'aria-checked'],
  tablist: ['tab', 'aria-selected'],
  // For rows of many buttons.
  toolbar: ['button', 'aria-current'],
} as const;

/** The group around an element, with the controls in it that can be used. */
function groupOf(element: Element | null) {
  const group = element?.closest('[role="radiogroup"], [role="tablist"], [role="toolbar"]');
  if (!group) return undefined;
  const [role, mark] = GROUPS[group.getAttribute('role') as keyof typeof GROUPS];
  const items = [...group.querySelectorAll<HTMLElement>(`[role="${role}"]:not([aria-disabled="true"])`)];
  const findMarked = (name: string) => items.find((item) => item.getAttribute(name) === 'true');
  // Where nothing has been chosen yet, one may stand for what the page shows.
  return { group, items, chosen: findMarked(mark) ?? findMarked('aria-current') };
}

/** The nearest control of the next row, where a group has rows, as a calendar does. */
function findInNextRow(from: HTMLElement, items: HTMLElement[], step: number): HTMLElement | undefined {
  const start = from.getBoundingClientRect();
  const distances = items.map((item) => {
    const { left, top } = item.getBoundingClientRect();
    return { item, down: (top - start.top) * step, aside: Math.abs(left - start.left) };
  });
  const row = Math.min(...distances.map(({ down }) => (down > start.height / 2 ? down : Infinity)));
  return distances.filter(({ down }) => Math.abs(down - row) < 4).sort((a, b) => a.aside - b.aside)[0]?.item;
}

/** Where an arrow leads from a control of a group. */
function findNext(key: string, from: HTMLElement, items: HTMLElement[]): HTMLElement | undefined {
  const isForward = { ArrowDown: true, ArrowUp: false, ArrowRight: true, ArrowLeft: false }[key];
  if (isForward === undefined) return undefined;
  const isSideways = key === 'ArrowRight' || key === 'ArrowLeft';
  const isMirrored = isSideways && getComputedStyle(from).direction === 'rtl';
  const step = isForward === isMirrored ? -1 : 1;
  return (!isSideways && findInNextRow(from, items, step)) || items[items.indexOf(from) + step];
}

/** Lets Tab leave the group at once, by taking its other controls out of the tab order for a moment. */
function skipRest(from: HTMLElement, items: HTMLElement[]): void {
  const others = items.filter((item) => item !== from && item.tabIndex === 0);
  for (const item of others) item.tabIndex = -1;
  setTimeout(() => {
    for (const item of others) item.tabIndex = 0;
  });
}

/**
 * Gives every control in a browser the keys that its role promises: Space presses it, and a group of radio buttons or
 * tabs, or a toolbar, is one Tab stop in which the arrows move. They only move: a press may load, save or close something.
 */
export function answerControlKeys(): void {
  let isTabbing = false;
  const onKeyDown = (event: KeyboardEvent) => {
    const { target, key } = event;
    if (event.defaultPrevented || event.ctrlKey || event.altKey || event.metaKey) return;
    if (key === 'Tab') {
      isTabbing = true;
      setTimeout(() => {
        isTabbing = false;
      });
    }
    if (!(target instanceof HTMLElement)) return;
    if (key === ' ') {
      if (!target.matches(CONTROLS)) return;
      event.preventDefault();
      if (!event.repeat) target.click();
      return;
    }
    const { items = [] } = groupOf(target) ?? {};
    if (!items.includes(target)) return;
    if (key === 'Tab') skipRest(target, items);
    const next = findNext(key, target, items);
    if (!next) return;
    event.preventDefault();
    next.focus();
  };
  // Listens in the capture phase: the web renderer stops keys that are pressed in a field from bubbling up.
  document.addEventListener('keydown', onKeyDown, true);
  // Tab enters a group at what is chosen there.
  document.addEventListener('focusin', ({ target, relatedTarget }) => {
    if (!isTabbing || !(target instanceof HTMLElement)) return;
    const { group, items = [], chosen } = groupOf(target) ?? {};
    if (!items.includes(target) || group?.contains(relatedTarget as Node | null)) return;
    // Not at once: a window that leads the focus round would take the control for one that can't have it.
    queueMicrotask(() => chosen?.focus());
  });
}
