import { ownersPercentTotal, remainingShare } from './ownerShares';

const shares = (...percents: unknown[]) => percents.map((percent) => ({ percent: percent as number }));

test('shares add up as they are written, not as binary fractions', () => {
  expect(ownersPercentTotal(shares(33.4, 33.3, 33.3))).toBe(100);
  expect(ownersPercentTotal(shares(60, 'x', undefined, '40'))).toBe(100);
  expect(ownersPercentTotal(shares(99, 0.999_999))).toBeLessThan(100);
  expect(remainingShare(shares(64.4), '35.6')).toBe(0);
  const [edited, other] = shares(30, 20);
  expect([80, 80.1].map((typed) => remainingShare([edited, other], typed, edited))).toEqual([0, -0.1]);
});
