import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import type { Voucher } from '@/api/vouchers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useOrderedLines } from '@/features/accounting/shared/vouchers/useOrderedLines';
import { VoucherBadge, VoucherHead } from '@/features/accounting/shared/vouchers/VoucherHead';
import { VoucherLinesTable } from '@/features/accounting/shared/vouchers/VoucherLinesTable';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface SelectableVoucherCardProps {
  entryData: Voucher;
  /** The chart that names the accounts. */
  coaJson: readonly CoaNode[];
  isSelected?: boolean;
  onPress: () => void;
  /** What it has to do with the line. */
  badge?: string;
  disabled?: boolean;
}

/** More lines than these wait for a press. */
const SHORT = 2;
/** Each press shows so many more: what opens or closes a year has thousands. */
const MORE = 50;

/** A voucher that can be chosen. */
export const SelectableVoucherCard = observer(function SelectableVoucherCard({
  entryData,
  coaJson,
  isSelected = false,
  onPress,
  badge,
  disabled = false,
}: SelectableVoucherCardProps) {
  const { t } = useTranslation();
  const { border, major } = preferencesStore.NEWCOLORS;
  const [shown, setShown] = useState(SHORT);
  const lines = useOrderedLines(entryData.voucherItems);
  const hidden = lines.length - shown;
  return (
    // Only its head is a button for keyboards and screen readers. A finger may press anywhere.
    <Pressable
      accessible={false}
      tabIndex={-1}
      disabled={disabled}
      onPress={onPress}
      style={{
        // Less padding makes up for the thicker border.
        padding: isSelected ? 11 : 12,
        borderWidth: isSelected ? 2 : 1,
        borderRadius: 16,
        borderColor: isSelected ? Palette.primary : border,
        backgroundColor: major,
        opacity: disabled ? 0.5 : 1,
      }}
    >
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={isSelected}
        disabled={disabled}
        onPress={onPress}
        style={{ minHeight: 44, gap: 4, paddingBottom: 8, paddingEnd: 32 }}
      >
        <VoucherHead voucher={entryData}>{badge ? <VoucherBadge text={badge} /> : null}</VoucherHead>
        {isSelected && !disabled ? (
          <AppIcon name="check-circle" ink={Palette.primaryDarker} style={{ position: 'absolute', top: 0, end: 0 }} />
        ) : null}
      </Pressable>
      <View style={{ borderTopWidth: 1, borderColor: border }}>
        <VoucherLinesTable lines={lines.slice(0, shown)} coaJson={coaJson} />
      </View>
      {lines.length > SHORT ? (
        <Pressable
          accessibilityRole="button"
          aria-expanded={shown > SHORT}
          onPress={() => setShown(hidden > 0 ? shown + MORE : SHORT)}
          style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 }}
        >
          <AppText>{hidden > 0 ? `${t('SHOW_MORE')} (${hidden})` : t('SHOW_LESS')}</AppText>
          <AppIcon name={hidden > 0 ? 'chevron-down' : 'chevron-up'} size={16} />
        </Pressable>
      ) : null}
    </Pressable>
  );
});
