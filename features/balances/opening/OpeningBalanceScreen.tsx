/*
 * Shows the opening balance of the selected year and leads it from editing to saving. Editing
 * begins by writing a draft, which the forms for the single kinds then change. Saving sends the
 * draft's lines as a voucher, and resetting removes the draft and loads the opening again. A
 * closed year has no footer, so neither can be started there. The forms and dialogs share one
 * state that names the open window, and the changes run through one busy flag.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { VoucherItem } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { yearsBefore } from '@/features/accounting/shared/years/yearsBefore';
import { ownersPercentTotal } from '@/features/treasury/shared/ownerShares';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { useOpeningBalance, useSaveOpeningVoucher } from './openingBalanceQueries';
import { readOpeningDraft, removeOpeningDraft, writeOpeningDraft } from './openingDraft';
import { OpeningKindForm } from './openingForms';
import { OpeningFromAnotherYearModal } from './OpeningFromAnotherYearModal';
import { isSameOpening, layOpeningChanges, linesOfKind, openingKinds, type OpeningKind } from './openingLines';
import { OpeningOwnersEquityModal } from './OpeningOwnersEquityModal';
import { OpeningSections } from './OpeningSections';
import { OwnersNotValid } from './OwnersNotValid';

/**
 * What can lie over the screen: the form of a kind or one of three dialogs. As a single value
 * holds it, two can't be open together.
 */
type Window = OpeningKind | 'save' | 'reset' | 'anotherYear';

/** What a business owns and owes as a financial year begins. */
export default observer(function OpeningBalanceScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const companyId = businessStore.selectedBusinessId;
  const { selectedFY, yearSelector, isLoadingYears, isClosed, hasClosingFailed } = useScreenYear({
    isForEntries: true,
  });
  // Empty while no year is selected. Together with the company it also keys the form of a kind, so
  // that a change of either starts that form afresh.
  const fyId = selectedFY?._id ?? '';
  // Undefined for the earliest year, which then gets neither the button for taking over another
  // year nor its dialog.
  const yearBefore = selectedFY && yearsBefore(businessStore.financialYears, selectedFY).at(0);
  const opening = useOpeningBalance(companyId, fyId, isClosed);
  const { owners, isDraft, lines, accounts, failure, reload, setOpening } = opening;
  const saveOpeningVoucher = useSaveOpeningVoucher(companyId, selectedFY);
  const { isBusy, run } = useBusy();
  const [open, setOpen] = useState<Window>();
  const close = () => setOpen(undefined);

  /** Resolves with false after a refusal: the user can try again. */
  const save = async (...content: Parameters<typeof saveOpeningVoucher>): Promise<boolean> => {
    try {
      const voucher = await saveOpeningVoucher(...content);
      // With a voucher in the answer the screen can show it at once and drop the draft. Without
      // one, the result has to be loaded.
      if (voucher) setOpening({ voucher, draft: null });
      else void reload();
      ToastIt(t('SUCCESSFUL'));
      return true;
    } catch (error) {
      toastMutationCatchError(error, ToastItAlert, t, 'problem');
      // Only this one message is treated as a possible success. After any other error the false
      // result keeps the confirmation open.
      if ((error as Error).message !== 'MAY_HAVE_BEEN_SAVED') return false;
      // It may have been saved: the next try then has to replace it.
      void reload();
      return true;
    }
  };

  const handleSaveOpeningBalance = () =>
    run(async () => {
      // With no lines there is nothing to send, so the dialog closes without writing a draft or a
      // voucher.
      if (lines.length === 0) {
        close();
        return;
      }
      // What the year before has left can be saved as it is.
      const draft =
        (await readOpeningDraft(companyId, fyId)) ?? (await writeOpeningDraft(companyId, fyId, lines, lines));
      // Splits off the lines the draft started from, as they serve for comparison and are not part
      // of what is saved. A draft that has none is treated as begun from an empty opening.
      const { begunWith = [], ...content } = draft;
      // Decides what to save once the newest lines are known. If they still equal those the draft
      // began with, the draft's lines go in unchanged. If they differ, layOpeningChanges works
      // from the newest lines, so it needs the starting point as well as the draft to tell what
      // the user changed.
      const lay = (newest: VoucherItem[]) =>
        isSameOpening(newest, begunWith)
          ? content.voucherItems
          : layOpeningChanges(newest, { begunWith, ...content }, { owners, accounts });
      // Closes after a success and also when the voucher may have been saved, since save resolves
      // with true for both.
      if (await save(content, lay)) close();
    });

  const handleEnableEdit = () =>
    run(async () => {
      // The present lines are passed twice, as content and as starting point, so a new draft holds
      // no changes yet.
      const { voucherItems } = await writeOpeningDraft(companyId, fyId, lines, lines);
      setOpening({ draft: voucherItems });
    });

  const handleClearDraft = () =>
    run(async () => {
      // The draft has to be gone before the reload, or the reload could bring it back. The dialog
      // closes last and so shows its waiting state until the saved opening is there.
      await removeOpeningDraft(companyId, fyId);
      await reload();
      close();
    });

  const isLoading = opening.isLoading || isLoadingYears;
  const isShown = !isLoading && !failure && !hasClosingFailed;
  // Without any year, the selector of years offers to load them.
  const hasValidOwners = ownersPercentTotal(owners) === 100 || (!selectedFY && yearSelector !== null);
  // Waits for isShown, because owners that haven't loaded yet would not add up to 100 either.
  // Shares of 60 and 40 pass, while 60 and 30 make 90 and lead to the other page. The return
  // stands below the hooks, which must run in the same order on each render.
  if (isShown && !hasValidOwners) return <OwnersNotValid navigation={navigation} />;

  // Without a draft the only choice is to begin editing. Resetting and saving appear once there is
  // one.
  const footer = (
    <ButtonRow style={{ padding: 16 }}>
      {isDraft ? <SecondaryButton title={t('RESET')} onPress={() => setOpen('reset')} /> : null}
      {isDraft ? (
        <PrimaryButton title={t('save')} onPress={() => setOpen('save')} />
      ) : (
        <PrimaryButton title={t('edit')} onPress={() => void handleEnableEdit()} />
      )}
    </ButtonRow>
  );
  return (
    <>
      <ScreenContainer
        navigation={navigation}
        title={isShown && isDraft ? `${t('OPENING_BALANCE')} (${t('DRAFT')})` : t('OPENING_BALANCE')}
        style={{ gap: 16 }}
        footer={isShown && selectedFY && !isClosed ? footer : null}
      >
        {isLoading ? <Loading /> : yearSelector}
        {failure && !isLoading && !hasClosingFailed ? (
          <LoadFailed isInset failure={failure} onRetry={() => void reload()} />
        ) : null}
        {isShown && selectedFY ? (
          <>
            {isDraft && yearBefore ? (
              <SecondaryButton
                title={t('SET_OPENING_BALANCE_FROM_ANOTHER_YEAR')}
                onPress={() => setOpen('anotherYear')}
              />
            ) : null}
            <OpeningSections lines={lines} accounts={accounts} isDraft={isDraft} onOpen={setOpen} />
          </>
        ) : null}
      </ScreenContainer>
      {open === 'owner' ? (
        <OpeningOwnersEquityModal
          onClose={close}
          ownersList={owners}
          openingOwners={linesOfKind(lines, 'owner', accounts).items}
        />
      ) : null}
      {selectedFY && open && open in openingKinds && open !== 'owner' ? (
        <OpeningKindForm
          setIsModalVisible={close}
          key={`${companyId}/${fyId}`}
          kind={open as Exclude<OpeningKind, 'owner'>}
          openingBalance={lines}
          setOpeningBalance={(draft) => setOpening({ draft })}
          ownersList={owners}
          selectedFY={selectedFY}
          accounts={accounts}
        />
      ) : null}
      <ConfirmModal
        isModalVisible={open === 'save'}
        onModalClose={close}
        modalMessage={t('SAVE_OPENING_BALANCE_CONFIRM')}
        actionButtonText={t('save')}
        cancelButtonText={t('cancel')}
        confirmBg={preferencesStore.NEWCOLORS.minor}
        titleStyle={{ color: preferencesStore.NEWCOLORS.major }}
        isLoading={isBusy}
        handleConfirm={() => void handleSaveOpeningBalance()}
      />
      <ConfirmModal
        isModalVisible={open === 'reset'}
        onModalClose={close}
        modalMessage={t('RESET_DRAFT_CONFIRM')}
        actionButtonText={t('OK')}
        cancelButtonText={t('cancel')}
        isLoading={isBusy}
        handleConfirm={() => void handleClearDraft()}
      />
      {selectedFY && yearBefore ? (
        <OpeningFromAnotherYearModal
          // It remembers in what the two years differ.
          key={fyId}
          isModalVisible={open === 'anotherYear'}
          onModalClose={close}
          selectedFY={selectedFY}
          yearBefore={yearBefore}
          handleSaveOpeningBalance={async (voucher) => {
            // The voucher comes ready from the server, so no function for laying changes over
            // newer lines goes with it. The result is not looked at, as the reload follows either
            // way.
            await save(voucher);
            await reload();
          }}
        />
      ) : null}
    </>
  );
});
