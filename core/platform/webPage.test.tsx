import { fireEvent, cleanup, render, screen, waitFor } from '@testing-library/react';
import { testBackend } from '@/testing/testSession';
import { WebPage } from './WebPage';

const backend = testBackend();

test('a page that can’t be had is told of and not shown', async () => {
  const onLoadError = jest.fn();
  const open = (url: string) => render(<WebPage url={url} label="Preview" onLoadError={onLoadError} />);
  for (const [url, reason] of [
    [`${backend.url}/nothing`, 'HTTP 404'],
    ['http://localhost:1', expect.any(String)],
  ]) {
    open(url);
    await waitFor(() => expect(onLoadError).toHaveBeenLastCalledWith(reason));
    expect(screen.queryByTitle('Preview')).toBeNull();
    cleanup();
  }
  open(`${backend.url}/web/invoice-embed.html?draft=1`);
  await screen.findByTitle('Preview');
  expect(onLoadError).toHaveBeenCalledTimes(2);
});

test('Ctrl+P prints the document that is seen, also on a Persian keyboard, and the screen where there is none', () => {
  const { container } = render(<WebPage html="<p>Balance</p>" label="Balance" />);
  const frame = container.querySelector('iframe')!;
  const print = jest.fn();
  const isSeen = jest.fn(() => true);
  Object.assign(frame.contentWindow!, { print });
  Object.assign(frame, { checkVisibility: isSeen });
  const isLeftToBrowser = (key: string) => fireEvent.keyDown(window, { key, code: 'KeyP', ctrlKey: true });
  expect([isLeftToBrowser('p'), isLeftToBrowser('ح')]).toEqual([false, false]);
  expect(print).toHaveBeenCalledTimes(2);
  isSeen.mockReturnValue(false);
  expect(isLeftToBrowser('p')).toBe(true);
  expect(print).toHaveBeenCalledTimes(2);
});
