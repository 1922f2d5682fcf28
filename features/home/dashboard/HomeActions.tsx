/*
 * Connects the quick action tiles with the sheets that they open. A tile calls one of the openers
 * passed to it, the opener stores a sheet's name, and the modal that compares itself with that
 * name becomes visible. Which sheet a user gets is decided in HomeQuickActions, from the selected
 * business and the role; this component just keeps the result.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CreateBusinessModal } from '@/features/business/shared/CreateBusinessModal';
import { NoAccessModal } from '@/features/home/prompts/NoAccessModal';
import { ReportsModal } from '@/features/home/prompts/ReportsModal';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { HomeQuickActions } from './HomeQuickActions';

/** What a quick action opens over the screen. */
type HomeSheet = 'reports' | 'comingSoon' | 'noAccess' | 'createBusiness';

/** The quick actions, and the sheets in which some of them end. */
export const HomeActions = observer(function HomeActions({ navigation }: { navigation: AppNavigation }) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  // One name in place of four flags, so no two sheets can be asked for at the same time. Undefined
  // means that none is open.
  const [sheet, setSheet] = useState<HomeSheet>();
  // Makes a boolean setter for one sheet, the shape that the tiles and some of the modals expect.
  // show('reports')(true) stores 'reports', and show('reports')(false) stores undefined.
  const show = (name: HomeSheet) => (isShown: boolean) => setSheet(isShown ? name : undefined);
  return (
    <>
      <HomeQuickActions
        navigation={navigation}
        setShowReportsModal={show('reports')}
        setShowComingSoonModal={show('comingSoon')}
        setIsNoAccessModalVisible={show('noAccess')}
        setShowBusinessCreateModal={show('createBusiness')}
      />
      <ReportsModal isModalVisible={sheet === 'reports'} setIsModalVisible={show('reports')} />
      <NoAccessModal isModalVisible={sheet === 'noAccess'} setIsModalVisible={show('noAccess')} />
      <ConfirmModal
        isModalVisible={sheet === 'comingSoon'}
        onModalClose={() => setSheet(undefined)}
        alertTitle={t('COMING_SOON')}
        modalMessage={t('AREA_COMING_SOON')}
        actionButtonText={t('GOT_IT')}
        handleConfirm={() => setSheet(undefined)}
        confirmBg={minor}
        titleStyle={{ color: major }}
      />
      <CreateBusinessModal
        isModalVisible={sheet === 'createBusiness'}
        onModalClose={() => setSheet(undefined)}
        onSuccess={() => setSheet(undefined)}
      />
    </>
  );
});
