/** A "#rrggbb" colour with `percent` of the way to black taken. */
export function darkenColor(colour: string, percent: number): string {
  const channels = [1, 3, 5].map((start) => Number.parseInt(colour.slice(start, start + 2), 16));
  if (channels.some(Number.isNaN)) return colour;
  const darker = channels.map((channel) => Math.round(channel * (1 - percent / 100)));
  return `#${darker.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
