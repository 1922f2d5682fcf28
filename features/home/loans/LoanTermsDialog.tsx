/*
 * Lists three loan conditions in a ConfirmModal with a cancel and a continue button. It has no
 * open or closed state: the first request step renders it while its own flag is set, and both
 * callbacks come from there.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';

interface LoanTermsDialogProps {
  /**
   * ConfirmModal gets no visibility flag here, so the parent closes the dialog by no longer
   * rendering it.
   */
  onClose: () => void;
  /**
   * Handed straight to ConfirmModal. The first request step closes the dialog in it and then
   * navigates.
   */
  handleConfirm: () => void;
}

/** What the user agrees to before a request goes on. */
export const LoanTermsDialog = observer(function LoanTermsDialog({ onClose, handleConfirm }: LoanTermsDialogProps) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  // The translated text serves as the React key of its row, so the three texts must differ from
  // one another in each language.
  const terms = [
    t('LOAN_RECEIVE_REQUIREMENTS_DESCRIPTION_1'),
    t('LOAN_RECEIVE_REQUIREMENTS_DESCRIPTION_2'),
    t('LOAN_RECEIVE_REQUIREMENTS_DESCRIPTION_3'),
  ];
  return (
    <ConfirmModal
      onModalClose={onClose}
      handleConfirm={handleConfirm}
      alertTitle={t('LOAN_RECEIVE_REQUIREMENTS')}
      cancelButtonText={t('CANCEL')}
      actionButtonText={t('CONTINUE')}
      confirmBg={minor}
      titleStyle={{ color: major }}
    >
      <View style={{ gap: 12 }}>
        {terms.map((term) => (
          <View key={term} style={{ flexDirection: 'row', gap: 8 }}>
            <Picture
              source={require('@/assets/images/bullet-point.svg')}
              aria-hidden
              style={{ width: 16, height: 16, marginTop: 3 }}
            />
            <AppText style={{ flex: 1, lineHeight: 22 }}>{term}</AppText>
          </View>
        ))}
      </View>
    </ConfirmModal>
  );
});
