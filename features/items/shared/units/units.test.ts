import { builtInUnits } from './builtInUnits';
import { isPresetMeasurementUnit, resolveItemUnitForDisplay, resolveUnitToCode } from './units';

const codes =
  'pcs unit pair dz box pack carton roll sheet set bundle pallet bag can bottle case each lot spool reel tube bar board ' +
  'device packet copy container drum crate mg g kg ton lb oz mesghal mm cm m km in ft yd mi sqm sqcm sqft sqin ha acre ' +
  'ml l cbm gal floz pt qt bbl sec min hr day wk mo yr session subscription KB MB GB TB job project service trip load ' +
  'serving dose event series lm item page token license user';

const repeated = (texts: string[]) => texts.filter((text, index) => texts.indexOf(text) !== index);

test('the built-in units are all there, and only two names stand for two of them', () => {
  expect(builtInUnits.map(({ code }) => code).join(' ')).toBe(codes);
  expect(repeated(builtInUnits.map(({ name_en }) => name_en))).toEqual([]);
  expect(repeated(builtInUnits.map(({ name_nl }) => name_nl))).toEqual([]);
  expect(repeated(builtInUnits.map(({ name_fa }) => name_fa))).toEqual(['بشکه', 'صفحه']);
  const joined = builtInUnits.filter(({ name_fa }) => name_fa.includes('\u200C')).map(({ code }) => code);
  expect(joined).toEqual(['mg', 'mm', 'cm', 'sqcm', 'ml']);
});

test.each([
  ['KG', 'fa', 'کیلوگرم'],
  ['KG', 'nl', 'Kilogram'],
  ['hr', 'fa-IR', 'ساعت'],
  ['hr', 'de-DE', 'Hour'],
  ['Piece', 'fa', 'Piece'],
  [' فنجان ', 'fa', 'فنجان'],
  [undefined, 'fa', ''],
])('the unit %s is called so in %s: %s', (unit, language, name) => {
  expect(resolveItemUnitForDisplay(unit, builtInUnits, language)).toBe(name);
});

test.each([
  [' kg ', 'kg', true],
  ['kb', 'KB', true],
  ['Piece', 'pcs', true],
  ['صفحه', 'sheet', true],
  ['CUSTOM', 'CUSTOM', true],
  ['custom', 'custom', false],
  ['فنجان', 'فنجان', false],
  ['  ', '', false],
])('the stored unit "%s" has the code "%s"', (unit, code, isPreset) => {
  expect(resolveUnitToCode(unit, builtInUnits)).toBe(code);
  expect(isPresetMeasurementUnit(unit)).toBe(isPreset);
});
