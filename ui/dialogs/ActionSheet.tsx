import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { Loading } from '@/ui/waiting/Loading';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { BottomSheetModal } from './BottomSheetModal';
import { newTry } from '@/ui/toasts/toasts';

export interface SheetAction {
  /** Already translated. */
  label: string;
  icon?: IconName;
  onPress: () => void;
  /** Drawn in red: it destroys something. */
  isDangerous?: boolean;
  /** It is being carried out; until then nothing else can be pressed. */
  isBusy?: boolean;
  /** While this action runs, the sheet can still be closed. */
  isInBackground?: boolean;
  /** The sheet stays open; it closes after every other action. */
  staysOpen?: boolean;
}

interface ActionSheetProps {
  onClose: () => void;
  /** Hides the sheet after an action, where `onClose` does more than that. */
  hide?: () => void;
  /** Already translated. */
  title: string;
  /** Says more of what the actions are about. */
  subtitle?: string;
  /** Stands before the title, such as a warning. */
  mark?: ReactNode;
  /** Those that do not apply at present can be left empty. */
  actions: readonly (SheetAction | false | null | undefined)[];
  /** What the actions are about is not there yet. */
  isLoading?: boolean;
  /** The least height, as a share of the screen. */
  modalHeight?: `${number}%`;
  /** Stands below the actions, such as a message. */
  children?: ReactNode;
}

/** Lists what can be done with a thing, or the places from which one can come. */
export const ActionSheet = observer(function ActionSheet({
  onClose,
  hide = onClose,
  title,
  subtitle,
  mark,
  actions,
  isLoading = false,
  modalHeight = '20%',
  children,
}: ActionSheetProps) {
  const { border, errorRed } = preferencesStore.NEWCOLORS;
  const row = { minHeight: 56, justifyContent: 'center', borderTopWidth: 1, borderColor: border } as const;
  const isBusy = actions.some((action) => action && action.isBusy && !action.isInBackground);
  const act = ({ onPress, staysOpen }: SheetAction) => {
    onPress();
    if (!staysOpen) hide();
  };
  return (
    <BottomSheetModal
      // Closing would not stop what runs, and would hide what comes of it.
      onModalClose={isBusy ? () => undefined : onClose}
      hasCloseBtn
      modalHeight={modalHeight}
      label={title}
      style={{ padding: 16 }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, marginEnd: 40, marginBottom: 16 }}>
        {mark}
        <View style={{ flexShrink: 1, gap: 4 }}>
          <Heading>{title}</Heading>
          {subtitle ? <AppText numberOfLines={2}>{subtitle}</AppText> : null}
        </View>
      </View>
      {isLoading
        ? [1, 2, 3, 4].map((bar) => (
            <View key={bar} style={row}>
              <Skeleton width="70%" height={18} />
            </View>
          ))
        : actions.map((action) =>
            action ? (
              <Pressable
                key={action.label}
                accessibilityRole="button"
                accessibilityLabel={action.label}
                aria-busy={action.isBusy}
                disabled={isBusy || action.isBusy}
                onPress={newTry(() => act(action))}
                style={({ pressed }) => [row, pressed && { opacity: 0.3 }]}
              >
                {action.isBusy ? <Loading small /> : <ActionFace {...action} colour={errorRed} />}
              </Pressable>
            ) : null,
          )}
      {children}
    </BottomSheetModal>
  );
});

function ActionFace({ label, icon, isDangerous, colour }: SheetAction & { colour: string }) {
  const ink = isDangerous ? colour : undefined;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      {icon ? <AppIcon name={icon} size={24} ink={ink} /> : null}
      <AppText style={[{ flex: 1, fontSize: 14 }, ink ? { color: ink } : null]}>{label}</AppText>
    </View>
  );
}
