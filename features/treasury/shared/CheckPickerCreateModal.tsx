import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { Check } from '@/api/checks';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLongForm } from '@/core/useLongForm';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { useWindowQuestion } from '@/ui/pages/LeaveQuestion';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { CheckForm } from './CheckForm';
import { emptyCheck, isCheckValid, type CheckFormValue } from './newCheck';
import { useCreateCheck } from './useCreateCheck';

/** What is known of a cheque that has just been saved. */
export type SavedCheck = Pick<Check, '_id' | 'accCode' | 'number' | 'customerDisplayName' | 'type' | 'amount'>;

export interface NewCheckDefaults {
  customerId?: string;
  /** The customer's code in the books. */
  defaultCustomerAccCode?: string | number;
  /** The amount of the payment that the cheque is for. The user can't change it. */
  paymentFlowLockedAmount?: number;
  /** The name of the payment's other side. The user can't change it. */
  paymentFlowLockedCounterpartyLabel?: string;
}

interface CheckPickerCreateModalProps extends NewCheckDefaults {
  setIsModalVisible: (isVisible: boolean) => void;
  onModalClose?: () => void;
  /** The cheque is then of this type. */
  defaultType: Check['type'];
  /** Gets nothing when the server has not told of the cheque. */
  onSaved: (check: SavedCheck | null) => void;
}

/** Enters a new cheque over the page that needs one. */
export const CheckPickerCreateModal = whileOpen(function CheckPickerCreateModal({
  setIsModalVisible,
  onModalClose,
  defaultType,
  customerId = '',
  defaultCustomerAccCode,
  paymentFlowLockedAmount,
  paymentFlowLockedCounterpartyLabel,
  onSaved,
}: CheckPickerCreateModalProps) {
  const { t } = useTranslation();
  const companyId = businessStore.selectedBusinessId;
  const {
    formState: check,
    updateFormState,
    hasInput,
  } = useLongForm<CheckFormValue>({
    ...emptyCheck(companyId, defaultType),
    customerId,
    customerDisplayName: paymentFlowLockedCounterpartyLabel ?? '',
    customerAccCode: defaultCustomerAccCode,
    amount: String(paymentFlowLockedAmount ?? ''),
    givenAmount: paymentFlowLockedAmount,
  });
  const { isBusy, run } = useBusy();
  const createCheck = useCreateCheck();
  const [title] = useState(() => `${t('ADD_CHECK')} - ${t(defaultType)}`);

  const hide = () => {
    setIsModalVisible(false);
    onModalClose?.();
  };
  const { close, question } = useWindowQuestion(hasInput, hide, isBusy);

  const handleSave = () =>
    run(async (isHere) => {
      const reply = await createCheck(check, companyId);
      if (!reply || !isHere()) return;
      const { itemInfo } = reply;
      onSaved(
        itemInfo
          ? {
              _id: itemInfo._id,
              accCode: itemInfo.accCode,
              number: itemInfo.number,
              customerDisplayName: itemInfo.customerDisplayName,
              type: check.type,
              amount: Number(check.amount),
            }
          : null,
      );
      hide();
    });

  return (
    <BottomSheetModal
      hasCloseBtn
      hasOwnScroll
      fixedHeight
      modalHeight="85%"
      label={title}
      onModalClose={close}
      style={{ padding: 16, paddingTop: 20 }}
    >
      <AppText
        accessibilityRole="header"
        numberOfLines={1}
        style={{ marginEnd: 40, paddingBottom: 4, fontSize: 16, fontWeight: '500' }}
      >
        {title}
      </AppText>
      <ScrollView keyboardShouldPersistTaps="handled" style={{ flex: 1 }} contentContainerStyle={{ paddingBottom: 16 }}>
        <CheckForm
          mode="create"
          value={check}
          onChange={updateFormState}
          typeLocked
          counterpartyReadOnlyLabel={paymentFlowLockedCounterpartyLabel || undefined}
          amountLockedFromPayment={paymentFlowLockedAmount !== undefined}
        />
      </ScrollView>
      <View style={{ minHeight: 64, justifyContent: 'center', paddingVertical: 8 }}>
        {isBusy ? (
          <Loading small />
        ) : (
          <PrimaryButton title={t('create')} deactive={!isCheckValid(check)} onPress={() => void handleSave()} />
        )}
      </View>
      {question}
    </BottomSheetModal>
  );
});
