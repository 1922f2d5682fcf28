import { lazy, Suspense, useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { HomePrompt } from '@/features/home/dashboard/useAppSettings';
import { UpdateAvailableModal } from './UpdateAvailableModal';
import { VerifyMobileModal } from './VerifyMobileModal';

const BankCampaignModal = lazy(async () => ({ default: (await import('./BankCampaignModal')).BankCampaignModal }));

interface HomePromptsProps {
  prompt?: HomePrompt;
  setPrompt: (prompt?: HomePrompt) => void;
  /** The server's settings are known, or could not be had. */
  isChecked: boolean;
  /** The home screen is in view and nothing that the user opened lies over it. */
  isInFront: boolean;
}

/** A campaign is shown once in a run of the app. */
let hasShownCampaign = false;

/** What the app asks by itself. It waits until the user is on the home screen and has nothing else open. */
export const HomePrompts = observer(function HomePrompts({
  prompt,
  setPrompt,
  isChecked,
  isInFront,
}: HomePromptsProps) {
  const { hasTranslation } = useTranslation();
  const [isLeaving, setIsLeaving] = useState(false);
  const close = () => setPrompt(undefined);

  const hasCampaign = preferencesStore.isBankEnabled && hasTranslation('CAMPAIGN_CODE_VALUE');
  const isCampaignDue = isChecked && isInFront && !prompt && hasCampaign;
  useEffect(() => {
    if (!isCampaignDue || hasShownCampaign) return;
    hasShownCampaign = true;
    setPrompt('bankCampaign');
  }, [isCampaignDue, setPrompt]);

  return (
    <>
      <UpdateAvailableModal isModalVisible={isInFront && prompt === 'update'} setIsModalVisible={close} />
      <VerifyMobileModal isModalVisible={isInFront && prompt === 'verifyMobile'} setIsModalVisible={close} />
      {prompt === 'bankCampaign' ? (
        <Suspense fallback={null}>
          <BankCampaignModal
            isModalVisible={isInFront && !isLeaving}
            onModalClose={() => setIsLeaving(true)}
            onModalHide={close}
          />
        </Suspense>
      ) : null}
    </>
  );
});
