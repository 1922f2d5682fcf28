import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { useIsFocused } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { useKeyboardLift } from '@/ui/dialogs/useKeyboardLift';
import { MAX_WIDTH } from '@/ui/look/layout';
import { useInsets } from '@/ui/look/useInsets';

interface RatingCardProps {
  /** What a screen reader calls the card. */
  label: string;
  onBack: () => void;
  children: ReactNode;
}

/** The card of a page about rating, over the dimmed page that led to it. Only the uppermost one is seen. */
export const RatingCard = observer(function RatingCard({ label, onBack, children }: RatingCardProps) {
  const isFocused = useIsFocused();
  const { top, bottom } = useInsets();
  const keyboard = useKeyboardLift(bottom);
  return isFocused ? (
    <ModalWindow animationType="none" label={label} onClose={onBack}>
      <View
        style={{
          flex: 1,
          alignItems: 'center',
          justifyContent: 'center',
          paddingTop: 16 + top,
          paddingBottom: 16 + bottom + keyboard.height,
          backgroundColor: 'rgba(0, 0, 0, 0.7)',
        }}
      >
        <DialogCard style={{ flexShrink: 1, width: '80%', maxWidth: MAX_WIDTH }}>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            style={{ flexGrow: 0 }}
            contentContainerStyle={{ gap: 16, padding: 16 }}
          >
            {children}
          </ScrollView>
        </DialogCard>
      </View>
    </ModalWindow>
  ) : null;
});
