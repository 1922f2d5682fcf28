/*
 * Opens each showcase section on a simulated Android phone, presses its controls and expects
 * neither faults nor logged errors.
 */
import { readdirSync } from 'node:fs';
import { ShowcaseApp } from '@/showcase/ShowcaseApp';
import { AndroidPhone } from '@/testing/androidPhone';

/**
 * Takes the names from the files beside the test: IconsSection.tsx gives "Icons", and a file that
 * does not match adds nothing. A new section is thus tested without being listed.
 */
const groups = readdirSync(__dirname).flatMap((file) => /^(\w+)Section\.tsx$/.exec(file)?.[1] ?? []);

test.each(groups)('on Android the kit draws its %s and bears a press on each', async (group) => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  // The hash picks the section, so it must be set before the app is shown. "ListTools" becomes
  // #showcase/listTools.
  Object.assign(globalThis, { location: { hash: `#showcase/${group[0].toLowerCase()}${group.slice(1)}` } });
  const phone = new AndroidPhone();
  await phone.show(<ShowcaseApp />);
  await phone.pressAll(40);
  await phone.close();
  expect([...phone.faults]).toEqual([]);
  // What a screen's boundary has caught.
  expect(log.mock.calls.flat().filter((detail) => detail instanceof Error)).toEqual([]);
  // Comes after the check, because restoring the spy also drops its recorded calls.
  log.mockRestore();
});
