import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { getTerminals } from '@/api/gateway';
import { paymentGatewayList } from '@/api/payments';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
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

/** Names the cards, accounts and gateways to which customers go on paying once the person who has entered them is gone. */
export const StayingWaysToPay = observer(function StayingWaysToPay({ userId }: { userId: string }) {
  const { t } = useTranslation();
  const { data = [] } = useWaysToPay(businessStore.selectedBusinessId);
  const names = data.filter(({ enteredBy }) => enteredBy === userId).map(({ name }) => name);
  return <NamesNote before={t('WAYS_TO_PAY_STAY')} names={names} />;
});
