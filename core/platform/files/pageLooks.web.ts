/** What a page shows at one place, as PDF operators. Heights count in the whole document. */
export interface Ink {
  top: number;
  bottom: number;
  content: string;
}

export const short = (number: number) => String(Math.round(number * 100) / 100);

/** A CSS colour as a PDF operator; nothing if it is transparent. */
function inkOf(colour: string): string | undefined {
  const [red, green, blue, alpha = 1] = (colour.match(/[\d.]+/g) ?? []).map(Number);
  return alpha === 0 ? undefined : [red, green, blue].map((part) => short(part / 255)).join(' ');
}

export const box = (colour: string, left: number, top: number, width: number, height: number): Ink => ({
  top,
  bottom: top + height,
  content: `${colour} rg ${[left, top, width, height].map(short).join(' ')} re f`,
});

/** An opaque colour. */
const OPAQUE = /^rgb\(/;

/** The values with which a style draws nothing but a background and borders. */
const PLAIN_FRAME = {
  display: /^(?!list-item)/,
  position: /static|relative/,
  'background-color': /^rgb\(|, 0\)$/,
  'background-image': /none/,
  'box-shadow': /none/,
  'outline-style': /none/,
  'border-top-left-radius': /^0px/,
  'border-top-right-radius': /^0px/,
  'border-bottom-left-radius': /^0px/,
  'border-bottom-right-radius': /^0px/,
  'clip-path': /none/,
  'mask-image': /none/,
  filter: /none/,
  'mix-blend-mode': /normal/,
  transform: /none/,
  opacity: /^1$/,
  // They also hold for texts in elements within.
  'text-decoration-line': /none/,
  'text-overflow': /clip/,
};

/** The values with which texts look as the file writes them. */
const PLAIN_TEXT = {
  color: OPAQUE,
  'writing-mode': /horizontal-tb/,
  'font-style': /normal/,
  'letter-spacing': /normal|^0px/,
  'text-transform': /none/,
  'text-shadow': /none/,
};

/** Whether a style has these values, or else needs a picture. What a browser doesn't know has no value. */
const hasOnly = (plain: Record<string, RegExp>, style: CSSStyleDeclaration) =>
  Object.entries(plain).every(([name, values]) => {
    const value = style.getPropertyValue(name);
    return !value || values.test(value);
  });

export interface Line {
  weight: number;
  ink: Ink;
}

const sides = ['top', 'bottom', 'left', 'right'] as const;

/** An element's background and borders, and whether it needs a picture. */
function frameOf(style: CSSStyleDeclaration) {
  // Cells of a table share their borders, which lie on the edge between them.
  const isShared = style.borderCollapse === 'collapse' && /^table-/.test(style.display);
  const borders = sides.flatMap((side) => {
    const part = (name: string) => style.getPropertyValue(`border-${side}-${name}`);
    const weight = Number.parseFloat(part('width'));
    const colour = weight > 0 && inkOf(part('color'));
    const hasPlainLine = part('style') === 'solid' && OPAQUE.test(part('color'));
    return colour ? { side, weight, colour, hasPlainLine, out: isShared ? weight / 2 : 0 } : [];
  });
  return {
    isPlain: hasOnly(PLAIN_FRAME, style) && borders.every(({ hasPlainLine }) => hasPlainLine),
    ground: inkOf(style.backgroundColor),
    borders,
  };
}

type Frame = ReturnType<typeof frameOf>;

export const linesOf = ({ borders }: Frame, { left, top, width, height }: DOMRect): Line[] =>
  borders.map(({ side, weight, colour, out }) => {
    const isFlat = side === 'top' || side === 'bottom';
    const x = side === 'right' ? left + width - weight + out : left - out;
    const y = side === 'bottom' ? top + height - weight + out : top - out;
    return { weight, ink: box(colour, x, y, isFlat ? width + 2 * out : weight, isFlat ? weight : height + 2 * out) };
  });

/** The font, size and colour of an element's texts, and whether they need a picture. */
function penOf(style: CSSStyleDeclaration) {
  const size = Number.parseFloat(style.fontSize);
  const colour = inkOf(style.color) ?? '0 0 0';
  const stroke =
    Number.parseFloat(style.getPropertyValue('-webkit-text-stroke-width')) ||
    (Number(style.fontWeight) >= 600 ? size * 0.03 : 0);
  return {
    size,
    isPlain: hasOnly(PLAIN_TEXT, style),
    isRtl: style.direction === 'rtl',
    isAdjusted: !['none', ''].includes(style.getPropertyValue('font-size-adjust')),
    look: `${colour} rg ${stroke ? `${colour} RG ${short(stroke)} w 2 Tr` : '0 Tr'}`,
  };
}

export type Pen = ReturnType<typeof penOf>;

/** Selectors that depend on more than an element, its parents, and whether it is the first or last in its parent. */
const PLACED = /:(?:nth|first-(?!child)|last-(?!child)|only-(?!child)|empty|has)|[+~]/;

interface Look {
  id: number;
  isVisible: boolean;
  frame: Frame;
  pen: Pen;
}

/** The selectors of a style sheet's rules. */
const selectorsOf = ({ cssRules }: { cssRules: CSSRuleList }, view: Window): string[] =>
  [...cssRules].flatMap((rule) => {
    if ('selectorText' in rule) return rule.selectorText as string;
    const isUsed = 'conditionText' in rule && view.matchMedia(rule.conditionText as string).matches;
    return isUsed ? selectorsOf(rule as CSSMediaRule, view) : [];
  });

/**
 * The PDF operators for elements' styles. A table has thousands of elements, and asking the browser for each style
 * takes long, so elements of one kind below parents of one kind share theirs.
 */
export function looksIn(page: Document) {
  const isByKind = ![...page.styleSheets].some((sheet) =>
    selectorsOf(sheet, page.defaultView!).some((selector) => PLACED.test(selector)),
  );
  const looks = new Map<string, Look>();
  const known = new WeakMap<Element, Look>();
  return (element: Element): Look => {
    const before = known.get(element);
    if (before) return before;
    const parent = element.parentElement && known.get(element.parentElement);
    const facts = element
      .getAttributeNames()
      .map((name) => `${name}=${element.getAttribute(name)}`)
      .join();
    const place = `${!element.previousElementSibling} ${!element.nextElementSibling}`;
    const kind = isByKind ? `${parent?.id} ${place} ${element.tagName} ${facts}` : `${looks.size}`;
    let look = looks.get(kind);
    if (!look) {
      const [style, ...added] = [undefined, '::before', '::after'].map((part) =>
        page.defaultView!.getComputedStyle(element, part),
      );
      const frame = frameOf(style);
      // Texts that a style adds aren't in the document.
      frame.isPlain &&= added.every(({ content }) => /^(none|normal|)$/.test(content));
      look = { id: looks.size, isVisible: style.visibility === 'visible', frame, pen: penOf(style) };
      looks.set(kind, look);
    }
    known.set(element, look);
    return look;
  };
}
