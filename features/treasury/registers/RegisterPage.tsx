import type { ReactElement } from 'react';
import type { QueryKey } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { EmptyList } from '@/ui/lists/EmptyList';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { useRefresh } from '@/ui/lists/useRefresh';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Loading } from '@/ui/waiting/Loading';

interface RegisterPageProps<Row> {
  navigation: AppNavigation;
  /** Already translated, as all texts here. */
  title: string;
  register: { queryKey: QueryKey; records?: Row[]; isFetching: boolean; error: Error | null };
  /** Runs each time the user comes back, too. */
  reload: () => unknown;
  renderRow: (record: Row) => ReactElement;
  /** In place of the picture of an empty list. */
  emptyText?: string;
  createTitle: string;
  /** Left out when nothing can be added. */
  onCreate?: () => void;
}

/** The list of a register, with the button that adds a record. Each load takes its place until it has ended. */
export const RegisterPage = observer(function RegisterPage<Row extends { _id: string }>({
  navigation,
  title,
  register: { queryKey, records, isFetching, error },
  reload,
  renderRow,
  emptyText,
  createTitle,
  onCreate,
}: RegisterPageProps<Row>) {
  const { t } = useTranslation();
  const refresh = useRefresh(reload);
  return (
    <ScreenContainer
      navigation={navigation}
      title={title}
      hasFlatlist
      footer={
        onCreate ? (
          <View style={{ padding: 16 }}>
            <PrimaryButton title={createTitle} onPress={onCreate} />
          </View>
        ) : null
      }
    >
      {isFetching ? (
        <Loading />
      ) : (
        <List
          data={records}
          newRowsOf={queryKey}
          keyExtractor={({ _id }) => _id}
          hasFailed={error !== null}
          failure={error?.message}
          onRetry={() => void reload()}
          {...refresh}
          renderItem={({ item }) => renderRow(item)}
          contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
          emptyState={
            emptyText ? (
              <View style={{ flex: 1, justifyContent: 'center' }}>
                <EmptyList title={emptyText} />
              </View>
            ) : (
              <EmptyPage title={t('nothingToShow')} />
            )
          }
        />
      )}
    </ScreenContainer>
  );
});
