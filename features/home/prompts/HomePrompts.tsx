import { useEffect, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { HomeNews, HomePrompt } from '@/features/home/dashboard/useAppSettings';
import { useExitOnSecondPress } from '@/features/home/dashboard/useExitOnSecondPress';
import { covers } from '@/ui/look/covers';
import { lazily } from '@/ui/waiting/lazily';
import { UpdateAvailableModal } from './UpdateAvailableModal';
import { VerifyMobileModal } from './VerifyMobileModal';

/** Nobody has asked for it, so nobody misses it while its code is on the way. */
const BankCampaignModal = lazily(
  async () => ({ default: (await import('./BankCampaignModal')).BankCampaignModal }),
  () => null,
);

/** A campaign is shown once in a run of the app. */
let hasShownCampaign = false;

/**
 * What the app asks by itself. It opens when the user is on the home screen and nothing lies over it: neither a window
 * nor the drawer.
 */
export const HomePrompts = observer(function HomePrompts({ news }: { news: HomeNews }) {
  const { hasTranslation } = useTranslation();
  const isFocused = useIsFocused();
  const [opened, setOpened] = useState<HomePrompt>();
  const [isLeaving, setIsLeaving] = useState(false);
  useExitOnSecondPress(isFocused);

  const { prompt, isChecked } = news;
  const mayOpen = isFocused && covers.isClear;
  const hasCampaign = preferencesStore.isBankEnabled && hasTranslation('CAMPAIGN_CODE_VALUE');
  const isCampaignDue = isChecked && mayOpen && !prompt && hasCampaign;
  useEffect(() => {
    if (mayOpen && prompt) setOpened(prompt);
  }, [mayOpen, prompt]);
  useEffect(() => {
    if (!isCampaignDue || hasShownCampaign) return;
    hasShownCampaign = true;
    runInAction(() => (news.prompt = 'bankCampaign'));
  }, [isCampaignDue, news]);

  const close = () => {
    setOpened(undefined);
    runInAction(() => (news.prompt = undefined));
  };
  return (
    <>
      <UpdateAvailableModal isModalVisible={isFocused && opened === 'update'} setIsModalVisible={close} />
      <VerifyMobileModal isModalVisible={isFocused && opened === 'verifyMobile'} setIsModalVisible={close} />
      {opened === 'bankCampaign' ? (
        <BankCampaignModal
          isModalVisible={isFocused && !isLeaving}
          onModalClose={() => setIsLeaving(true)}
          onModalHide={close}
        />
      ) : null}
    </>
  );
});
