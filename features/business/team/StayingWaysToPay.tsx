import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { getCatalogList } from '@/api/catalogue';
import { getTerminals } from '@/api/gateway';
import { paymentGatewayList } from '@/api/payments';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { noteFields } from '@/core/stores/businessDefaults';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { payeesIn, readByAll } from '@/features/account/shared/proof/newPayee';
import { useStaffMember } from '@/features/business/shared/staffQueries';
import { leftToRightText } from '@/ui/look/leftToRight';
import { NamesNote } from './NamesNote';

/**
 * Where customers of a business pay to, with who has entered it, and the cards and accounts that its texts tell them, which
 * don't say who wrote them. Loaded each time somebody asks. The money of a shared gateway waits by itself once its deposit
 * is gone with a manager.
 */
export const useWaysToPay = (companyId: string) =>
  useQuery({
    queryKey: ['waysToPay', companyId],
    enabled: Boolean(companyId),
    queryFn: async () => {
      const [methods, terminals, catalogs] = await Promise.all([
        expectSuccess(paymentGatewayList(companyId)),
        expectSuccess(getTerminals(companyId)),
        expectSuccess(getCatalogList(companyId)),
      ]);
      const entered = [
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
      const { selectedBusinessSettings: settings, selectedBusiness: business } = businessStore;
      const texts = [
        ...noteFields.map((field) => settings[field]),
        ...readByAll.business.map((field) => business?.[field]),
        ...(settings.deliveryMethods ?? []).flatMap((way) => readByAll.deliveryMethod.map((field) => way[field])),
        ...(catalogs.data?.items ?? []).flatMap((catalog) => readByAll.catalogue.map((field) => catalog[field])),
        ...(methods.data ?? []).map(({ title }) => title),
        ...(terminals.data ?? []).flatMap((terminal) => readByAll.terminal.map((field) => terminal[field])),
      ];
      const inTexts = [...new Set(texts.flatMap((text) => payeesIn(text ?? '')))];
      return { entered, inTexts };
    },
    refetchOnMount: 'always',
    refetchOnWindowFocus: false,
  });

/** Names the cards, accounts and gateways to which customers go on paying once the person who has entered them is gone. */
export const StayingWaysToPay = observer(function StayingWaysToPay({ userId }: { userId: string }) {
  const { t } = useTranslation();
  const { selectedBusinessId } = businessStore;
  const { data: { entered, inTexts } = { entered: [], inTexts: [] } } = useWaysToPay(selectedBusinessId);
  const isManager = useStaffMember(selectedBusinessId, userId)?.role === 'MANAGER';
  const names = entered.filter(({ enteredBy }) => enteredBy === userId).map(({ name }) => name);
  return (
    <>
      <NamesNote before={t('WAYS_TO_PAY_STAY')} names={names} />
      {isManager ? <NamesNote before={t('ACCOUNTS_IN_TEXTS_STAY')} names={inTexts.map(leftToRightText)} /> : null}
    </>
  );
});
