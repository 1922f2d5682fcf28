import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Dimensions, View, type ScrollView, type ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from '@/core/platform/window/keyboard';
import { useLatestCallback } from '@/core/useLatestCallback';
import { RaiseInPage } from '@/ui/tabs/raiseInPage';

interface ScrollingBodyProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
  bottomOffset: number;
}

/** The body of a page, which keeps the focused field in view and can bring a part of itself to its top. */
export function ScrollingBody({ ref, children, ...props }: ScrollingBodyProps) {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroller.current as ScrollView);
  const content = useRef<View>(null);
  const height = useRef(0);
  const [raised, setRaised] = useState<{ top: number; leastHeight: number }>();

  const raise = useLatestCallback((part: View | null) =>
    part?.measureInWindow((_x, y) => {
      if (!content.current || y < Dimensions.get('window').height / 2) return;
      // Makes the content high enough for the part to reach the top, and to stay there when the content below it
      // changes.
      part.measureLayout(content.current, (_left, top) => setRaised({ top, leastHeight: top + height.current }));
    }),
  );
  useEffect(() => {
    if (raised) scroller.current?.scrollTo({ y: raised.top, animated: true });
  }, [raised]);

  return (
    <KeyboardAwareScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ flexGrow: 1 }}
      scrollEventThrottle={16}
      {...props}
      ref={scroller as Ref<KeyboardAwareScrollViewRef>}
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
      }}
    >
      <View ref={content} style={{ flexGrow: 1, minHeight: raised?.leastHeight }}>
        <RaiseInPage value={raise}>{children}</RaiseInPage>
      </View>
    </KeyboardAwareScrollView>
  );
}
