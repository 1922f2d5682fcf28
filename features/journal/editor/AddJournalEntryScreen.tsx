import { useCallback, useRef, useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View, type FlatList } from 'react-native';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { OutsideYearNote } from '@/features/accounting/shared/years/OutsideYearNote';
import type { JournalRoutes } from '@/features/journal/journalRoutes';
import { NewBankAccountContext } from '@/features/registers/newBankAccount';
import { FloatingAddButton, useCollapse } from '@/ui/buttons/FloatingAddButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { DateField } from '@/ui/dates/DateField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AttachmentUploader } from '@/ui/files/AttachmentUploader';
import { List } from '@/ui/lists/List';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { LeaveQuestion, leaveUnasked } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { useFormKey } from '@/ui/pages/useFormKey';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { AnalyticalTagSelectModal } from './AnalyticalTagSelectModal';
import { JournalEntryLineRow } from './JournalEntryLineRow';
import { useVoucherForm, useVoucherStart, type VoucherStart, type VoucherWay } from './useVoucherForm';
import { emptyVoucherLine, type VoucherFormLine } from './voucherForm';
import { VoucherFooter } from './VoucherFooter';

type Params = JournalRoutes['AddJournalEntryScreen'] | JournalRoutes['EditJournalEntryScreen'];

function wayOf(params: Params): VoucherWay {
  if (!params) return { mode: 'create' };
  if ('isFromBank' in params) return { mode: 'bank', ...params };
  return { mode: 'mode' in params ? params.mode : 'edit', entryData: params.entryData };
}

/** Writes a voucher by hand: a new one, a copy, one for a line of a bank statement, or one that is there. */
export default observer(function AddJournalEntryScreen() {
  const { params } = useRoute<RouteProp<JournalRoutes, 'AddJournalEntryScreen' | 'EditJournalEntryScreen'>>();
  return <VoucherEditor key={useFormKey(params)} way={wayOf(params)} />;
});

const VoucherEditor = observer(function VoucherEditor({ way }: { way: VoucherWay }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { start, failure, retry, newBankAccount, ...rest } = useVoucherStart(way);
  const isEdit = way.mode === 'edit';
  const frame = { navigation, title: t(isEdit ? 'EDIT_JOURNAL_ENTRY' : 'ADD_JOURNAL_ENTRY') };
  if (start && !(isEdit && start.voucher?.locked)) {
    return (
      <NewBankAccountContext.Provider value={newBankAccount}>
        <VoucherFormPage {...frame} {...rest} way={way} start={start} />
      </NewBankAccountContext.Provider>
    );
  }
  return (
    <ScreenContainer
      {...frame}
      footer={
        start ? (
          <View style={{ padding: 16 }}>
            <SecondaryButton title={t('cancel')} onPress={() => navigation.goBack()} />
          </View>
        ) : null
      }
    >
      {start ? (
        <View style={{ flex: 1, justifyContent: 'center' }}>
          <AppText style={{ textAlign: 'center' }}>{t('VOUCHER_EDIT_PAGE_LOCKED')}</AppText>
        </View>
      ) : failure ? (
        <LoadFailed failure={failure} onRetry={retry} />
      ) : (
        <Loading />
      )}
    </ScreenContainer>
  );
});

interface VoucherFormPageProps extends Pick<
  ReturnType<typeof useVoucherStart>,
  'selectedFY' | 'readFYId' | 'yearSelector' | 'isClosed' | 'link'
> {
  navigation: AppNavigation;
  title: string;
  way: VoucherWay;
  start: VoucherStart;
}

const SCROLL_DELAY_MS = 100;
/** The end of a long voucher moves on as its lines are drawn. */
const LONG_SCROLL_DELAYS_MS = [SCROLL_DELAY_MS, 300, 600];
/** The lines drawn at first, as a voucher that closes or opens a year may have thousands. */
const DRAWN_LINES = 20;

const VoucherFormPage = observer(function VoucherFormPage({
  navigation,
  title,
  way,
  start,
  selectedFY,
  readFYId,
  yearSelector,
  isClosed,
  link,
}: VoucherFormPageProps) {
  const { t } = useTranslation();
  const voucher = useVoucherForm(way, start, { selectedFY, readFYId, isClosed, link });
  const { form, updateFormState, isSaving, hasUnsaved } = voucher;
  const { isCollapsed, onScroll } = useCollapse();
  const list = useRef<FlatList<VoucherFormLine>>(null);
  const [newLine, setNewLine] = useState<number>();
  const [taggedLine, setTaggedLine] = useState<VoucherFormLine>();
  const { lines } = form;

  const setLine = useCallback(
    (line: VoucherFormLine) => {
      // Reset, so that a row that is scrolled back into view doesn't take the focus again.
      setNewLine(undefined);
      updateFormState((before) => ({ lines: before.lines.map((one) => (one.key === line.key ? line : one)) }));
    },
    [updateFormState],
  );
  const addLine = () => {
    const line = emptyVoucherLine();
    setNewLine(line.key);
    updateFormState({ lines: [...lines, line] });
    const isLong = lines.length >= DRAWN_LINES;
    for (const delay of isLong ? LONG_SCROLL_DELAYS_MS : [SCROLL_DELAY_MS]) {
      setTimeout(() => list.current?.scrollToEnd({ animated: !isLong }), delay);
    }
  };

  return (
    <ScreenContainer
      navigation={navigation}
      title={title}
      isHeld={isSaving}
      hasFlatlist
      fabButton={<FloatingAddButton title={t('ADD_ROW')} isCollapsed={isCollapsed} onPress={addLine} />}
      footer={
        <VoucherFooter
          voucher={voucher}
          saveTitle={t(way.mode === 'edit' ? 'update' : 'create')}
          onCancel={() => leaveUnasked(() => navigation.goBack())}
        />
      }
    >
      <List
        ref={list}
        data={lines}
        extraData={[newLine, selectedFY?._id]}
        initialNumToRender={DRAWN_LINES}
        keyExtractor={({ key }) => String(key)}
        // Keeps the field that is being typed in when it is scrolled out of view.
        removeClippedSubviews={false}
        renderScrollComponent={(props) => <KeyboardAwareScrollView {...props} bottomOffset={16} />}
        onScroll={onScroll}
        contentContainerStyle={{ paddingHorizontal: 16 }}
        ListHeaderComponentStyle={{ paddingTop: 16 }}
        // Room for the button that floats over the list.
        ListFooterComponentStyle={{ paddingBottom: 96 }}
        ListHeaderComponent={
          <>
            {yearSelector}
            <DateField
              title={t('date')}
              value={form.createDate}
              shouldNotNull
              setDatePicked={(createDate) => updateFormState({ createDate: createDate ?? form.createDate })}
            />
            <OutsideYearNote date={form.createDate} year={selectedFY} />
            <FloatingLabelInput
              placeholder={`${t('VOUCHER_NUMBER')} (${t('OPTIONAL')})`}
              keyboardType="numeric"
              value={form.manualNumber}
              onChangeText={(manualNumber) => updateFormState({ manualNumber })}
            />
            <FloatingLabelInput
              multiline
              numberOfLines={3}
              required
              placeholder={t('description')}
              value={form.description}
              onChangeText={(description) => updateFormState({ description })}
            />
            <SwitchRow
              title={t('REVIEW_REQUIRED')}
              helperText={t('REVIEW_REQUIRED_HELPER')}
              value={form.reviewRequired}
              onValueChange={(reviewRequired) => updateFormState({ reviewRequired })}
            />
          </>
        }
        renderItem={({ item: line, index }) => (
          <JournalEntryLineRow
            viValues={line}
            setViValues={setLine}
            rowIndex={index}
            handleDeleteRow={() => updateFormState({ lines: lines.filter((one) => one !== line) })}
            selectedFY={selectedFY}
            onSelectTags={() => setTaggedLine(line)}
            isFocusedByParent={line.key === newLine}
          />
        )}
        ListFooterComponent={
          <>
            <SwitchRow
              title={t('HAS_ATTACHMENTS')}
              value={form.hasAttachments}
              onValueChange={(hasAttachments) => updateFormState({ hasAttachments })}
            />
            {form.hasAttachments ? (
              <AttachmentUploader
                attachments={form.newFiles}
                setAttachments={(newFiles) => updateFormState({ newFiles })}
                currentAttachments={form.attachments}
                setCurrentAttachments={(attachments) => updateFormState({ attachments })}
                attachmentTitle={t('WEB_ATTACHMENTS')}
                uploadTitle={t('UPLOAD_INVOICE_ATTACHMENTS')}
                style={{ marginTop: 16 }}
              />
            ) : null}
          </>
        }
      />
      <LeaveQuestion isAsked={hasUnsaved} isHeld={isSaving} />
      {voucher.question}
      {taggedLine ? (
        <AnalyticalTagSelectModal
          selectedTags={taggedLine.analyticalTags}
          onSave={(analyticalTags) => {
            setLine({ ...taggedLine, analyticalTags });
            setTaggedLine(undefined);
          }}
          onModalClose={() => setTaggedLine(undefined)}
        />
      ) : null}
    </ScreenContainer>
  );
});
