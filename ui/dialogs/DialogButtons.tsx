import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { heldScreen } from '@/ui/waiting/heldScreen';
import { Loading } from '@/ui/waiting/Loading';

interface DialogButtonsProps {
  /** Left out while there is nothing to choose from. */
  onSave?: () => void;
  onCancel: () => void;
  /** Already translated; "save" without one. */
  saveTitle?: string;
  /** `isBusy` of `useBusy`, so that a double press saves once; false for a mere choice. */
  isSaving: boolean;
  /** Keeps the input visible while saving, as the user may have to correct it. */
  isHeld?: boolean;
  /** What is to be saved is not whole or right yet. */
  deactive?: boolean;
  /** Two outlines, which give way to the sign for waiting. */
  isOutlined?: boolean;
}

/** Saves what was chosen or written in a dialog or on a page, or drops it. */
export const DialogButtons = observer(function DialogButtons({
  onSave,
  onCancel,
  saveTitle,
  isSaving,
  isHeld,
  deactive,
  isOutlined,
}: DialogButtonsProps) {
  const { t } = useTranslation();
  const { border, primary } = preferencesStore.NEWCOLORS;
  const title = saveTitle ?? t('save');
  if (isOutlined && isSaving) return <Loading small height={48} />;
  return (
    <ButtonRow>
      <SecondaryButton
        title={t('cancel')}
        onPress={onCancel}
        deactive={isHeld || heldScreen.isHeld}
        style={isOutlined && { borderColor: border }}
      />
      {!onSave ? null : isOutlined ? (
        <SecondaryButton title={title} onPress={onSave} style={{ borderColor: primary }} />
      ) : (
        <PrimaryButton title={title} onPress={onSave} isLoading={isSaving} deactive={deactive} />
      )}
    </ButtonRow>
  );
});
