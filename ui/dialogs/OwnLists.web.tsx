import type { ReactNode } from 'react';
import { VirtualizedListContextResetter } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext';

/** A browser takes a list in a window for a part of the list whose row has opened it, and leaves the scrolling to that. */
export const OwnLists = ({ children }: { children: ReactNode }) => (
  <VirtualizedListContextResetter>{children}</VirtualizedListContextResetter>
);
