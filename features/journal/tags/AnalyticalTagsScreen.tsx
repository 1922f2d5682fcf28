import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { JournalRoutes } from '@/features/journal/journalRoutes';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { tagDefinitionKeys, useTagDefinitionsFromStore } from './tagDefinitionQueries';
import { TagDialogs, type OpenDialog, type TagRow } from './TagDialogs';
import { TagDefinitionRow, TagValueRow } from './tagRows';

/** The tags of the selected business, each with its values. */
export default observer(function AnalyticalTagsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<JournalRoutes>>();
  const { tagDefinitions, isLoading, hasFailed, error, refetch } = useTagDefinitionsFromStore();
  const [selected, setSelected] = useState<TagRow>();
  const [dialog, setDialog] = useState<OpenDialog>();
  const openMenu = (row: TagRow) => () => {
    setSelected(row);
    setDialog('menu');
  };

  const rows = tagDefinitions.flatMap((tagDefinition): TagRow[] => [
    { tagDefinition },
    ...(tagDefinition.tagValues ?? []).map((tagValue) => ({ tagDefinition, tagValue })),
  ]);
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('ANALYTICAL_TAGS')}
      hasFlatlist
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t('CREATE_TAG')} onPress={() => navigation.navigate('CreateTagDefinitionScreen')} />
        </View>
      }
    >
      <List
        data={rows}
        newRowsOf={tagDefinitionKeys.list(businessStore.selectedBusinessId)}
        keyExtractor={({ tagDefinition, tagValue }) => (tagValue ?? tagDefinition)._id}
        isLoading={isLoading}
        hasFailed={hasFailed}
        failure={error?.message}
        onRetry={() => void refetch()}
        renderItem={({ item }) =>
          item.tagValue ? (
            <TagValueRow tagValue={item.tagValue} onMenuPress={openMenu(item)} />
          ) : (
            <TagDefinitionRow tagDefinition={item.tagDefinition} onMenuPress={openMenu(item)} />
          )
        }
        contentContainerStyle={{ flexGrow: 1, paddingHorizontal: 16, paddingBottom: 16 }}
        emptyState={<EmptyPage title={t('nothingToShow')} />}
      />
      {selected ? <TagDialogs {...selected} dialog={dialog} setDialog={setDialog} /> : null}
    </ScreenContainer>
  );
});
