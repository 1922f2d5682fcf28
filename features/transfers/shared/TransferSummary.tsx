import type { ChangeFact } from '@/core/request/openChanges';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ValueRow } from '@/ui/text/ValueRow';
import { LeaveButton } from '@/ui/buttons/LeaveButton';
import { Panel } from '@/ui/cards/Panel';
import { Heading } from '@/ui/text/Heading';

interface TransferSummaryProps {
  /** Those that don't apply can be left empty. Amounts are written by `rialText`. */
  rows: readonly (ChangeFact | false | '' | undefined)[];
  /** Leads back to the form. */
  onEdit: () => void;
}

/** What is about to be sent, for a last look. */
export const TransferSummary = observer(function TransferSummary({ rows, onEdit }: TransferSummaryProps) {
  const { t } = useTranslation();
  return (
    <Panel style={{ gap: 16 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <Heading size={14}>{t('TRANSFER_DETAILS')}</Heading>
        <LeaveButton title={t('edit')} onPress={onEdit} />
      </View>
      {rows.map((row) => (row ? <ValueRow key={row.label} {...row} /> : null))}
    </Panel>
  );
});
