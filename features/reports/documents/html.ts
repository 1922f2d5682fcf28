import { legible } from '@/core/legible';

/** A piece of a page. Only `html` makes one. */
class Markup {
  constructor(readonly text: string) {}
}

export type { Markup };

/** What a page can hold. Nothing and false leave no trace. */
export type Content = Markup | string | number | null | undefined | false | readonly Content[];

const escaped = (text: string) => legible(text).replaceAll(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);

function write(content: Content): string {
  if (content instanceof Markup) return content.text;
  if (typeof content === 'string' || typeof content === 'number') return escaped(String(content));
  return content ? content.map(write).join('') : '';
}

const shortened = new WeakMap<TemplateStringsArray, string[]>();

/** The parts of a template without their indentation, which a report of thousands of rows would repeat in each. */
function shorten(parts: TemplateStringsArray): string[] {
  const known = shortened.get(parts);
  if (known) return known;
  const short = parts.map((part) => part.replaceAll(/\n\s*/g, '\n'));
  shortened.set(parts, short);
  return short;
}

/** Markup from a template. Whatever is put in shows as it is: the names of people and accounts are no markup. */
export const html = (parts: TemplateStringsArray, ...contents: Content[]): Markup =>
  new Markup(shorten(parts).reduce((text, part, index) => text + write(contents[index - 1]) + part));

/** Markup whose text nobody but the app has written, such as styles. */
export const trusted = (text: string): Markup => new Markup(text);
