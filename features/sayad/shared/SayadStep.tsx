import type { ComponentProps } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

type SayadStepProps = Omit<ComponentProps<typeof StepFrame>, 'title' | 'onCancel' | 'onBack'> & { title: TextKey };

/** A step of what can be done in the registry. All of it begins and ends on the bank's tab. */
export const SayadStep = observer(function SayadStep({ title, step = 1, ...frame }: SayadStepProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <StepFrame
      {...frame}
      title={t(title)}
      step={step}
      onCancel={() => navigation.navigate('Tabs', { screen: 'BankStack' })}
      onBack={step > 1 ? () => navigation.goBack() : undefined}
    />
  );
});
