/** A "#rgb" colour as "#rrggbb"; any other text stays. */
export const withSixDigits = (colour: string): string =>
  /^#[0-9a-f]{3}$/i.test(colour) ? colour.replaceAll(/[0-9a-f]/gi, '$&$&') : colour;

/** A colour with `percent` of the way to black taken. */
export function darkenColor(colour: string, percent: number): string {
  const digits = withSixDigits(colour);
  const channels = [1, 3, 5].map((start) => Number.parseInt(digits.slice(start, start + 2), 16));
  if (channels.some(Number.isNaN)) return colour;
  const darker = channels.map((channel) => Math.round(channel * (1 - percent / 100)));
  return `#${darker.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
