import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getActiveIntegrations } from '@/api/openApi';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ownDirection } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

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
  if (!ending.length) return null;
  return (
    <View role="note" style={{ gap: 4, marginTop: 12 }}>
      <AppText style={{ fontSize: 12 }}>{t('ACCESSES_END_TOO')}</AppText>
      {ending.map(({ id, title }) => (
        <AppText key={id} style={{ fontSize: 14, fontWeight: '700' }}>
          {ownDirection(title)}
        </AppText>
      ))}
      <AppText style={{ fontSize: 12 }}>{t('ACCESSES_CAN_BE_MADE_ANEW')}</AppText>
    </View>
  );
});
