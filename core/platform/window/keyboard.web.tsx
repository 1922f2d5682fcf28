import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';

// A browser brings the focused field into view above its keyboard by itself.
export const KeyboardProvider = Fragment;
export const KeyboardAwareScrollView = ScrollView;
export const KeyboardStickyView = View;
export const KeyboardEvents = { addListener: () => ({ remove() {} }) };

/** Scrolls the page until a part of it is in sight, in the middle if possible. */
export const useScrollToPart = () => (part: View | null) =>
  (part as unknown as HTMLElement | null)?.scrollIntoView?.({ block: 'center', behavior: 'smooth' });
