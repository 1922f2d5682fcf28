import { darkenColor } from './darkenColor';

test.each([
  ['#ffcc00', '#997a00'],
  ['#fc0', '#997a00'],
  ['red', 'red'],
])('the darker colour of %s is %s', (colour, darker) => expect(darkenColor(colour, 40)).toBe(darker));
