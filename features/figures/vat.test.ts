import { vatOn, vatWithin } from './vat';

test.each([
  [1000, 9, 90],
  // An exact half of a hundredth counts up.
  [71.25, 10, 7.13],
  [909.09, 10, 90.91],
  [500, 0, 0],
])('on %d at %d %% comes %d', (amount, rate, vat) => expect(vatOn(amount, rate)).toBe(vat));

test('what was put on an amount is found within their sum', () => {
  for (const rate of [0, 5.5, 9, 10, 19, 25]) {
    for (let amount = 0.01; amount < 2e9; amount *= 1.37) {
      const net = Math.round(amount * 100) / 100;
      const vat = vatOn(net, rate);
      expect([net, rate, vatWithin((net + vat).toFixed(2), rate)]).toEqual([net, rate, vat]);
    }
  }
  expect([vatWithin('1090', undefined), vatWithin('1.2.3', 9)]).toEqual([0, 0]);
});
