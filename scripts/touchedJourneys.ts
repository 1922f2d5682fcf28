import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';

const common = /^(e2e\/(journey|prepare)|testing|local-backend\/(server|sample|startBackend|control)|package|[^/]+$)/;
const unrelated = /^(README|\.oxfmtrc|\.oxlintrc|\.ci\/)|\.test\.tsx?$|^scripts\//;

const isRelevant = (file: string) => !unrelated.test(file);

/** Whether a change lies where no import leads, and so can touch every test. */
export const touchesEverything = (changed: string[]) => changed.some((file) => isRelevant(file) && common.test(file));

/**
 * The journeys that a change can touch. A journey is named for the folder that it walks through ("business.team" for
 * features/business) and depends on whatever that folder's files import, however far down.
 */
export function touchedJourneys(journeys: string[], files: string[], changed: string[]): string[] {
  if (touchesEverything(changed)) return journeys;
  return journeys.filter((journey) => {
    const area = journey.split('/').at(-1)!.split('.')[0];
    const folder = files.some((file) => file.startsWith(`features/${area}/`)) ? `features/${area}/` : `${area}/`;
    const used = reachedFrom(files.filter((file) => file === journey || file.startsWith(folder)));
    return changed.filter(isRelevant).some((file) => {
      if (!file.startsWith('local-backend/')) return used.has(file);
      // A family of routes answers the operations of the same name; what lies beside them can touch every area.
      const family = `api/${file
        .split('/')
        .at(-1)!
        .replace(/(Routes)?\.ts$/, '')}.ts`;
      return !existsSync(family) || used.has(family);
    });
  });
}

const importsOf = new Map<string, string[]>();

function reachedFrom(starts: string[]): Set<string> {
  const reached = new Set<string>();
  const open = [...starts];
  for (let file = open.pop(); file; file = open.pop()) {
    if (reached.has(file)) continue;
    reached.add(file);
    if (!importsOf.has(file)) importsOf.set(file, readImports(file));
    open.push(...importsOf.get(file)!);
  }
  return reached;
}

function readImports(file: string): string[] {
  if (!/\.tsx?$/.test(file) || !existsSync(file)) return [];
  const named = readFileSync(file, 'utf8').matchAll(
    /\b(?:from|import|require)\b[^'"`\n;]*['"]((?:@|\.\.?)\/[^'"\n]+)['"]/g,
  );
  return [...named].flatMap(([, path]) => {
    const target = path.startsWith('@/') ? path.slice(2) : join(dirname(file), path);
    return ['', '.ts', '.tsx', '.web.ts', '.web.tsx'].map((ending) => target + ending).filter((one) => existsSync(one));
  });
}
