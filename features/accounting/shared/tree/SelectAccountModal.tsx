import { useMemo, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EmptyList } from '@/ui/lists/EmptyList';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { AccountSearchInput } from './AccountSearchInput';
import { AccountTree } from './AccountTree';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { whileOpen } from '@/ui/dialogs/whileOpen';

interface SelectAccountModalProps {
  onModalClose: () => void;
  /** Gets the account and the codes that lead to it, such as "1/1000/1100/1101". The caller closes the window. */
  handleAccountSelect: (apiSlug: string, account: CoaNode) => void;
}

interface AccountChoiceProps extends SelectAccountModalProps {
  coaJson: readonly CoaNode[];
  /** Offers only the accounts of this general type; all without it. */
  generalType?: string;
  isPending: boolean;
  /** What there is to say when there is no chart. */
  notice?: ReactNode;
}

function AccountChoice({
  onModalClose,
  handleAccountSelect,
  coaJson,
  generalType,
  isPending,
  notice,
}: AccountChoiceProps) {
  const { t } = useTranslation();
  const [searchTerm, setSearchTerm] = useState('');
  const generalTypes = useMemo(
    () => (generalType ? coaJson.filter(({ slug }) => slug === generalType) : coaJson),
    [coaJson, generalType],
  );
  return (
    <ModalPage hasFlatlist title={t('SELECT_ACCOUNT')} onClose={onModalClose}>
      {isPending ? (
        <Loading />
      ) : coaJson.length > 0 ? (
        <>
          <View style={{ paddingHorizontal: 16, paddingBottom: 8 }}>
            <AccountSearchInput searchTerm={searchTerm} setSearchTerm={setSearchTerm} />
          </View>
          <AccountTree
            generalTypes={generalTypes}
            searchTerm={searchTerm}
            // An owner who looks for "Rent" knows neither its group nor its side, which all expenses share.
            startsOpen={Boolean(generalType)}
            showsSide={!generalType}
            handleSelect={handleAccountSelect}
          />
        </>
      ) : (
        notice
      )}
    </ModalPage>
  );
}

/** Chooses among the accounts of one general type, in the selected year of the selected business. */
const choiceUnder = (generalType: string) =>
  whileOpen(function SelectAccount(props: SelectAccountModalProps) {
    const { t } = useTranslation();
    const { selectedBusinessId, selectedFYId } = businessStore;
    const { coaJson, isLoading, isError, refetch } = useCoaJsonData(selectedBusinessId, selectedFYId, {
      onError: ({ message }) => ToastItAlert(t(message || 'problem')),
    });
    const hasYear = Boolean(selectedBusinessId && selectedFYId);
    return (
      <AccountChoice
        {...props}
        coaJson={coaJson}
        generalType={generalType}
        isPending={isLoading}
        notice={
          isError ? (
            <LoadFailed onRetry={() => void refetch()} />
          ) : hasYear ? null : (
            <View style={{ padding: 16 }}>
              <EmptyList title={t('NO_DATA_FOUND')} />
            </View>
          )
        }
      />
    );
  });

/** What an expense was spent on. */
export const SelectAccountModal = choiceUnder('5');

/** What an income comes from. */
export const IncomeSelectAccountModal = choiceUnder('4');

interface VoucherLineSelectAccountModalProps extends SelectAccountModalProps {
  /** The chart of the voucher's year. */
  coaJson: readonly CoaNode[];
  isCoaPending?: boolean;
  /** Stands in the place of a chart that is missing. */
  notice?: ReactNode;
}

/** Any account, for the line of a voucher. */
export const VoucherLineSelectAccountModal = whileOpen(function VoucherLineSelectAccountModal({
  isCoaPending = false,
  ...props
}: VoucherLineSelectAccountModalProps) {
  return <AccountChoice {...props} isPending={isCoaPending} />;
});
