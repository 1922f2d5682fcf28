import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { getCatalogList } from '@/api/catalogue';
import { filterSortEstimate } from '@/api/estimates';
import { getTerminals } from '@/api/gateway';
import { filterSortInvoice } from '@/api/invoices';
import { paymentGatewayList } from '@/api/payments';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { noteFields } from '@/core/stores/businessDefaults';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { cardsIn, payeesIn, readByAll } from '@/features/account/shared/proof/newPayee';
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
        ...(terminals.data ?? []).flatMap((terminal) => readByAll.terminal.map((field) => terminal[field])),
      ];
      const inTexts = [...new Set(texts.flatMap((text) => payeesIn(text ?? '')))];
      return { entered, inTexts };
    },
    refetchOnMount: 'always',
    refetchOnWindowFocus: false,
  });

/** The newest documents that are looked through: whoever is about to leave has written into these. */
const MOST = 200;

/**
 * Where open invoices and estimates ask to be paid, with their numbers. They keep the texts that were the usual ones when they
 * were issued, though a manager may have put those back since.
 */
export const usePayeesInDocuments = (companyId: string) =>
  useQuery({
    queryKey: ['payeesInDocuments', companyId],
    enabled: Boolean(companyId),
    queryFn: async () => {
      const [invoices, estimates] = await Promise.all([
        expectSuccess(filterSortInvoice(companyId, 0, '&state=UNPAID,PARTIAL_PAYMENT', MOST)),
        expectSuccess(filterSortEstimate(companyId, 0, '', MOST)),
      ]);
      const numbers = new Map<string, string[]>();
      const note = (number: string, payees: string[]) => {
        for (const payee of new Set(payees)) numbers.set(payee, [...(numbers.get(payee) ?? []), number]);
      };
      for (const { invoiceNumber, paymentDescription = '', termsAndConditions = '', notes = '' } of invoices.data ?? [])
        note(invoiceNumber, [...payeesIn(paymentDescription), ...payeesIn(termsAndConditions), ...cardsIn(notes)]);
      for (const { estimateNumber, termsAndConditions = '', notes = '' } of estimates.data ?? [])
        note(estimateNumber, [...payeesIn(termsAndConditions), ...cardsIn(notes)]);
      return numbers;
    },
    refetchOnMount: 'always',
    refetchOnWindowFocus: false,
  });

/** Names the cards, accounts and gateways to which customers go on paying once the person who has entered them is gone. */
export const StayingWaysToPay = observer(function StayingWaysToPay({ userId }: { userId: string }) {
  const { t } = useTranslation();
  const { selectedBusinessId } = businessStore;
  const { data: { entered, inTexts } = { entered: [], inTexts: [] } } = useWaysToPay(selectedBusinessId);
  const { data: numbers = new Map<string, string[]>() } = usePayeesInDocuments(selectedBusinessId);
  const isManager = useStaffMember(selectedBusinessId, userId)?.role === 'MANAGER';
  const names = entered.filter(({ enteredBy }) => enteredBy === userId).map(({ name }) => name);
  // Others write into single documents alone.
  const inDocuments = [...numbers.keys()].filter((payee) => !inTexts.includes(payee));
  const payees = isManager ? [...inTexts, ...inDocuments] : inDocuments;
  const withNumbers = (payee: string) => {
    const [first, second, ...more] = numbers.get(payee) ?? [];
    const places = [first, second, more.length > 0 && '…'].filter(Boolean).join(', ');
    return leftToRightText(payee) + (places && ` (${places})`);
  };
  return (
    <>
      <NamesNote before={t('WAYS_TO_PAY_STAY')} names={names} />
      <NamesNote before={t('ACCOUNTS_IN_TEXTS_STAY')} names={payees.map(withNumbers)} />
    </>
  );
});
