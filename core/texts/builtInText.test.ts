/*
 * Checks that a text outside the first set is undefined until `loadTexts` resolves, and that a
 * MobX reaction which read it too early then runs once.
 */
import { reaction } from 'mobx';

jest.unmock('./firstTexts');

test('the texts of the areas come later, for both languages, and whoever looked before is told', async () => {
  const { builtInText, loadTexts } = require('./builtInText') as typeof import('./builtInText');
  expect(builtInText('START', 'fa')).toBe('شروع کنید');
  const seen: unknown[] = [];
  // `reaction` skips its effect on the first run, so `seen` stays empty until the text changes.
  const end = reaction(
    () => builtInText('OVERALL_BILL', 'fa'),
    (text) => seen.push(text),
  );
  expect(builtInText('OVERALL_BILL', 'fa')).toBeUndefined();
  await loadTexts();
  expect(seen).toEqual([builtInText('OVERALL_BILL', 'fa')]);
  expect(builtInText('OVERALL_BILL', 'en')).toMatch(/bill/i);
  // On a plain object this key finds the inherited `Object` function, which has no `en`, so the
  // result is still undefined.
  expect(builtInText('constructor', 'en')).toBeUndefined();
  end();
});
