import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import { preferencesStore } from '@/core/stores/preferences';
import type { BankAccessEntry } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/cards/Card';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

interface AccessCardProps {
  name: string;
  entry: BankAccessEntry;
  /** The business's connected deposits, with their titles. */
  deposits: readonly DepositBean[];
  /** Both are for the owner of the bank account alone. */
  onEdit?: () => void;
  onDelete?: () => void;
}

/** What one member may see. */
export const AccessCard = observer(function AccessCard({ name, entry, deposits, onEdit, onDelete }: AccessCardProps) {
  const { t } = useTranslation();
  const { errorRed } = preferencesStore.NEWCOLORS;
  return (
    <Card style={{ gap: 8, padding: 16 }}>
      <View style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <AppText style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>{name}</AppText>
        {onEdit ? <IconButton icon="edit-circle" label={`${t('edit')} ${name}`} onPress={onEdit} /> : null}
        {onDelete ? (
          <IconButton icon="delete-circle" ink={errorRed} label={`${t('delete')} ${name}`} onPress={onDelete} />
        ) : null}
      </View>
      <AppText>{t('HAS_ACCESS_TO')}</AppText>
      {entry.accessibleDeposits.map(({ depositNumber }) => (
        <View key={depositNumber}>
          <AppText style={{ fontWeight: '700' }}>{leftToRightText(depositNumber)}</AppText>
          <AppText>{deposits.find((deposit) => deposit.depositNumber === depositNumber)?.depositTitle}</AppText>
        </View>
      ))}
    </Card>
  );
});
