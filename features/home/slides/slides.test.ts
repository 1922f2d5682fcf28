/*
 * Covers how slide addresses are read: which ones yield a video id, how the id enters the player's
 * address, and what a slide's link opens.
 */
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { openSlide } from './openSlide';
import { embedAddressOf, extractVideoId } from './videoAddress';

// An id is 11 characters without &, =, % or ?, so 'short' fails at 5. The v= must directly follow
// watch?, hence null for the address with app=desktop first.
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

// The 11 characters after the host satisfy the pattern, quote and slashes included;
// encodeURIComponent then keeps them within one path segment.
test('an id cannot add anything to the address of the player', () => {
  expect(embedAddressOf('https://youtu.be/"><b>/../ab')).toBe('https://www.youtube.com/embed/%22%3E%3Cb%3E%2F..%2Fab');
});

test.each([
  ['example.com/club', 'https://example.com/club'],
  ['http://example.com/', 'http://example.com/'],
  ['httpx:run', undefined],
])('a slide that links to %s opens %s', (url, opened) => {
  // The reset drops the calls of the row before, so lastCall is undefined when nothing was opened.
  const open = jest.spyOn(window, 'open').mockReset().mockReturnValue(null);
  openSlide({ clickActionType: 'link', url }, { navigate: jest.fn() } as unknown as AppNavigation);
  expect(open.mock.lastCall?.[0]?.toString()).toBe(opened);
});
