import type { ComponentProps, ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import type { ScrollViewProps } from 'react-native';
import { FloatingAddButton, useCollapse } from '@/ui/buttons/FloatingAddButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { DocumentToolbar } from './DocumentToolbar';
import { useDocumentFilters, type DocumentListState } from './useDocumentFilters';

/** What the rows of the page show, and how they change it. */
export type ListedDocuments<Filters extends { state: string }> = Pick<
  DocumentListState<Filters>,
  'question' | 'handleStateSelect' | 'handlePullToRefresh'
> & { onScroll?: ScrollViewProps['onScroll'] };

/** A way on, with its name already translated. */
interface Way {
  title: string;
  open: () => void;
}

interface DocumentListPageProps<Filters extends { state: string }> extends Omit<
  ComponentProps<typeof DocumentToolbar<Filters>>,
  'list'
> {
  title: string;
  searchField: keyof Filters & string;
  renderRows: (rows: ListedDocuments<Filters>) => ReactNode;
  archive?: Way;
  /** Left out where the user may not add any. */
  add?: Way | false;
}

/** The page of a list of documents, with what narrows and orders it. */
export const DocumentListPage = observer(function DocumentListPage<Filters extends { state: string }>({
  title,
  searchField,
  renderRows,
  archive,
  add,
  ...toolbar
}: DocumentListPageProps<Filters>) {
  const navigation = useNavigation<AppNavigation>();
  const { isCollapsed, onScroll } = useCollapse();
  const list = useDocumentFilters(toolbar.defaults, searchField);
  const { question, handleStateSelect, handlePullToRefresh } = list;
  return (
    <ScreenContainer
      navigation={navigation}
      title={title}
      hasSecondBtn={archive !== undefined}
      secondBtnIcon="archive"
      secondBtnLabel={archive?.title}
      secondBtnPress={archive?.open}
      hasFlatlist
    >
      <DocumentToolbar list={list} {...toolbar} />
      {renderRows({ question, handleStateSelect, handlePullToRefresh, onScroll: add ? onScroll : undefined })}
      {add ? <FloatingAddButton title={add.title} isCollapsed={isCollapsed} onPress={add.open} /> : null}
    </ScreenContainer>
  );
});
