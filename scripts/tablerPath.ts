import filled from '@tabler/icons/tabler-nodes-filled.json';
import outline from '@tabler/icons/tabler-nodes-outline.json';

type Nodes = Record<string, [tag: string, attributes: { d: string }][]>;

/** A picture of Tabler's set as one path: each of its strokes begins at an absolute point. */
export function tablerPath(name: string, isFilled = false): string {
  const nodes = ((isFilled ? filled : outline) as unknown as Nodes)[name];
  if (!nodes?.every(([tag, { d }]) => tag === 'path' && d.startsWith('M'))) throw new Error(`No picture: ${name}`);
  return nodes.map(([, { d }]) => d).join('');
}
