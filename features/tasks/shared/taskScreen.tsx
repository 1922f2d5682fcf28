import type { ComponentType } from 'react';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FirstBusinessPage } from '@/features/business/shared/FirstBusinessPage';

/** A screen about the tasks of the selected business. It begins anew with another one. */
export const taskScreen = (Screen: ComponentType) =>
  observer(function TaskScreen() {
    const { t } = useTranslation();
    const { hasSelectedBusiness, selectedBusinessId } = businessStore;
    return hasSelectedBusiness ? (
      <Screen key={selectedBusinessId} />
    ) : (
      <FirstBusinessPage title={t('TASK_MANAGEMENT')} />
    );
  });
