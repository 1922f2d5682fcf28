import { changedTexts, namesText } from './changedTexts';
import { openAreas } from './lintRules';
import { importsOf, reachedFrom } from './reachedFiles';

export const isJourney = (file: string) => file.endsWith('.journey.ts');
export const isTest = (file: string) => isJourney(file) || /\.test\.tsx?$/.test(file);
const isTestCode = (file: string) => isTest(file) || /^(e2e|testing)\//.test(file);
/** Tests that look at the whole tree, and take no time. */
const isAlwaysRun = (file: string) => /^scripts\/.*\.test\.ts$/.test(file);
const isBesideTheApp = (file: string) => /^(docs|scripts)\/|^\.|\.md$/.test(file);
/** Files that put everything together, and of which their importers use only a little. */
const isHub = (file: string) => /^(app|local-backend\/(sample|routes|startBackend))\b/.test(file);

/**
 * The tests and journeys that ought to notice a change, told from what they import or, for a text, from what they look
 * for. A change that can't be told so touches them all.
 */
export function touchedTests(files: string[], changed: string[], diffOf: (file: string) => string): string[] {
  const tests = new Map(files.filter(isTest).map((test) => [test, filesUsedBy(test, files)]));
  const testsThatUse = (isMeant: (file: string) => boolean) =>
    [...tests].filter(([, used]) => [...used].some(isMeant)).map(([test]) => test);

  const touched = new Set([...tests.keys()].filter(isAlwaysRun));
  for (const file of changed) {
    const texts = file.startsWith('core/texts/') ? changedTexts(diffOf(file)) : undefined;
    const places = [file, ...operationsOn(file, files)];
    const found = testsThatUse((one) => (texts ? isTestCode(one) && namesText(one, texts) : places.includes(one)));
    const isClear = found.length > 0 && !isHub(file);
    if (!isClear && !texts && !isTest(file) && !isBesideTheApp(file)) return [...tests.keys()];
    found.forEach((test) => touched.add(test));
  }
  return [...touched];
}

const folderOf = (file: string) => /^(features\/)?[^/]+/.exec(file)![0];
/** Tests that use one of these folders also depend on what the folder imports. */
const openFolders = ['local-backend', ...openAreas.map((area) => `features/${area}`)];
const isOpen = (file: string) => openFolders.includes(folderOf(file));

/**
 * A test of an area's screens, or a journey ("business.team" walks through features/business), uses all files of that
 * area, any other test what it imports, and both whatever stands under that, but for what other tests look at: the inside
 * of other areas, the areas on which those stand in turn, and the operations that only they call.
 */
function filesUsedBy(test: string, files: string[]): Set<string> {
  const folders = new Set(files.map(folderOf));
  const places = isJourney(test) ? [`features/${nameOf(test)}`, nameOf(test)] : [folderOf(test)];
  const home = places.find((folder) => folders.has(folder));
  const isOwn = (file: string) => file === test || (file.startsWith('features/') && folderOf(file) === home);
  const follow = (target: string, file: string) => {
    if (isHub(target) || (isJourney(test) && isLeftToTests(target))) return false;
    if (isOwn(file) || !/^(api|features|local-backend)\//.test(target)) return true;
    const isDoor = isOpen(target) || /^features\/\w+\/shared\//.test(target);
    return isDoor && (isOpen(file) || folderOf(file) === folderOf(target));
  };
  /** Journeys take long: of other areas they look at the documents alone, which have none of their own. */
  const isLeftToTests = (target: string) => {
    const owner = target.startsWith('api/') ? `features/${nameOf(target)}` : folderOf(target);
    return owner.startsWith('features/') && folders.has(owner) && ![home, 'features/documents'].includes(owner);
  };
  const showsScreens = isJourney(test) || /^(app|features)\/.*\.tsx$/.test(test);
  const starts = files.filter((file) => showsScreens && folderOf(file) === home && !isTest(file));
  return reachedFrom([test, ...starts], { withTypes: false, follow });
}

const nameOf = (file: string) => file.split('/').at(-1)!.split('.')[0];

/** The families of operations that a file of the local backend answers, or helps to answer. */
function operationsOn(file: string, files: string[]): string[] {
  if (!file.startsWith('local-backend/')) return [];
  const answeredBy = (route: string) => importsOf(route).types.filter((type) => type.startsWith('api/'));
  const own = answeredBy(file);
  if (own.length > 0) return own;
  const routes = files.filter((route) => route.startsWith('local-backend/') && !isTest(route));
  const follow = (target: string) => !isHub(target);
  return routes.filter((route) => reachedFrom([route], { withTypes: false, follow }).has(file)).flatMap(answeredBy);
}
