import { useState } from 'react';
import { useQueryClient } from '@tanstack/react-query';
import { ScrollView } from 'react-native';
import type { Voucher, VoucherReference } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { AppText } from '@/ui/text/AppText';
import { moneyEntriesQuery } from './moneyEntries';
import { MoneyEntryList } from './MoneyEntryRows';

/** Whether the server has refused to enter money that is in the books: a colleague may have been quicker. */
export const isEnteredAlready = (error: unknown) =>
  error instanceof Error && error.message === 'SERVER_ENTERED_ALREADY';

/**
 * Asks before money is entered in the books once more, and shows as what it is there. `ask` tells whether there is anything
 * to ask; then `enter` waits for the user, and gets the vouchers that the new one stands beside. The caller draws
 * `question`.
 */
export function useSecondEntry(reference: VoucherReference | undefined) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const companyId = businessStore.selectedBusinessId;
  const [asked, setAsked] = useState<{ entries: Voucher[]; enter: (besides: string[]) => void }>();
  const close = () => setAsked(undefined);

  const ask = async (enter: (besides: string[]) => void): Promise<boolean> => {
    if (!reference || !businessStore.hasAuthority('GET_REPORTS')) return false;
    // What can't be read now is asked when it is saved.
    const found = await client.fetchQuery(moneyEntriesQuery(companyId, reference)).catch(() => undefined);
    if (!found?.entries.length) return false;
    setAsked({ entries: found.entries, enter });
    return true;
  };

  const question = asked ? (
    <ConfirmModal
      onModalClose={close}
      alertTitle={t('ENTER_ONCE_MORE_QUESTION')}
      cancelButtonText={t('cancel')}
      actionButtonText={t('ENTER_ONCE_MORE')}
      handleConfirm={() => {
        close();
        asked.enter(asked.entries.map(({ _id }) => _id));
      }}
    >
      <AppText style={{ marginBottom: 12, fontSize: 12 }}>{t('ENTERED_ALREADY_HELPER')}</AppText>
      <ScrollView style={{ flexGrow: 0, maxHeight: 240 }}>
        <MoneyEntryList entries={asked.entries} onOpen={close} />
      </ScrollView>
    </ConfirmModal>
  ) : null;
  return { ask, question };
}
