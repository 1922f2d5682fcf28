import { useTranslation } from '@/core/translations/LanguageProvider';
import type { RejectedStepGroup } from '@/features/onboarding/shared/rejectedGroups';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { headingOf, RejectedGroups } from './RejectedGroups';

interface RejectedStepsModalProps {
  visible: boolean;
  rejectedGroups: readonly RejectedStepGroup[];
  adminReason?: string;
  /** Goes on with the next group, or to the bank's tab after the last. */
  onConfirm: () => void;
  onClose: () => void;
  isLoading: boolean;
}

/** Shows after each group that was sent again what is left. */
export function RejectedStepsModal({
  visible,
  rejectedGroups,
  adminReason,
  onConfirm,
  onClose,
  isLoading,
}: RejectedStepsModalProps) {
  const { t } = useTranslation();
  const isDone = rejectedGroups.every(({ completed }) => completed);
  // The next screen is being prepared, and would open after the window has closed.
  const close = () => {
    if (!isLoading) onClose();
  };
  return visible ? (
    <ModalPage
      onClose={close}
      title={headingOf(rejectedGroups)}
      footer={
        <ButtonRow style={{ flex: 1 }}>
          {isDone ? null : <SecondaryButton title={t('CANCEL')} deactive={isLoading} onPress={close} />}
          <PrimaryButton title={t(isDone ? 'GOT_IT' : 'CONTINUE')} isLoading={isLoading} onPress={onConfirm} />
        </ButtonRow>
      }
    >
      <RejectedGroups rejectedGroups={rejectedGroups} adminReason={adminReason} />
    </ModalPage>
  ) : null;
}
