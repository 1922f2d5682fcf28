import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { KeyboardAwareScrollView, KeyboardStickyView } from '@/core/platform/window/keyboard';
import { preferencesStore } from '@/core/stores/preferences';
import { useInsets } from '@/ui/look/useInsets';
import { GreenGround } from './GreenGround';

interface SignInFrameProps {
  /** Stands on the green. */
  header: ReactNode;
  children: ReactNode;
  /** Stays in reach above the keyboard. */
  footer: ReactNode;
}

const column = { width: '100%', maxWidth: 400, alignSelf: 'center' } as const;

/** A sign-in screen: its title on the green, and under it a panel whose main button is always at hand. */
export const SignInFrame = observer(function SignInFrame({ header, children, footer }: SignInFrameProps) {
  const { major } = preferencesStore.NEWCOLORS;
  const { bottom } = useInsets();
  return (
    <GreenGround>
      {header}
      <View
        style={{
          flex: 1,
          overflow: 'hidden',
          borderTopStartRadius: 28,
          borderTopEndRadius: 28,
          backgroundColor: major,
          paddingBottom: bottom,
        }}
      >
        <KeyboardAwareScrollView
          keyboardShouldPersistTaps="handled"
          bottomOffset={96}
          contentContainerStyle={{ flexGrow: 1, paddingHorizontal: 16, paddingVertical: 24 }}
        >
          <View style={[column, { gap: 16 }]}>{children}</View>
        </KeyboardAwareScrollView>
        <KeyboardStickyView offset={{ opened: bottom }}>
          <View style={{ backgroundColor: major, paddingHorizontal: 16, paddingVertical: 12 }}>
            <View style={column}>{footer}</View>
          </View>
        </KeyboardStickyView>
      </View>
    </GreenGround>
  );
});
