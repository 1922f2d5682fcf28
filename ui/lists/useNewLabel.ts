import { useState } from 'react';

/**
 * The name that is typed for a new label. Whoever saves the record means the label too, also without having pressed "add":
 * `create` makes what stands there, if anything, and fails with the reason.
 */
export function useNewLabel<Made>(createLabel: (title: string) => Promise<Made>) {
  const [title, setTitle] = useState('');
  return {
    title,
    setTitle,
    create: async (): Promise<Made | undefined> => {
      if (title.trim() === '') return undefined;
      const made = await createLabel(title);
      // The next one may have been begun meanwhile.
      setTitle((typed) => (typed === title ? '' : typed));
      return made;
    },
  };
}
