import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { FieldGroup } from '@/ui/cards/FieldGroup';
import { SelectField } from '@/ui/choices/SelectField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { useMissingField } from '@/ui/fields/useMissingField';
import { Palette } from '@/ui/look/Palette';
import {
  emptyReceiver,
  isReceiverEmpty,
  missingInReceiver,
  withoutHiddenId,
  type SayadReceiverEntry,
} from './receivers';
import { SayadHolderList } from './SayadHolderList';
import { withoutGroups } from './sayadIds';
import { SayadStep } from './SayadStep';

interface ReceiverStepProps {
  title: TextKey;
  step: number;
  steps: number;
  onNext: (receivers: SayadReceiverEntry[]) => void;
}

const personalityTypes: readonly SayadReceiverEntry['personalityType'][] = ['ACTUAL', 'LEGAL'];
const nationalities: readonly SayadReceiverEntry['nationality'][] = ['PERSIAN', 'FOREIGN_NATIONALITY'];

/** The one in the fields, and those that were added. */
const noReceivers = { receiver: emptyReceiver, receivers: [] as SayadReceiverEntry[] };

/** Takes down whom a cheque is written or handed to, one after the other. */
export const ReceiverStep = observer(function ReceiverStep({ title, step, steps, onNext }: ReceiverStepProps) {
  const { t } = useTranslation();
  const { isDarkmode } = preferencesStore;
  const [{ receiver, receivers }, write] = useStepInput(title, step, noReceivers);
  /** A new key after each addition, to reset the drop-downs. */
  const [additions, setAdditions] = useState(0);
  const { pointAt, errorOf } = useMissingField<'name' | 'nationalId' | 'pervasiveId'>();
  const change = (changed: Partial<SayadReceiverEntry>) => {
    pointAt();
    write({ receiver: { ...receiver, ...changed } });
  };
  const missing = missingInReceiver(receiver);
  const isWhole = missing === undefined;
  /** All of them, with the one in the fields. */
  const add = () => {
    const all = [...receivers, withoutHiddenId(receiver)];
    write({ receiver: emptyReceiver, receivers: all });
    setAdditions(additions + 1);
    return all;
  };
  const isEmpty = isReceiverEmpty(receiver);
  const handleNext = () => {
    if (isEmpty) onNext(receivers);
    else if (missing) pointAt(missing);
    else onNext(add());
  };
  const isPersian = receiver.nationality === 'PERSIAN';
  const idField = isPersian ? 'nationalId' : 'pervasiveId';
  const plain = { required: true, autoComplete: 'off', autoCorrect: false } as const;
  const activeFill = isDarkmode ? Palette.primary : Palette.neutralDarkest;
  const offFill = isDarkmode ? Palette.neutralDarker : Palette.neutralLighter;
  return (
    <SayadStep
      title={title}
      heading={t('CHEQUE_RECIPIENTS')}
      description={t('CHEQUE_RECIPIENTS_DESCRIPTION')}
      step={step}
      steps={steps}
      isNextOff={isEmpty && receivers.length === 0}
      onNext={handleNext}
    >
      <FieldGroup style={{ marginTop: 8, paddingTop: 0 }}>
        <SelectField
          key={`personality ${additions}`}
          items={personalityTypes}
          defaultValueByIndex={personalityTypes.indexOf(receiver.personalityType)}
          handleSelect={(_, index) => change({ personalityType: personalityTypes[index] })}
          selectorTitle={t('PERSONALITY_TYPE')}
        />
        <SelectField
          key={`nationality ${additions}`}
          items={nationalities}
          defaultValueByIndex={nationalities.indexOf(receiver.nationality)}
          handleSelect={(_, index) => change({ nationality: nationalities[index] })}
          selectorTitle={t('NATIONALITY')}
        />
        <FloatingLabelInput
          {...plain}
          value={receiver.name}
          onChangeText={(name) => change({ name })}
          placeholder={t('RECEIVER_NAME')}
          {...errorOf('name')}
        />
        <FloatingLabelInput
          {...plain}
          key={idField}
          value={receiver[idField]}
          onChangeText={(id) => change({ [idField]: withoutGroups(id) })}
          placeholder={t(isPersian ? `${receiver.personalityType}_NATIONAL_ID` : 'PERVASIVE_ID')}
          keyboardType="numeric"
          {...errorOf(idField)}
        />
        <IconTitleButton
          icon="plus-square"
          title={t('ADD')}
          fill={isWhole ? activeFill : offFill}
          ink={isWhole === isDarkmode ? Palette.neutralDarkest : Palette.neutralWhite}
          disabled={!isWhole}
          onPress={add}
          style={{ marginTop: 16 }}
        />
      </FieldGroup>
      <SayadHolderList
        holders={receivers}
        hasNationality
        onDelete={(place) => write({ receivers: receivers.filter((_, index) => index !== place) })}
      />
    </SayadStep>
  );
});
