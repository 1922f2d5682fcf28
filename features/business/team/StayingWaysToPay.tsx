import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { getCatalogList } from '@/api/catalogue';
import { getTerminals } from '@/api/gateway';
import { getCompanyLatestRequest } from '@/api/gatewayRequests';
import { paymentGatewayList } from '@/api/payments';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { noteFields } from '@/core/stores/businessDefaults';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { newPayeesIn, readByAll } from '@/features/account/shared/proof/newPayee';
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
      const [methods, terminals, catalogs, application] = await Promise.all([
        expectSuccess(paymentGatewayList(companyId)),
        expectSuccess(getTerminals(companyId)),
        expectSuccess(getCatalogList(companyId)),
        // Refused where there is none.
        getCompanyLatestRequest(companyId),
      ]);
      const { enteredBy: applicant, bankInformation } = application?.data ?? {};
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
        ...(bankInformation ? [bankInformation] : []).map(({ title = '', ibanNumber = '' }) => ({
          enteredBy: applicant,
          name: `${title} ${leftToRightText(ibanNumber)}`,
        })),
      ];
      const { selectedBusinessSettings: settings, selectedBusiness: business } = businessStore;
      const catalogues = catalogs.data?.items ?? [];
      const inTexts = [
        newPayeesIn(undefined, settings, noteFields),
        newPayeesIn(undefined, business ?? {}, readByAll.business),
        ...(settings.deliveryMethods ?? []).map((way) => newPayeesIn(undefined, way, readByAll.deliveryMethod)),
        ...catalogues.map((catalog) => newPayeesIn(undefined, catalog, readByAll.catalogue)),
        ...catalogues.flatMap(({ slideItems = [] }) =>
          slideItems.map((slide) => newPayeesIn(undefined, slide, readByAll.slideLink)),
        ),
        ...(methods.data ?? []).map((method) => newPayeesIn(undefined, method, ['title'])),
        ...(terminals.data ?? []).map((terminal) => newPayeesIn(undefined, terminal, readByAll.terminal)),
      ];
      return { entered, inTexts: [...new Set(inTexts.flat())] };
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
