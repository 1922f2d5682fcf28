import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { CaptureOptions } from './captureView';
import { dataAddress, drawingOf, inlinePicture, saveCanvas } from './drawing.web';

/** Browsers draw nothing higher than this: a longer view gets a smaller picture. */
const MAX_HEIGHT = 32_767;

/** The page's rules, with the fonts that are loaded in them. */
async function readStyles(): Promise<string> {
  const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules]);
  const loaded = new Set([...document.fonts].filter(({ status }) => status === 'loaded').map(({ family }) => family));
  const texts = rules.map(async (rule) => {
    if (!(rule instanceof CSSFontFaceRule)) return rule.cssText;
    const address = /url\("?([^")]+)/.exec(rule.cssText)?.[1];
    if (!address || !loaded.has(rule.style.getPropertyValue('font-family'))) return '';
    const content = await dataAddress(new URL(address, document.baseURI).href).catch(() => address);
    return rule.cssText.replace(address, content);
  });
  return (await Promise.all(texts)).join('\n');
}

export async function captureView(ref: RefObject<View | null>, options: CaptureOptions): Promise<string> {
  // In a browser, React Native's views are the page's HTML elements.
  const element = ref.current as unknown as HTMLElement | null;
  if (!element) throw new Error('nothing to capture');
  const { offsetWidth, offsetHeight } = element;
  const { format, quality = 1, width } = options;
  const scale = Math.min(width ? width / offsetWidth : window.devicePixelRatio, MAX_HEIGHT / offsetHeight);

  const frame = document.createElement('div');
  frame.dir = getComputedStyle(element).direction;
  frame.style.cssText = `width:${offsetWidth}px;height:${offsetHeight}px;display:flex;flex-direction:column`;
  const style = document.createElement('style');
  style.textContent = await readStyles();
  const copy = element.cloneNode(true) as HTMLElement;
  await Promise.all([...copy.querySelectorAll('img')].map(inlinePicture));
  frame.append(style, copy);
  const drawing = await drawingOf(new XMLSerializer().serializeToString(frame), offsetWidth, offsetHeight);

  const canvas = document.createElement('canvas');
  canvas.width = Math.round(offsetWidth * scale);
  canvas.height = Math.round(offsetHeight * scale);
  const context = canvas.getContext('2d')!;
  context.scale(scale, scale);
  context.drawImage(drawing, 0, 0);
  return saveCanvas(canvas, format === 'jpg' ? 'jpeg' : 'png', quality);
}
