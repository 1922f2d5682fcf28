import { waitAtMost } from './waitAtMost';

/** Tells whether nothing gets lost now if the app starts anew. */
type Keep = () => Promise<boolean>;

const forms = new Set<Keep>();
const PATIENCE_MS = 3000;

/** Has a form keep its input before the app starts anew. Returns a function that takes this back. */
export function keepBeforeRestart(keep: Keep): () => void {
  forms.add(keep);
  return () => forms.delete(keep);
}

/** Has forms keep their input as drafts. Tells whether all of it is safe. */
async function keepAll(asked: Iterable<Keep>): Promise<boolean> {
  let isSafe = false;
  const ask = async () => {
    const kept = await Promise.all([...asked].map((keep) => keep().catch(() => false)));
    isSafe = !kept.includes(false);
  };
  await waitAtMost(PATIENCE_MS, ask());
  return isSafe;
}

export const keepUnsavedWork = () => keepAll(forms);

/** For a page that fails. Call the result once it is gone: the forms that went with it keep their input. */
export function noteUnsavedWork(): () => Promise<boolean> {
  const open = [...forms];
  return () => keepAll(open.filter((keep) => !forms.has(keep)));
}
