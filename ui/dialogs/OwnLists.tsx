import type { ReactNode } from 'react';

/** Lets the lists of a window scroll where a row of another list has opened it. The phone does that by itself. */
export const OwnLists = ({ children }: { children: ReactNode }) => children;
