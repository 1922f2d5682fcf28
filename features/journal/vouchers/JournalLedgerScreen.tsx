import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Voucher } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { useAdTraceScreenTracking } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { JournalEntryCard } from '@/features/accounting/shared/vouchers/JournalEntryCard';
import { useVoucherPieces } from '@/features/accounting/shared/vouchers/useVoucherPieces';
import type { JournalRoutes } from '@/features/journal/journalRoutes';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { RecordList } from '@/ui/lists/RecordList';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { DeleteVoucherModal } from './DeleteVoucherModal';
import { JournalEntryActionMenu } from './JournalEntryActionMenu';
import { useVoucherList } from './useVoucherList';

const SCREEN_TOKEN = 'y5kr7c';

/** The vouchers of a financial year. */
export default observer(function JournalLedgerScreen() {
  useAdTraceScreenTracking(SCREEN_TOKEN);
  return <Vouchers key={businessStore.selectedBusinessId} />;
});

const Vouchers = observer(function Vouchers() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<JournalRoutes>>();
  const { params } = useRoute<RouteProp<JournalRoutes, 'JournalLedgerScreen'>>();
  const { selectedFY, coaJson, rows, isFiltered, renew, listProps, toolbar } = useVoucherList({
    startId: params?.fyId,
  });
  const pieces = useVoucherPieces(rows);
  const [selectedEntry, setSelectedEntry] = useState<Voucher>();
  const [isActionModalVisible, setIsActionModalVisible] = useState(false);
  const [isDeleteModalVisible, setIsDeleteModalVisible] = useState(false);
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('JOURNAL_LEDGER')}
      hasFlatlist
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t(rows.length || isFiltered ? 'CREATE_NEW_JOURNAL_ENTRY' : 'ADD_JOURNAL_ENTRY')}
            onPress={() => navigation.navigate('AddJournalEntryScreen')}
          />
        </View>
      }
    >
      {toolbar}
      <RecordList
        {...listProps}
        {...pieces}
        extraData={coaJson}
        renderItem={({ item }) => (
          <JournalEntryCard
            {...item}
            coaJson={coaJson}
            selectedFY={selectedFY}
            setSelectedEntry={setSelectedEntry}
            setIsActionModalVisible={setIsActionModalVisible}
          />
        )}
      />
      {selectedEntry ? (
        <>
          <JournalEntryActionMenu
            isModalVisible={isActionModalVisible}
            setIsModalVisible={setIsActionModalVisible}
            selectedEntry={selectedEntry}
            selectedFY={selectedFY}
            setIsDeleteModalVisible={setIsDeleteModalVisible}
            onApprove={() => void renew()}
          />
          {isDeleteModalVisible ? (
            <DeleteVoucherModal
              onClose={() => setIsDeleteModalVisible(false)}
              voucher={selectedEntry}
              onDelete={renew}
            />
          ) : null}
        </>
      ) : null}
    </ScreenContainer>
  );
});
