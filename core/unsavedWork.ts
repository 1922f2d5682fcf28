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

/** Has the open forms keep their input as drafts. Tells whether all of it is safe. */
export async function keepUnsavedWork(): Promise<boolean> {
  let isSafe = false;
  const keepAll = async () => {
    const kept = await Promise.all([...forms].map((keep) => keep().catch(() => false)));
    isSafe = !kept.includes(false);
  };
  await waitAtMost(PATIENCE_MS, keepAll());
  return isSafe;
}
