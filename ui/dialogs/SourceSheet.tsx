/*
 * Shows a bottom sheet with a heading and one pressable row for each source, a thin line above
 * each row. Visibility belongs to the caller: the flag and the close callback pass through
 * unchanged to the sheet below.
 */
import { Fragment } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { IconName } from '@/ui/icons/AppIcon';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { BottomSheetModal } from './BottomSheetModal';

export interface Source {
  /**
   * Also the React key of its row, so two sources in one list must not share a label.
   */
  label: string;
  icon: IconName;
  /**
   * The row calls this and nothing else. A tap does not run `onModalClose`, so a sheet that should
   * go away after a choice has to be closed in here.
   */
  onPress: () => void;
}

interface SourceSheetProps {
  isModalVisible: boolean;
  onModalClose: () => void;
  /** Already translated. */
  title: string;
  /**
   * Drawn in the order given; an empty list leaves just the heading.
   */
  sources: Source[];
}

/** Lists the places from which a file can come. */
export const SourceSheet = observer(function SourceSheet({ title, sources, ...props }: SourceSheetProps) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <BottomSheetModal {...props} hasCloseBtn modalHeight="20%" label={title} style={{ padding: 16 }}>
      <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '700', marginEnd: 40, marginBottom: 16 }}>
        {title}
      </AppText>
      {sources.map(({ label, icon, onPress }) => (
        <Fragment key={label}>
          <View style={{ height: 1, backgroundColor: NEWCOLORS.border }} />
          <Pressable
            accessibilityRole="button"
            onPress={onPress}
            style={({ pressed }) => [
              { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
              pressed && { opacity: 0.3 },
            ]}
          >
            <AppIcon name={icon} size={24} />
            <AppText style={{ fontSize: 14 }}>{label}</AppText>
          </Pressable>
        </Fragment>
      ))}
    </BottomSheetModal>
  );
});
