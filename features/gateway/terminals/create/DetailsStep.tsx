import { useState } from 'react';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LONGEST_TITLE } from '@/features/gateway/shared/longestTexts';
import { isPageTitleValid, PageTextFields, type PageTexts } from './PageTextFields';
import { TerminalStepFrame, type TerminalStepProps } from './TerminalStepFrame';

/** What customers will read on the payment page. */
export function DetailsStep({ isShared, onNext }: TerminalStepProps & { onNext: (texts: PageTexts) => void }) {
  const { t } = useTranslation();
  const [texts, setTexts] = useState<PageTexts>(() => {
    const name = businessStore.selectedBusinessData?.name ?? '';
    return { title: isShared ? name.slice(0, LONGEST_TITLE) : name, description: '' };
  });
  return (
    <TerminalStepFrame
      isShared={isShared}
      heading={t('ENTER_BUSINESS_DETAILS')}
      description={t('ENTER_BUSINESS_DETAILS_DESCRIPTION')}
      step={3}
      isNextOff={!isPageTitleValid(texts.title)}
      onNext={() => onNext(texts)}
    >
      <PageTextFields
        texts={texts}
        onChange={(change) => setTexts((before) => ({ ...before, ...change }))}
        isLimited={isShared}
      />
    </TerminalStepFrame>
  );
}
