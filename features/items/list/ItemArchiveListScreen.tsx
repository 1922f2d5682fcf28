/*
 * Lists the archived items of the selected business, with the toolbar and rows that the list of
 * current items uses too. The state from useItemFilters joins them: the toolbar gets all of it,
 * the rows get its question and restart. Pressing a row opens the item's details, and the second
 * header button opens the help page over the list.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { settings } from '@/core/settings';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { ItemRoutes } from '@/features/items/itemRoutes';
import type { ItemRecord } from '@/features/items/shared/itemRecord';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { HelpWebPageSheet } from './HelpWebPageSheet';
import { ItemRows } from './ItemRows';
import { ItemsToolbar } from './ItemsToolbar';
import { useItemFilters } from './useItemFilters';

/** What the selected business no longer sells. Each item's page brings it back. */
const ItemArchiveListScreen = observer(function ItemArchiveListScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ItemRoutes>>();
  const [isHelpVisible, setIsHelpVisible] = useState(false);
  const list = useItemFilters();
  // The whole record travels as the route param, so the details screen is given the item itself
  // and not just an id.
  const openItem = useLatestCallback((itemData: ItemRecord) => navigation.navigate('ItemDetailsScreen', { itemData }));
  // With isArchived, the rows leave out drafts and the add button. Since no selectUseCase is
  // passed, they draw no chips either.
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('ITEMS_ARCHIVE')}
      hasSecondBtn
      secondBtnIcon="info"
      secondBtnLabel={t('ITEMS_HELP')}
      secondBtnPress={() => setIsHelpVisible(true)}
      hasFlatlist
    >
      <ItemsToolbar list={list} />
      <ItemRows {...list.question} isArchived restart={list.restart} openItem={openItem} />
      {isHelpVisible ? <HelpWebPageSheet setIsModalVisible={setIsHelpVisible} url={settings.itemsHelpPage} /> : null}
    </ScreenContainer>
  );
});

export default screenOfBusiness('ITEMS', ItemArchiveListScreen);
