import { observer } from 'mobx-react-lite';
import type { Voucher } from '@/api/vouchers';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { Palette } from '@/ui/look/Palette';

interface VoucherQuestionProps {
  action: 'delete' | 'update';
  voucher: Pick<Voucher, 'type' | 'autoOptions'>;
  onClose: () => void;
  onConfirm: () => void;
  isBusy?: boolean;
}

/** Whether the voucher belongs to a change of a cheque's status. */
const isOfCheckStatus = ({ type, autoOptions }: VoucherQuestionProps['voucher']) =>
  type === 'AUTO' && autoOptions?.module === 'CHECK';

function questionAbout(voucher: VoucherQuestionProps['voucher'], action: VoucherQuestionProps['action']): TextKey {
  const isDeletion = action === 'delete';
  if (isOfCheckStatus(voucher)) return isDeletion ? 'CHECK_STATUS_DELETE_ALERT' : 'CHECK_STATUS_EDIT_ALERT';
  if (!isDeletion) return 'AUTO_JOURNAL_EDIT_ALERT';
  return voucher.type === 'AUTO' ? 'AUTO_JOURNAL_DELETE_ALERT' : 'deleteJournalAlert';
}

/**
 * Asks before a voucher is deleted, or one that a document has made is changed: then the books and the document part. What
 * a user has written is changed without a question.
 */
export const VoucherQuestion = observer(function VoucherQuestion({
  action,
  voucher,
  onClose,
  onConfirm,
  isBusy,
}: VoucherQuestionProps) {
  const { t } = useTranslation();
  const { darkOrange } = preferencesStore.NEWCOLORS;
  return (
    <ConfirmModal
      onModalClose={onClose}
      modalMessage={t(questionAbout(voucher, action))}
      cancelButtonText={t('cancel')}
      actionButtonText={t(action)}
      isLoading={isBusy}
      handleConfirm={onConfirm}
      {...(voucher.type === 'AUTO' && {
        style: { borderWidth: 2, borderColor: darkOrange },
        confirmBg: Palette.neutralBlack,
        titleStyle: { color: darkOrange },
      })}
    />
  );
});
