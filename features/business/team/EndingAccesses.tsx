import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { getActiveIntegrations } from '@/api/openApi';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { NamesNote } from './NamesNote';

/** The accesses of other programs to a business, loaded each time somebody asks. */
export const useAccesses = (companyId: string) =>
  useQuery({
    queryKey: ['accessesToEnd', companyId],
    enabled: Boolean(companyId),
    queryFn: async () => (await expectSuccess(getActiveIntegrations(companyId))).permissions ?? [],
    refetchOnMount: 'always',
    refetchOnWindowFocus: false,
  });

/** Names the programs that lose their access to the selected business with the person who has let them in. */
export const EndingAccesses = observer(function EndingAccesses({ userId }: { userId: string }) {
  const { t } = useTranslation();
  const { data = [] } = useAccesses(businessStore.selectedBusinessId);
  const ending = data.filter(({ creatorUserId, status }) => creatorUserId === userId && status === 'ENABLE');
  return (
    <NamesNote
      before={t('ACCESSES_END_TOO')}
      names={ending.map(({ title }) => title)}
      after={t('ACCESSES_CAN_BE_MADE_ANEW')}
    />
  );
});
