import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BankAccessEntry } from '@/core/stores/types';
import { ownDirection } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { AccessForm } from './AccessForm';

interface EditAccountantAccessModalProps {
  selectedAccess: BankAccessEntry;
  /** Whose access it is. */
  name: string;
  onModalClose: () => void;
}

/** Changes which deposits a member sees. */
export function EditAccountantAccessModal({ selectedAccess, name, onModalClose }: EditAccountantAccessModalProps) {
  const { t } = useTranslation();
  const title = `${t('EDIT_ACCESS_FOR')} ${ownDirection(name)}`;
  return (
    <AccessForm
      title={title}
      userId={selectedAccess.userId}
      initialDeposits={selectedAccess.accessibleDeposits.map(({ depositNumber }) => depositNumber)}
      onClose={onModalClose}
    >
      <AppText style={{ fontSize: 16, fontWeight: '900' }}>{title}</AppText>
    </AccessForm>
  );
}
