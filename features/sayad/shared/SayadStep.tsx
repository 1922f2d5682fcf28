import type { ComponentProps } from 'react';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BankStepFrame } from '@/features/banking/shared/orders/BankStepFrame';

type SayadStepProps = Omit<ComponentProps<typeof BankStepFrame>, 'title' | 'isOpenToPictures'> & { title: TextKey };

/** A step of what can be done in the registry. All of it begins and ends on the bank's tab. */
export function SayadStep({ title, ...frame }: SayadStepProps) {
  const { t } = useTranslation();
  return <BankStepFrame {...frame} title={t(title)} isOpenToPictures />;
}
