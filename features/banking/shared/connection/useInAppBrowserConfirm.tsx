import { useRef, useState } from 'react';
import { canHostAuthSession } from '@/core/platform/authSession';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

/**
 * Asks before a page opens outside of the app, where none can be opened over it. `ensureInAppBrowser` tells whether to go
 * on, and the caller draws `inAppBrowserModal`.
 */
export function useInAppBrowserConfirm() {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const [isAsking, setIsAsking] = useState(false);
  const answer = useRef<(mayOpen: boolean) => void>(undefined);

  const ensureInAppBrowser = async (): Promise<boolean> => {
    if (await canHostAuthSession()) return true;
    setIsAsking(true);
    return new Promise((resolve) => (answer.current = resolve));
  };
  const settle = (mayOpen: boolean) => {
    setIsAsking(false);
    answer.current?.(mayOpen);
  };

  const inAppBrowserModal = (
    <ConfirmModal
      isModalVisible={isAsking}
      onModalClose={() => settle(false)}
      alertTitle={t('BROWSER_FALLBACK_TITLE')}
      modalMessage={t('BROWSER_FALLBACK_MESSAGE')}
      cancelButtonText={t('cancel')}
      actionButtonText={t('continue')}
      confirmBg={minor}
      titleStyle={{ color: major }}
      handleConfirm={() => settle(true)}
    />
  );
  return { ensureInAppBrowser, inAppBrowserModal };
}
