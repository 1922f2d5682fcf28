import {
  createContext,
  useContext,
  useImperativeHandle,
  useMemo,
  useRef,
  type ComponentProps,
  type RefObject,
} from 'react';
import { Dimensions, type View } from 'react-native';
import {
  KeyboardAwareScrollView as AwareScrollView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';

export {
  KeyboardEvents,
  KeyboardProvider,
  KeyboardStickyView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';

interface Scroller {
  page: RefObject<KeyboardAwareScrollViewRef | null>;
  content: RefObject<View | null>;
}
const ScrollerAround = createContext<Scroller | undefined>(undefined);

/** The body of a page that scrolls, and keeps the focused field above the keyboard. */
export function KeyboardAwareScrollView({ ref, ...props }: ComponentProps<typeof AwareScrollView>) {
  const page = useRef<KeyboardAwareScrollViewRef>(null);
  const content = useRef<View>(null) as RefObject<View>;
  const scroller = useMemo(() => ({ page, content }), [content]);
  useImperativeHandle(ref, () => page.current as KeyboardAwareScrollViewRef);
  return (
    <ScrollerAround value={scroller}>
      <AwareScrollView {...props} ref={page} innerViewRef={content} />
    </ScrollerAround>
  );
}

/** Scrolls the page until a part of it is in sight, in the middle if possible. */
export function useScrollToPart(): (part: View | null) => void {
  const { page, content } = useContext(ScrollerAround) ?? {};
  return (part) => {
    if (!content?.current) return;
    part?.measureLayout(content.current, (_x, top, _width, height) =>
      page?.current?.scrollTo({ y: Math.max(0, top + (height - Dimensions.get('window').height) / 2), animated: true }),
    );
  };
}
