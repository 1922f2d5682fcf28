import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { DeliveryListRoutes } from '@/features/deliveries/deliveryListRoutes';
import { useDeliveryNotes } from '@/features/deliveries/shared/deliveryQueries';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { useOnReturn } from '@/ui/pages/useOnReturn';
import { DeliveryNotesCard } from './DeliveryNotesCard';

/** What was sent to the customers of the selected business, the newest first. */
const DeliveryNotesScreen = observer(function DeliveryNotesScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<DeliveryListRoutes, 'DeliveryNotesScreen'>>();
  const { listProps, refetch } = useDeliveryNotes(businessStore.selectedBusinessId);
  /** There were deliveries before the user pulled the list. */
  const [hadNotes, setHadNotes] = useState(false);
  const startAgain = () => {
    setHadNotes(false);
    void refetch();
  };
  useOnReturn(() => setHadNotes(false));
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('DELIVERY_NOTE')}
      hasFlatlist
      footer={
        businessStore.hasAuthority('CREATE_INVOICE') ? (
          <View style={{ padding: 16 }}>
            <PrimaryButton
              title={t('CREATE_DELIVERY_NOTE')}
              onPress={() => navigation.navigate('DeliveryNoteStack', { screen: 'SelectInvoiceForDeliveryNoteScreen' })}
            />
          </View>
        ) : null
      }
    >
      <List
        key={params?.madeAt}
        {...listProps}
        onRefresh={() => {
          setHadNotes(hadNotes || listProps.data.length > 0);
          void listProps.onRefresh();
        }}
        skeleton={<RecordSkeleton />}
        renderItem={({ item }) => <DeliveryNotesCard note={item} navigation={navigation} />}
        contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
        emptyState={
          <EmptyPage
            isFiltered={hadNotes}
            onRemoveFilters={startAgain}
            title={t(hadNotes ? 'NO_DELIVERY_NOTE_FOUND' : 'NO_DELIVERY_NOTE_CREATED')}
            title2={t('ADD_DELIVERY_NOTE_DESCRIPTION')}
          />
        }
      />
    </ScreenContainer>
  );
});

export default screenOfBusiness('DELIVERY_NOTE', DeliveryNotesScreen);
