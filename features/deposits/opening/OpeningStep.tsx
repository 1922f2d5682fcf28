import type { ComponentProps } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BankStepFrame } from '@/features/banking/shared/orders/BankStepFrame';

/** The frame of a step on the way to a further deposit. */
export const OpeningStep = observer(function OpeningStep(
  props: Omit<ComponentProps<typeof BankStepFrame>, 'title' | 'steps'>,
) {
  const { t } = useTranslation();
  return <BankStepFrame {...props} title={t('CREATE_PELORA_DEPOSIT')} steps={6} />;
});
