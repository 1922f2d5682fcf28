import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { isTodayOutsideFinancialYearRange } from './dashboard/isTodayOutsideFinancialYearRange';
import { compareVersions } from './prompts/versions';
import { openSlide } from './slides/openSlide';
import { embedAddressOf, extractVideoId } from './slides/videoAddress';

test.each([
  ['1.9.0', '1.10.0', true],
  ['1.10.0', '1.9.0', false],
  ['2.0', '2.0.0', false],
  ['2.0.0', '2.0.0.1', true],
  // Not known: an app must never be locked out for that.
  ['', '9.0', false],
  ['2.0.0', undefined, false],
])('version %p with %p in the store: an update is offered: %p', (installed, latest, isOffered) => {
  expect(compareVersions(installed, latest)).toBe(isOffered);
});

// Both ends belong to the year: 100 and 200 are inside, 99 and 201 outside. Without bounds no time
// counts as outside.
test.each([
  [100, 200, 99, true],
  [100, 200, 100, false],
  [100, 200, 200, false],
  [100, 200, 201, true],
  [100, 100_000_000_000_000, 99, true],
  [100, 100_000_000_000_000, 200_000_000_000_000, false],
  [null, null, 100, false],
])('a year from %p to %p does not hold %p: %p', (fromDate, toDate, time, isOutside) => {
  expect(isTodayOutsideFinancialYearRange({ fromDate, toDate }, time)).toBe(isOutside);
});

// A v that isn't the first parameter gives null, and so do an id that is too short and another
// host.
test.each([
  ['https://www.youtube.com/watch?v=aqz-KE-bpKQ&t=10s', 'aqz-KE-bpKQ'],
  ['youtu.be/aqz-KE-bpKQ?si=x', 'aqz-KE-bpKQ'],
  ['https://youtube.com/embed/aqz-KE-bpKQ', 'aqz-KE-bpKQ'],
  ['https://www.youtube.com/shorts/aqz-KE-bpKQ', 'aqz-KE-bpKQ'],
  ['https://www.youtube.com/watch?v=short&t=1', null],
  ['https://www.youtube.com/watch?app=desktop&v=aqz-KE-bpKQ', null],
  ['https://example.com/watch?v=aqz-KE-bpKQ', null],
])('the video of %s is %s', (address, id) => {
  expect(extractVideoId(address)).toBe(id);
});

// The slashes are encoded too, so the whole id stays a single segment of the path.
test('an id cannot add anything to the address of the player', () => {
  expect(embedAddressOf('https://youtu.be/"><b>/../ab')).toBe('https://www.youtube.com/embed/%22%3E%3Cb%3E%2F..%2Fab');
});

test.each([
  ['example.com/club', 'https://example.com/club'],
  ['http://example.com/', 'http://example.com/'],
  ['httpx:run', undefined],
])('a slide that links to %s opens %s', (url, opened) => {
  // The spy outlives a row, so its calls are reset; otherwise the last row, which expects no call,
  // would see the address of the row before.
  const open = jest.spyOn(window, 'open').mockReset().mockReturnValue(null);
  openSlide({ clickActionType: 'link', url }, { navigate: jest.fn() } as unknown as AppNavigation);
  expect(open.mock.lastCall?.[0]?.toString()).toBe(opened);
});
