import { createContext } from 'react';
import type { View } from 'react-native';

/** Moves a part of the page that lies in the lower half of the screen to the top; given by a page that scrolls. */
export const RaiseInPage = createContext<((part: View | null) => void) | undefined>(undefined);
