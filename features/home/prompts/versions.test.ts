import { compareVersions } from './versions';

test.each([
  ['1.9.0', '1.10.0', true],
  ['1.10.0', '1.9.0', false],
  ['2.0', '2.0.0', false],
  ['2.0.0', '2.0.0.1', true],
  // An unknown version must never lock the app.
  ['', '9.0', false],
  ['2.0.0', undefined, false],
])('version %p with %p in the store: an update is offered: %p', (installed, latest, isOffered) => {
  expect(compareVersions(installed, latest)).toBe(isOffered);
});
