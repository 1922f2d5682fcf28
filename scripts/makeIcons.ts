/** Writes assets/newIcons.ts from Tabler's icon set. Run it with `npx tsx scripts/makeIcons.ts`. */
import { execFileSync } from 'node:child_process';
import { copyFileSync, writeFileSync } from 'node:fs';
import { glyphNames, moreIconNames, svgIconNames } from './iconNames';
import { tablerPath } from './tablerPath';

function entry(text: string): string {
  const [, name, picture = name, isFilled, ink] = /^([\w-]+)(?:=([\w-]+))?(\/f)?(#\w+)?$/.exec(text) ?? [];
  const fields = [`path: '${tablerPath(picture, Boolean(isFilled))}'`];
  if (isFilled) fields.push('isFilled: true');
  if (ink) fields.push(`ink: '${ink}'`);
  return `'${name}': { ${fields.join(', ')} },`;
}

const table = (names: string) => names.trim().split(/\s+/).map(entry).join('\n');

const file = 'assets/newIcons.ts';
writeFileSync(
  file,
  `// Written by scripts/makeIcons.ts from Tabler Icons, copyright (c) 2020-2026 Paweł Kuna, MIT licence.

/** A picture on a field of 24 by 24: lines 2 wide, or a filled shape; \`ink\` when its colour is its own. */
export interface IconPicture {
  path: string;
  isFilled?: boolean;
  ink?: string;
}

export const svgIcons = {
${table(svgIconNames)}
} satisfies Record<string, IconPicture>;

/** The names that only \`AppIcon\` knows. */
export const moreIcons = {
${table(moreIconNames)}
} satisfies Record<string, IconPicture>;

/** Solid signs that take any colour. */
export const glyphs = {
${table(glyphNames)}
} satisfies Record<string, IconPicture>;
`,
);
copyFileSync('node_modules/@tabler/icons/LICENSE', 'assets/newIcons.LICENSE.txt');
execFileSync('npx', ['oxfmt', file]);
