/*
 * Shows the questions for payers as a list of cards, each with a check box for asking it and a
 * switch for making it required. The rows belong to the caller: a press builds a new list with one
 * row replaced and hands it to setRows. switchRow and switchRequired decide what the replaced row
 * looks like, so the rules of the form stay out of the drawing.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { PayerFormRow } from '@/features/gateway/links/linkRoutes';
import { RecordCard } from '@/ui/cards/RecordCard';
import { Switch } from '@/ui/choices/Switch';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { switchRequired, switchRow } from './payerForm';

interface PayerFormRowsProps {
  /**
   * Read-only, as the list is never changed in place.
   */
  rows: readonly PayerFormRow[];
  setRows: (rows: PayerFormRow[]) => void;
}

/** What payers are asked: a box for each question, and a switch for those that they can't leave out. */
export const PayerFormRows = observer(function PayerFormRows({ rows, setRows }: PayerFormRowsProps) {
  const { t } = useTranslation();
  const { neutralDarker } = preferencesStore.NEWCOLORS;
  // Swaps one row by its place and keeps the others as the same objects, in the same order. For
  // three rows, replace(1, row) gives the first, the new one and the third.
  const replace = (place: number, row: PayerFormRow) =>
    setRows(rows.map((one, index) => (index === place ? row : one)));
  return (
    <View style={{ gap: 12 }}>
      {rows.map((row, place) => {
        // A row that isn't editable has both controls off. An editable one can always be ticked or
        // unticked, but its switch works only while it is ticked, since a question that isn't
        // asked can't be made required.
        const { title, required, editable, enabled } = row;
        // The title is the React key, so no two rows may share one. The check box and the switch
        // lie side by side and not one inside the other, which lets each be pressed alone. The
        // switch's label repeats the title, because "required" by itself wouldn't tell a screen
        // reader's user which question is meant.
        return (
          <RecordCard key={title} style={{ paddingVertical: 0 }}>
            <Pressable
              accessibilityRole="checkbox"
              accessibilityLabel={title}
              aria-checked={enabled}
              disabled={!editable}
              onPress={() => replace(place, switchRow(row))}
              style={{ flex: 1, minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12 }}
            >
              <AppIcon name={enabled ? 'check-box-checked' : 'check-box-empty'} size={24} />
              <View style={{ flex: 1, opacity: enabled ? 1 : 0.5 }}>
                <AppText style={{ fontSize: 14 }}>{title}</AppText>
                <AppText style={{ fontSize: 12, color: neutralDarker }}>
                  {t(required ? 'REQUIRED' : 'OPTIONAL')}
                </AppText>
              </View>
            </Pressable>
            <Switch
              label={`${title}, ${t('REQUIRED')}`}
              isOn={required}
              disabled={!editable || !enabled}
              onChange={() => replace(place, switchRequired(row))}
            />
          </RecordCard>
        );
      })}
    </View>
  );
});
