import { openAddress } from './openAddress';

test.each([
  ['https://pelora.ir/a.xlsx', true],
  ['tel:+982112345678', true],
  ['javascript:alert(1)', false],
  ['intent://scan/#Intent;end', false],
  ['file:///data/records', false],
  [' javascript:alert(1)//https://pelora.ir', false],
  ['', false],
])('%s is handed over: %s', async (address, isOpened) => {
  const open = jest.spyOn(window, 'open').mockReset().mockReturnValue(null);
  expect(await openAddress(address)).toBe(isOpened);
  expect(open.mock.calls.length > 0).toBe(isOpened && address.startsWith('http'));
});
