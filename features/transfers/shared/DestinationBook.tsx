import { useState, type ReactElement } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DestinationAccount } from '@/api/bankTransfers';
import { copyText } from '@/core/platform/copyText';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { SearchInput } from '@/ui/fields/SearchInput';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { RecordList } from '@/ui/lists/RecordList';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { DestinationListItem } from './DestinationListItem';
import { shownNumber, type Destination } from './destinationNumbers';
import { isSameNumber } from './transferRules';
import type { DestinationBookState } from './useDestinationBook';

interface DestinationBookProps {
  book: DestinationBookState;
  /** Chooses a destination; without it the book is only looked after. */
  onChoose?: (destination: Destination) => void;
  /** The number that is marked as chosen. */
  chosen?: string;
  /** Stands above the search box and scrolls with the rows. */
  header?: ReactElement;
  /** Runs before the page opens that changes a title: what lies over the screen closes first. */
  onLeave?: () => void;
}

/** The destinations of one type: to search, to choose from, and to look after. */
export const DestinationBook = observer(function DestinationBook({
  book,
  onChoose,
  chosen,
  header,
  onLeave,
}: DestinationBookProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const { all, shown, term, setTerm, isLoading, isRefetching, failure, showAll, remove } = book;
  /** The destination of the open menu or question. Kept while they close. */
  const [subject, setSubject] = useState<Destination>();
  const [open, setOpen] = useState<'actions' | 'question'>();
  const { isBusy, run } = useBusy();
  const close = () => setOpen(undefined);

  const copyAccountNumber = async () => {
    if (subject && (await copyText(shownNumber(subject)))) ToastIt(t('COPIED'));
  };
  const edit = () => {
    onLeave?.();
    navigation.navigate('DestinationEditScreen', { destinationData: subject as DestinationAccount });
  };
  const handleDeleteDestination = () =>
    run(async () => {
      const reply = await remove(subject?._id ?? '');
      if (reply?.success) close();
      else ToastItAlert(t(reply?.message || 'problem'));
    });

  return (
    <>
      <RecordList
        question={[book.type]}
        data={shown}
        extraData={chosen}
        keyExtractor={({ _id, accountNumber }) => _id ?? accountNumber}
        keyboardShouldPersistTaps="handled"
        isLoading={isLoading}
        skeletonCount={3}
        hasFailed={failure !== undefined}
        failure={failure}
        onRetry={() => void showAll()}
        refreshing={isRefetching}
        onRefresh={() => void showAll()}
        ListHeaderComponent={
          <View style={{ gap: 16, paddingBottom: 12 }}>
            {header}
            {all.length ? (
              <SearchInput
                value={term}
                onChangeText={setTerm}
                placeholder={t('search')}
                accessibilityLabel={t('search')}
                automatedSearch
                handleClose={() => setTerm('')}
              />
            ) : null}
          </View>
        }
        renderItem={({ item }) => (
          <DestinationListItem
            destinationData={item}
            isSelected={isSameNumber(item.accountNumber, chosen)}
            onPress={onChoose && (() => onChoose(item))}
            onPressActions={() => {
              setSubject(item);
              setOpen('actions');
            }}
          />
        )}
        emptyState={
          <EmptyPage
            isFiltered={all.length > 0}
            title={t(all.length ? 'NO_DESTINATION_FOUND' : 'NO_DESTINATION_ADDED')}
          />
        }
      />
      {open === 'actions' ? (
        <ActionSheet
          onClose={close}
          title={subject?.ownerName ?? ''}
          actions={[
            { label: t('COPY'), icon: 'copy', onPress: () => void copyAccountNumber() },
            { label: t('edit'), icon: 'edit', onPress: edit },
            {
              label: t('delete'),
              icon: 'delete',
              isDangerous: true,
              staysOpen: true,
              onPress: () => setOpen('question'),
            },
          ]}
        />
      ) : null}
      <ConfirmModal
        isModalVisible={open === 'question'}
        onModalClose={close}
        alertTitle={t('DELETE_DESTINATION')}
        modalMessage={t('DELETE_DESTINATION_ALERT')}
        actionButtonText={t('delete')}
        cancelButtonText={t('cancel')}
        isLoading={isBusy}
        handleConfirm={() => void handleDeleteDestination()}
      />
    </>
  );
});
