import { useTranslation } from '@/core/translations/LanguageProvider';
import { EmptyList } from '@/ui/lists/EmptyList';

interface GatewayOnboardingCardProps {
  setShowBusinessCreateModal: (isVisible: boolean) => void;
}

/** The way to a business's first terminal. Not built yet. */
export function GatewayOnboardingCard(_props: GatewayOnboardingCardProps) {
  const { t } = useTranslation();
  return <EmptyList title={t('AREA_COMING_SOON')} />;
}
