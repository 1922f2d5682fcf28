import { existsSync } from 'node:fs';
import { reachedFrom } from './reachedFiles';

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
