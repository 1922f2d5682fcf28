import { readFileSync } from 'node:fs';

const stringLiteral = /'((?:\\.|[^'\\\n])*)'|"((?:\\.|[^"\\\n])*)"/g;
const stringsIn = (code: string) => [...code.matchAll(stringLiteral)].map(([, single, double]) => single ?? double);

/** The old and new texts in a change of a file of texts; nothing if it changes more than them. */
export function changedTexts(diff: string): string[] | undefined {
  const lines = [...diff.matchAll(/^[+-](?![+-]{2} )(?!\s*(?:\/\/|\/?\*))(.*)/gm)].map(([, line]) => line);
  const isMore = lines.some((line) => /[^\s\w:{},]/.test(line.replace(stringLiteral, '')));
  return diff && !isMore ? lines.flatMap(stringsIn) : undefined;
}

/** Whether a test names one of these texts, a part of it, or something that it is a part of. */
export function namesText(test: string, texts: string[]): boolean {
  const code = readFileSync(test, 'utf8');
  const templates = [...code.matchAll(/`([^`]*)`|\/((?:\\.|[^/\\\n])+)\//g)].map(
    ([, text, pattern]) => text ?? pattern,
  );
  const named = [...stringsIn(code), ...templates].map(wordsOf);
  return texts.map(wordsOf).some((text) =>
    // A single English word could also be a key, a field or a code.
    named.some((one) => one.includes(text) || (/[\u0600-\u06FF]|\S \S/.test(one) && text.includes(one))),
  );
}

const wordsOf = (text: string) => ` ${text.replaceAll(/[^\p{L}\p{N}]+/gu, ' ').trim()} `;
