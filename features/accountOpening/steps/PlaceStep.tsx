import { useState } from 'react';
import type { TextKey } from '@/core/texts/tables';
import { t as translate, useTranslation } from '@/core/translations/LanguageProvider';
import { BankListPicker, type BankList } from '@/features/deposits/shared/BankListPicker';
import { noItemsFoundPicture, noItemsPicture } from '@/ui/lists/noItemsPicture';
import { NewAccountStep } from './NewAccountStep';

/** How a row is shown that the bank knows by a code. */
export const codedCard = (code: number | string, title: string) => ({
  id: String(code),
  title,
  aside: `${translate('CODE')}: ${code}`,
});

interface PlaceStepProps<Row> {
  step: number;
  heading: TextKey;
  description: TextKey;
  list: BankList<Row>;
  /** Whether the row has all that the bank needs. */
  isWhole: (row: Row) => boolean;
  onNext: (chosen: Row) => void;
}

/** A step that asks for one of the bank's places. */
export function PlaceStep<Row>({ step, heading, description, list, isWhole, onNext }: PlaceStepProps<Row>) {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState<Row>();
  const isReady = chosen !== undefined && isWhole(chosen);
  return (
    <NewAccountStep
      step={step}
      hasFlatlist
      isNextOff={!isReady}
      onNext={() => {
        if (isReady) onNext(chosen);
      }}
    >
      <BankListPicker
        list={list}
        heading={t(heading)}
        description={t(description)}
        searchLabel={t('CITY_NAME')}
        nothing={(term) => ({
          picture: term ? noItemsFoundPicture() : noItemsPicture(),
          title: t('NO_CITY_FOUND'),
        })}
        chosen={chosen}
        onChoose={setChosen}
      />
    </NewAccountStep>
  );
}
