import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { FormModalPage } from './FormModalPage';
import { AppText } from '@/ui/text/AppText';

interface FilterPageProps {
  onClose: () => void;
  /** Another title than "filters", already translated. */
  title?: string;
  /** Removes all filters; left out while there are none. */
  onClear?: () => void;
  /** Something that was typed can't be searched for. */
  hasErrors?: boolean;
  onApply: () => void;
  children: ReactNode;
}

/** The page on which the filters of a list are set. They count once they are applied. */
export const FilterPage = observer(function FilterPage({
  onClose,
  title,
  onClear,
  hasErrors,
  onApply,
  children,
}: FilterPageProps) {
  const { t } = useTranslation();
  const heading = title ?? t('filters');
  const { errorRed, neutralBody } = preferencesStore.NEWCOLORS;
  return (
    <FormModalPage
      onClose={onClose}
      title={heading}
      header={
        <View
          style={{
            minHeight: 58,
            flexDirection: 'row',
            alignItems: 'center',
            gap: 8,
            paddingHorizontal: 16,
            backgroundColor: neutralBody,
          }}
        >
          <View style={{ flex: 1 }} />
          <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '900' }}>
            {heading}
          </AppText>
          <View style={{ flex: 1, alignItems: 'flex-end' }}>
            {onClear ? (
              <TextButton
                title={t('REMOVE_ALL_FILTERS')}
                titleStyle={{ fontSize: 12, color: errorRed }}
                onPress={onClear}
              />
            ) : null}
          </View>
        </View>
      }
      saveTitle={t('apply')}
      deactive={hasErrors}
      isSaving={false}
      onSave={onApply}
    >
      {children}
    </FormModalPage>
  );
});
