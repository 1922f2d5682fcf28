import type { ComponentProps } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BankStepFrame } from '@/features/banking/shared/orders/BankStepFrame';

interface NewAccountStepProps extends Omit<ComponentProps<typeof BankStepFrame>, 'title' | 'steps'> {
  title?: string;
}

/** The frame of a step that a new customer of the bank takes. */
export const NewAccountStep = observer(function NewAccountStep({ title, ...props }: NewAccountStepProps) {
  const { t } = useTranslation();
  return <BankStepFrame isOpenToPictures {...props} title={title ?? t('CREATE_NEW_BANK_ACCOUNT')} steps={8} />;
});
