import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';

interface Options {
  /** Whether to follow `import type`, behind which nothing runs. */
  withTypes?: boolean;
  /** Whether to go on from a file to one that it imports. */
  follow?: (target: string, file: string) => boolean;
}

/** The given files and whatever they import, however far down. */
export function reachedFrom(starts: string[], { withTypes = true, follow = () => true }: Options = {}): Set<string> {
  const reached = new Set<string>();
  const open = [...starts];
  for (let file = open.pop(); file; file = open.pop()) {
    if (reached.has(file)) continue;
    reached.add(file);
    const { run, types } = importsOf(file);
    const imports = withTypes ? [...run, ...types] : run;
    open.push(...imports.filter((target) => follow(target, file)));
  }
  return reached;
}

interface Imports {
  run: string[];
  types: string[];
}

const known = new Map<string, Imports>();

export function importsOf(file: string): Imports {
  const imports = known.get(file) ?? readImports(file);
  known.set(file, imports);
  return imports;
}

function readImports(file: string): Imports {
  if (!/\.[jt]sx?$/.test(file) || !existsSync(file)) return { run: [], types: [] };
  const types: string[] = [];
  const code = readFileSync(file, 'utf8').replace(/^(import|export) type [^;='"]*from '[^']+'/gm, (statement) => {
    types.push(...filesNamedIn(file, statement));
    return '';
  });
  return { run: filesNamedIn(file, code), types };
}

function filesNamedIn(file: string, code: string): string[] {
  const named = code.matchAll(/\b(?:from|import|require)\b[^'"`\n;]*['"]((?:@|\.\.?)\/[^'"\n]+)['"]/g);
  return [...named].flatMap(([, path]) => {
    const target = path.startsWith('@/') ? path.slice(2) : join(dirname(file), path);
    return ['', '.ts', '.tsx', '.web.ts', '.web.tsx'].map((ending) => target + ending).filter((one) => existsSync(one));
  });
}
