import type { ComponentType } from 'react';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AddBusinessFirst } from './AddBusinessFirst';

/**
 * A screen about the selected business. It begins anew with another one, whose people, items and groups are others; a
 * user without any business is invited to create one.
 */
export const screenOfBusiness = (title: TextKey, Screen: ComponentType) =>
  observer(function ScreenOfBusiness() {
    const { t } = useTranslation();
    const { businessData, selectedBusinessId } = businessStore;
    return businessData.length ? <Screen key={selectedBusinessId} /> : <AddBusinessFirst title={t(title)} />;
  });
