import { useState } from 'react';
import { useFocusEffect, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CompanyBill } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BillRoutes } from '@/features/bills/billRoutes';
import { addToBasket, isInBasket } from '@/features/bills/shared/basket';
import { BillCard } from '@/features/bills/shared/BillCard';
import { inquireBill, tellNothingToPay, type BillInquiryResult } from '@/features/bills/shared/billInquiry';
import { hasTerms } from '@/features/bills/shared/billKinds';
import { useSavedBills } from '@/features/bills/shared/useSavedBills';
import { List } from '@/ui/lists/List';
import { FormPage } from '@/ui/pages/frames/FormPage';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { useBusy } from '@/ui/waiting/useBusy';
import { BillInquiryResultModal } from './BillInquiryResultModal';

/** Adds one of the saved bills to those that are about to be paid. */
export default observer(function BillListScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BillRoutes>>();
  const basket = useRoute<RouteProp<BillRoutes, 'BillListScreen'>>().params?.bills ?? [];
  const { bills, isLoading, hasFailed, failure, load } = useSavedBills();
  const [selected, setSelected] = useState<CompanyBill>();
  const [result, setResult] = useState<BillInquiryResult>();
  const { isBusy, run } = useBusy();
  useFocusEffect(allowAndroidShare);

  const inquire = ({ billType, ...numbers }: CompanyBill) =>
    run(async (isHere) => {
      const found = await inquireBill(billType, numbers);
      if (!isHere()) return;
      if (!found.result) {
        tellNothingToPay(found);
        return;
      }
      // Which id a phone bill is paid by depends on its term.
      setResult(hasTerms(billType) ? { ...found.result, BillID: found.answer.BillID } : found.result);
    });

  return (
    <FormPage
      title={t('INQUIRE_N_PAY_BILL')}
      noBack
      hasFlatlist
      onSave={() => selected && void inquire(selected)}
      saveTitle={t('INQUIRE')}
      isSaving={isBusy}
      deactive={!selected}
    >
      <List
        data={bills}
        extraData={selected}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          <BillCard
            kind={item.billType}
            name={item.billName}
            billId={item.billId}
            isChosen={item._id === selected?._id}
            isInactive={isInBasket(basket, item.billId)}
            // The chosen bill can't change while its inquiry is under way.
            onPress={() => {
              if (!isBusy) setSelected(item);
            }}
          />
        )}
        isLoading={isLoading}
        hasFailed={hasFailed}
        failure={failure}
        onRetry={() => void load()}
        emptyState={<View />}
        contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
      />
      {result ? (
        <BillInquiryResultModal
          isList
          inquiryResult={result}
          onModalClose={() => setResult(undefined)}
          handlePay={(bill) => {
            navigation.navigate('BillsToPayScreen', { bills: addToBasket(basket, bill, result) });
            setResult(undefined);
          }}
        />
      ) : null}
    </FormPage>
  );
});
