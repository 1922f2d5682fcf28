/*
 * Lists the reasons, writes the tapped one to a draft and goes back to the form, which reads it
 * from there. The route's `transferType` tells which draft that is, so one screen serves both
 * kinds.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TransactionReasonList } from '@/features/transfers/shared/TransactionReasonList';
import { write } from '@/features/transfers/shared/transferKinds';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { bankSession } from '@/session/bankSession';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

/** What a transfer from a deposit is for. */
export default observer(function ExternalTransferReasonScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const { params } = useRoute<RouteProp<TransferRoutes, 'ExternalTransferReasonScreen'>>();
  // Anything but 'internal' means the external draft, a route opened without params included.
  const draft = params?.transferType === 'internal' ? 'internalTransferData' : 'externalTransferData';
  return (
    <ScreenContainer navigation={navigation} title={t('REASON')} noBack hasFlatlist>
      <TransactionReasonList
        selectedReason={bankSession.state[draft]}
        handleSelectReason={({ code, description }) => {
          // Code and title are written together: the form checks `reasonCode` to enable its button
          // but shows `reasonTitle`.
          write(draft, { reasonCode: code, reasonTitle: description });
          navigation.goBack();
        }}
      />
    </ScreenContainer>
  );
});
