import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LeaveButton } from '@/ui/buttons/LeaveButton';
import { FormCover } from './FormCover';
import { GreenPage } from './GreenPage';
import { StepHeading } from './StepHeading';
import { StepButtons, type StepButtonsProps } from './StepButtons';
import { leaveUnasked } from '@/ui/pages/LeaveQuestion';
import { useKeyboardVisible } from '@/ui/pages/useKeyboardVisible';

interface StepFrameProps extends Omit<StepButtonsProps, 'onNext'> {
  /** Of the wizard, the same on all its steps. */
  title: string;
  /** Leaves the wizard. Left out when there is nothing to cancel. */
  onCancel?: () => void;
  /** Another title than "Cancel", such as "Later". As it doesn't say that the input is dropped, the user is asked first. */
  cancelTitle?: string;
  /** What the step asks for, above its body. */
  heading?: string;
  description?: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The children scroll by themselves: they get the whole body, without scroll view and inset. */
  hasFlatlist?: boolean;
  /** Stands above the buttons. */
  footer?: ReactNode;
  /** There are no buttons without this. */
  onNext?: () => void;
  /** Takes no input. Left out, it does so while the main button is busy, which may only wait for something. */
  isHeld?: boolean;
}

/** The frame of every step of every wizard. The foot steps aside for the keyboard. */
export const StepFrame = observer(function StepFrame({
  title,
  onCancel,
  cancelTitle,
  heading,
  description,
  children,
  style,
  hasFlatlist,
  footer,
  onNext,
  isHeld,
  ...buttons
}: StepFrameProps) {
  const { t } = useTranslation();
  const isKeyboardVisible = useKeyboardVisible();
  const headings = heading ? (
    <View style={hasFlatlist ? { padding: 16, paddingBottom: 0 } : { marginBottom: 8 }}>
      <StepHeading heading={heading} description={description} />
    </View>
  ) : null;
  return (
    <GreenPage
      title={title}
      action={
        onCancel && (
          <LeaveButton
            title={cancelTitle ?? t('cancel')}
            // Large and bold, as red on green is hard to read.
            titleStyle={{ fontSize: 14, fontWeight: '700', color: preferencesStore.NEWCOLORS.errorRed }}
            onPress={cancelTitle ? onCancel : () => leaveUnasked(onCancel)}
          />
        )
      }
    >
      <View style={{ flex: 1 }}>
        {hasFlatlist ? (
          <View style={[{ flex: 1 }, style]}>
            {headings}
            {children}
          </View>
        ) : (
          <KeyboardAwareScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[{ flexGrow: 1, padding: 16 }, style]}
          >
            {headings}
            {children}
          </KeyboardAwareScrollView>
        )}
        {isKeyboardVisible ? null : footer}
        {(isHeld ?? buttons.isBusy) ? <FormCover /> : null}
      </View>
      {onNext ? <StepButtons {...buttons} onNext={onNext} /> : null}
    </GreenPage>
  );
});
