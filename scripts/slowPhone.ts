import { gzipSync } from 'node:zlib';
import type { Browser, Locator, Page, Response } from '@playwright/test';

const CPU_SLOWDOWN = 4;
const MEGABITS = 10;

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

export interface Start {
  seconds: number;
  kilobytes: number;
}

export interface Opening {
  url: string;
  /** The selector of what the user waits for. */
  awaited: string;
  storage?: { name: string; value: string }[];
}

/** When the page could be read and used. A browser draws no text before its font has come. */
const readable = async () => {
  await document.fonts.ready;
  const fonts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.woff2'));
  const usable = performance.getEntriesByName('usable')[0].startTime;
  return Math.max(usable, ...fonts.map((font) => (font as PerformanceResourceTiming).responseEnd));
};

/** Opens the address on a slowed phone. The time is taken inside the page, up to the drawing that shows what is awaited. */
export async function open(
  browser: Browser,
  { url, awaited, storage = [] }: Opening,
): Promise<{ page: Page; start: Start }> {
  const context = await browser.newContext({ viewport: { width: 360, height: 740 }, hasTouch: true });
  await context.addInitScript(
    ([items, selector]) => {
      // Skips the page's frames, where this script runs too.
      if (parent !== window) return;
      for (const { name, value } of items) localStorage.setItem(name, value);
      new MutationObserver((_changes, observer) => {
        if (!document.querySelector(selector)?.getClientRects().length) return;
        observer.disconnect();
        requestAnimationFrame(() => performance.mark('usable'));
      }).observe(document, { subtree: true, childList: true, attributes: true });
    },
    [storage, awaited] as const,
  );
  const page = await context.newPage();
  const scripts: Response[] = [];
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) scripts.push(response);
  });
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 20,
    downloadThroughput: (MEGABITS * 1_000_000) / 8,
    uploadThroughput: (MEGABITS * 1_000_000) / 8,
  });
  await page.goto(url, { waitUntil: 'commit' });
  // Checked only every 100 ms: a check at each frame would take an eighth of the page's time.
  await page.waitForFunction(() => performance.getEntriesByName('usable').length > 0, undefined, { polling: 100 });
  const seconds = (await page.evaluate(readable)) / 1000;
  // Packed only now, as this process also serves the page, and would delay it.
  const bodies = await Promise.all(scripts.map((response) => response.body()));
  const kilobytes = bodies.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1024;
  return { page, start: { seconds, kilobytes } };
}

/**
 * Seconds from a tap until the page has more texts that match, and is ready for the next tap. Functions in this script
 * must have no names: the compiler marks named ones with a helper that the page doesn't have.
 */
export async function timeTap(page: Page, target: Locator, awaited: RegExp): Promise<number> {
  await page.evaluate((source) => {
    const texts = new RegExp(source, 'g');
    const before = document.body.textContent.match(texts)?.length ?? 0;
    performance.clearMarks();
    addEventListener(
      'click',
      () => {
        performance.mark('tapped');
        new MutationObserver((_changes, observer) => {
          if ((document.body.textContent.match(texts)?.length ?? 0) <= before) return;
          observer.disconnect();
          requestAnimationFrame(() => setTimeout(() => performance.mark('opened')));
        }).observe(document.body, { subtree: true, childList: true, characterData: true });
      },
      { once: true, capture: true },
    );
  }, awaited.source);
  await target.click();
  await page.waitForFunction(() => performance.getEntriesByName('opened').length > 0, undefined, { polling: 100 });
  const [tapped, opened] = await page.evaluate(() =>
    ['tapped', 'opened'].map((name) => performance.getEntriesByName(name)[0].startTime),
  );
  return (opened - tapped) / 1000;
}

export interface Scrolling {
  nodes: number;
  /** Of a hundred frames, how many took less than 50 ms. */
  quickFrames: number;
  text: string;
}

/** Scrolls what lies in the middle of the page, as far as it goes or for a number of frames. */
export async function scroll(page: Page, mostFrames = 1e9): Promise<Scrolling> {
  // Moves the mouse away, as it would touch each row that scrolls by, which a finger doesn't.
  await page.mouse.move(0, 0);
  return page.evaluate(async (most) => {
    const list = document
      .elementsFromPoint(innerWidth / 2, innerHeight * 0.6)
      .find(
        (element) =>
          /auto|scroll/.test(getComputedStyle(element).overflowY) && element.scrollHeight > element.clientHeight,
      );
    if (!list) throw new Error('Nothing can be scrolled here');
    const frames: number[] = [];
    let last = performance.now();
    let idleFrames = 0;
    // The list grows while it is scrolled: it has ended when it no longer does.
    while (idleFrames < 60 && frames.length < most) {
      const before = list.scrollTop;
      // A quick fling of the thumb.
      list.scrollTop += 150;
      await new Promise(requestAnimationFrame);
      idleFrames = list.scrollTop > before ? 0 : idleFrames + 1;
      frames.push(performance.now() - last);
      last = performance.now();
    }
    return {
      nodes: document.querySelectorAll('*').length,
      quickFrames: (100 * frames.filter((ms) => ms < 50).length) / frames.length,
      text: (list as HTMLElement).innerText,
    };
  }, mostFrames);
}
