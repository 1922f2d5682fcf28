import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Keyboard, View } from 'react-native';
import type { CustomerComment } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { mayTakeBack } from '@/core/stores/mayTakeBack';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { TeamNotice } from '@/features/business/shared/TeamNotice';
import type { PageOfClient, ShownClient } from '@/features/customers/shared/useClientDetails';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { EmptyList } from '@/ui/lists/EmptyList';
import { useRefresh } from '@/ui/lists/useRefresh';
import { Palette } from '@/ui/look/Palette';
import { LeaveQuestion } from '@/ui/pages/LeaveQuestion';
import { CollapsibleFlatList } from '@/ui/tabs/CollapsibleFlatList';
import { Loading } from '@/ui/waiting/Loading';
import { NoteCard } from './NoteCard';
import { useClientNotes } from './useClientNotes';

interface ClientNotesTabProps extends Pick<
  PageOfClient,
  'isLoadingClient' | 'fetchCustomerDetail' | 'onChangeCustomer'
> {
  clientData: ShownClient;
  /** Why the person couldn't be loaded. */
  failure: string | undefined;
}

/** What colleagues have written about a person, and a field to write more. */
export const ClientNotesTab = observer(function ClientNotesTab({
  clientData,
  isLoadingClient,
  failure,
  ...page
}: ClientNotesTabProps) {
  const { t } = useTranslation();
  const staff = useStaffListWithStates(businessStore.selectedBusinessId);
  const { notes, isSaving, isDeleting, handleSaveComment, handleCommentDelete } = useClientNotes(clientData, page);
  const { refreshing, onRefresh } = useRefresh(page.fetchCustomerDetail);
  const isMissing = !clientData.comments && !clientData.isDraft;
  const mayWrite = businessStore.hasAuthority('UPDATE_ALL_CUSTOMER');
  const emptyText = clientData.isDraft ? 'NOTES_AFTER_SAVING' : mayWrite ? undefined : 'nothingToShow';
  /** Those of colleagues are for whoever may delete the person too. */
  const mayDelete = (note: CustomerComment) => mayWrite && mayTakeBack(note, 'DELETE_ALL_CUSTOMER');

  return (
    <CollapsibleFlatList
      data={notes}
      keyExtractor={({ id }) => id}
      extraData={[staff.staffList, staff.isLoading, isDeleting]}
      isLoading={isMissing && isLoadingClient}
      hasFailed={isMissing && failure !== undefined}
      failure={failure}
      onRetry={() => void page.fetchCustomerDetail()}
      refreshing={refreshing || staff.isLoading}
      onRefresh={() => void onRefresh()}
      ListHeaderComponent={
        clientData.isDraft ? undefined : (
          <>
            {mayWrite ? <NoteEntry isSaving={isSaving} onSave={handleSaveComment} /> : null}
            {notes.length ? <TeamNotice /> : null}
          </>
        )
      }
      emptyState={emptyText && <EmptyList title={t(emptyText)} />}
      renderItem={({ item }) => (
        <NoteCard
          note={item}
          author={staff.nameOf(item.creatorId)}
          isDeleting={isDeleting}
          onDelete={
            mayDelete(item)
              ? () => {
                  Keyboard.dismiss();
                  return handleCommentDelete(item.id);
                }
              : undefined
          }
        />
      )}
      contentContainerStyle={{ gap: 16, padding: 16 }}
    />
  );
});

interface NoteEntryProps {
  isSaving: boolean;
  onSave: (text: string, onSaved: () => void) => void;
}

const NoteEntry = observer(function NoteEntry({ isSaving, onSave }: NoteEntryProps) {
  const { t } = useTranslation();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const [text, setText] = useState('');
  const isFilled = text !== '';
  const fill = isDarkmode ? Palette.primary : Palette.neutralBlack;
  return (
    <View style={{ gap: 16 }}>
      <FloatingLabelInput
        placeholder={t('NOTE')}
        multiline
        autoCorrect={false}
        autoComplete="off"
        value={text}
        onChangeText={setText}
        style={{ minHeight: 145 }}
      />
      <LeaveQuestion isAsked={text.trim() !== ''} isSaving={isSaving} />
      {isSaving ? (
        <Loading small height={48} style={{ borderRadius: 10, backgroundColor: Palette.neutralBlack }} />
      ) : (
        <IconTitleButton
          icon="plus-square"
          title={t('ADD')}
          fill={isFilled ? fill : NEWCOLORS.neutralLighter}
          ink={isFilled && isDarkmode ? Palette.neutralDarkest : 'white'}
          disabled={!isFilled}
          // The ground is muted already: fainter still, the title could not be read.
          style={!isFilled && { opacity: 1 }}
          onPress={() => {
            Keyboard.dismiss();
            onSave(text, () => setText((typed) => (typed === text ? '' : typed)));
          }}
        />
      )}
    </View>
  );
});
