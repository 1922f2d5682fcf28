import { useWindowDimensions } from 'react-native';

export const TILE_GAP = 16;

/** How many tiles fit into a row of a menu, and how wide each is. `inset` is the page's padding on both sides together. */
export function useTileColumns(inset: number): { columns: number; tileWidth: number } {
  const { width } = useWindowDimensions();
  const columns = width >= 768 ? 5 : width >= 480 ? 4 : 3;
  // Rounded down, so that the last tile fits into its row.
  return { columns, tileWidth: Math.floor((width - inset - TILE_GAP * (columns - 1)) / columns) };
}
