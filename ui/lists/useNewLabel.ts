import { useState } from 'react';

/**
 * The name typed for a new label. Users who save the record without pressing "add" want the label too: `create` makes
 * it, if there is a name, and fails with the reason.
 */
export function useNewLabel<Made>(createLabel: (title: string) => Promise<Made>) {
  const [title, setTitle] = useState('');
  return {
    title,
    setTitle,
    create: async (): Promise<Made | undefined> => {
      if (title.trim() === '') return undefined;
      const made = await createLabel(title);
      // Keeps what the user has typed for the next label meanwhile.
      setTitle((typed) => (typed === title ? '' : typed));
      return made;
    },
  };
}
