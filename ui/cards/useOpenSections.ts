import { useState } from 'react';

/** Which sections of a long form are open: what each `CollapsibleSection` needs, by its name. */
export function useOpenSections() {
  const [open, setOpen] = useState<string[]>([]);
  return (name: string) => ({
    isExpanded: open.includes(name),
    onToggle: () =>
      setOpen((before) => (before.includes(name) ? before.filter((other) => other !== name) : [...before, name])),
  });
}
