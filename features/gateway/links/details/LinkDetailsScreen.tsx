import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { LinkRoutes } from '@/features/gateway/links/linkRoutes';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { PageTabs } from '@/ui/tabs/PageTabs';
import { Loading } from '@/ui/waiting/Loading';
import { LinkDetailsActionModal } from './LinkDetailsActionModal';
import { LinkSummary } from './LinkSummary';
import { PaymentLinkInfo } from './PaymentLinkInfo';
import { PaymentLinkTransactions } from './PaymentLinkTransactions';
import { useLinkDetails } from './useLinkDetails';

const tabs = ['INFORMATION', 'TRANSACTIONS'] as const;

/** One payment link: its address, what it has brought, what it says and who has paid. */
export default observer(function LinkDetailsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<LinkRoutes>>();
  const { params } = useRoute<RouteProp<LinkRoutes, 'LinkDetailsScreen'>>();
  const { linkData, failure, fetchPaymentLinkDetails } = useLinkDetails(params.linkData);
  const [tab, setTab] = useState<(typeof tabs)[number]>('INFORMATION');
  const [isManaging, setIsManaging] = useState(false);

  const selectTab = (name: typeof tab) => {
    setTab(name);
    // Loads the totals above the list again, so that they match it.
    if (name === 'TRANSACTIONS') void fetchPaymentLinkDetails();
  };
  const handleEdit = () => {
    if (!linkData) return;
    const { type } = linkData;
    if (type === 'PAYMENT') navigation.navigate('PaymentLinkScreen01', { linkData, isEditing: true, type });
    else navigation.navigate('GeneratePaymentLinkScreen01', { linkData, isEditing: true, type });
  };

  const header = { navigation, title: t('PAYMENT_LINK_DETAILS') };
  if (!linkData) {
    return (
      <ScreenContainer {...header}>
        {failure ? <LoadFailed failure={failure} onRetry={() => void fetchPaymentLinkDetails()} /> : <Loading />}
      </ScreenContainer>
    );
  }
  return (
    <>
      <ScreenContainer
        {...header}
        hasSecondBtn
        secondBtnIcon="dots-vertical"
        secondBtnLabel={t('MANAGE_PAYMENT_LINK')}
        secondBtnPress={() => setIsManaging(true)}
        footer={
          businessStore.role === 'MANAGER' && tab === 'INFORMATION' ? (
            <ButtonRow style={{ padding: 16 }}>
              <SecondaryButton title={t('edit')} onPress={handleEdit} />
              <PrimaryButton
                title={t('SHARE')}
                onPress={() => navigation.navigate('SharePaymentUrlScreen', { linkData })}
              />
            </ButtonRow>
          ) : null
        }
      >
        <LinkSummary linkData={linkData} />
        <PageTabs tabs={tabs} activeName={tab} onSelect={selectTab} />
        {tab === 'INFORMATION' ? (
          <PaymentLinkInfo linkData={linkData} />
        ) : (
          <PaymentLinkTransactions linkData={linkData} />
        )}
      </ScreenContainer>
      <LinkDetailsActionModal
        linkData={linkData}
        isModalVisible={isManaging}
        setIsModalVisible={setIsManaging}
        fetchPaymentLinkDetails={fetchPaymentLinkDetails}
      />
    </>
  );
});
