import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import type { SayadChequeInfo } from '@/api/sayad';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { SayadIdField } from './SayadIdField';
import { isWholeSayadId } from './sayadIds';
import { SayadStep } from './SayadStep';
import { useChequeInquiry } from './useChequeInquiry';

interface SayadIdStepProps {
  title: TextKey;
  nextTitle?: TextKey;
  /** Without a number there is no badge. */
  steps?: number;
  /** Names the field for what the user says of this transfer or return. */
  descriptionLabel?: TextKey;
  /** Looks up only numbers of 16 characters. Without it the registry itself refuses others. */
  isExact?: boolean;
  /** Shows in the field that it isn't 16 characters. */
  isChecked?: boolean;
  /** What the registry knows of the cheque that the user holds. */
  onFound?: (chequeInfo: SayadChequeInfo, description: string) => void;
  /** Goes on without looking the cheque up as its holder. */
  onNext?: () => void;
  /** Drawn above the step, such as a dialog. */
  children?: (sayadId: string) => ReactNode;
}

/** The first step of all that is done with a cheque that is registered already: which one it is. */
export const SayadIdStep = observer(function SayadIdStep({
  title,
  nextTitle = 'INQUIRE_SAYAD',
  steps,
  descriptionLabel,
  isExact,
  isChecked,
  onFound,
  onNext,
  children,
}: SayadIdStepProps) {
  const { t } = useTranslation();
  const [{ sayadId, description }, change] = useStepInput(title, 1, { sayadId: '', description: '' });
  const { isBusy, inquire } = useChequeInquiry();
  const isWhole = (isExact ? isWholeSayadId(sayadId) : sayadId !== '') && (!descriptionLabel || description !== '');
  const handleNext = () => {
    if (onNext) onNext();
    else inquire(sayadId, 'holder', (chequeInfo) => onFound?.(chequeInfo, description));
  };
  return (
    <>
      <SayadStep
        title={title}
        heading={t('SAYAD_ID')}
        description={t('SAYAD_ID_DESCRIPTION')}
        steps={steps}
        nextTitle={t(nextTitle)}
        isNextOff={!isWhole}
        isBusy={isBusy}
        onNext={handleNext}
      >
        <SayadIdField
          value={sayadId}
          onChange={(id) => change({ sayadId: id })}
          isChecked={isChecked}
          isHeld={isBusy}
        />
        {descriptionLabel ? (
          <FloatingLabelInput
            value={description}
            onChangeText={(text) => change({ description: text })}
            placeholder={t(descriptionLabel)}
            required
            multiline
            numberOfLines={3}
            editable={!isBusy}
            containerStyle={{ marginTop: 32 }}
          />
        ) : null}
      </SayadStep>
      {children?.(sayadId)}
    </>
  );
});
