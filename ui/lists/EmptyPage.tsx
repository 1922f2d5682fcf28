import type { ComponentProps } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { EmptyList } from './EmptyList';
import { noItemsFoundPicture, noItemsPicture } from './noItemsPicture';

interface EmptyPageProps extends Omit<ComponentProps<typeof EmptyList>, 'imageSource' | 'isFullWidth'> {
  /** There are rows, but the question leaves none of them. */
  isFiltered?: boolean;
  /** Offered when there are rows. */
  onRemoveFilters?: () => void;
  /** A button to add a record lies over the page, which must not hide the texts. */
  hasAddButton?: boolean;
}

/** What stands on a page whose list is empty. */
export const EmptyPage = observer(function EmptyPage({
  isFiltered,
  onRemoveFilters,
  hasAddButton,
  ...texts
}: EmptyPageProps) {
  const { t } = useTranslation();
  return (
    <View style={{ alignSelf: 'stretch', alignItems: 'center', paddingVertical: 16 }}>
      <EmptyList
        isFullWidth={!hasAddButton}
        imageSource={isFiltered ? noItemsFoundPicture() : noItemsPicture()}
        {...texts}
      />
      {isFiltered && onRemoveFilters ? (
        <TextButton
          title={t('REMOVE_ALL_FILTERS')}
          titleStyle={{ color: preferencesStore.NEWCOLORS.errorRed }}
          onPress={onRemoveFilters}
        />
      ) : null}
    </View>
  );
});
