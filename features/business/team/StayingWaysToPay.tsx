import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { getCatalogList } from '@/api/catalogue';
import { getTerminals } from '@/api/gateway';
import { paymentGatewayList } from '@/api/payments';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { noteFields } from '@/core/stores/businessDefaults';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { accountsIn, readByAll } from '@/features/account/shared/proof/newPayee';
import { useStaffMember } from '@/features/business/shared/staffQueries';
import { leftToRightText } from '@/ui/look/leftToRight';
import { NamesNote } from './NamesNote';

/**
 * Where customers of a business pay to, with who has entered it, loaded each time somebody asks. The money of a shared
 * gateway waits by itself once its deposit is gone with a manager.
 */
export const useWaysToPay = (companyId: string) =>
  useQuery({
    queryKey: ['waysToPay', companyId],
    enabled: Boolean(companyId),
    queryFn: async () => {
      const [methods, terminals] = await Promise.all([
        expectSuccess(paymentGatewayList(companyId)),
        expectSuccess(getTerminals(companyId)),
      ]);
      return [
        ...(methods.data ?? [])
          .filter(({ active }) => active !== false)
          .map(({ enteredBy, title, cardNumber, accountNumber, iban }) => ({
            enteredBy,
            name: `${title} ${leftToRightText(cardNumber || accountNumber || iban)}`,
          })),
        ...(terminals.data ?? [])
          .filter(({ type, enabled }) => type !== 'SHARED' && enabled)
          .map(({ enteredBy, title }) => ({ enteredBy, name: title })),
      ];
    },
    refetchOnMount: 'always',
    refetchOnWindowFocus: false,
  });

/** The cards and accounts that the business names in its notes and catalogues, which say nothing of who wrote them. */
const useAccountsInTexts = (companyId: string) =>
  useQuery({
    queryKey: ['accountsInTexts', companyId],
    enabled: Boolean(companyId),
    queryFn: async () => {
      const { data } = await expectSuccess(getCatalogList(companyId));
      const { selectedBusinessSettings: settings } = businessStore;
      const texts = [
        ...noteFields.map((field) => settings[field]),
        ...(data?.items ?? []).flatMap((catalog) => readByAll.catalogue.map((field) => catalog[field])),
      ];
      return [...new Set(texts.flatMap((text) => accountsIn(text ?? '')))].map(leftToRightText);
    },
    refetchOnMount: 'always',
    refetchOnWindowFocus: false,
  });

/** Names the cards, accounts and gateways to which customers go on paying once the person who has entered them is gone. */
export const StayingWaysToPay = observer(function StayingWaysToPay({ userId }: { userId: string }) {
  const { t } = useTranslation();
  const { data = [] } = useWaysToPay(businessStore.selectedBusinessId);
  const { data: inTexts = [] } = useAccountsInTexts(businessStore.selectedBusinessId);
  const isManager = useStaffMember(businessStore.selectedBusinessId, userId)?.role === 'MANAGER';
  const names = data.filter(({ enteredBy }) => enteredBy === userId).map(({ name }) => name);
  return (
    <>
      <NamesNote before={t('WAYS_TO_PAY_STAY')} names={names} />
      {isManager ? <NamesNote before={t('ACCOUNTS_IN_TEXTS_STAY')} names={inTexts} /> : null}
    </>
  );
});
