import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { OwnerBox } from '@/features/transfers/forms/OwnerBox';
import { useCopiedNumber } from '@/features/transfers/forms/useCopiedNumber';
import { shownNumber } from '@/features/transfers/shared/destinationNumbers';
import { fullName } from '@/features/transfers/shared/receiptTexts';
import { transferAmountError, bareNumber, isPartnerIban } from '@/features/transfers/shared/transferRules';
import { useOwner } from '@/features/transfers/shared/useOwner';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import type { GroupTransferRow, TransferRoutes } from '@/features/transfers/transferRoutes';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { rialText } from '@/ui/amounts/RialAmountText';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { IconButton } from '@/ui/buttons/IconButton';
import { pressOnce } from '@/ui/look/heldPresses';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { IbanInput } from '@/ui/fields/IbanInput';
import { useMissingField } from '@/ui/fields/useMissingField';
import { List } from '@/ui/lists/List';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { LeaveQuestion } from '@/ui/pages/LeaveQuestion';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { sumOfRows } from './groupBatches';
import { GroupDestinationListModal } from './GroupDestinationListModal';
import { GroupTransferCard } from './GroupTransferCard';

/** The transfers that were added, and what is typed for the next one. */
const emptyGroup = { groups: [] as GroupTransferRow[], amount: '', number: '' };

/** The first step of a group transfer: who gets how much, one after the other. */
export default observer(function GroupTransferAmountsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const { type } = useRoute<RouteProp<TransferRoutes, 'GroupTransferAmountsScreen'>>().params;
  const isDeposit = type === 'INTERNAL';
  const numberType = isDeposit ? 'DEPOSIT' : 'IBAN';
  const [{ groups, amount, number }, change] = useStepInput(`GROUP_TRANSFER ${type}`, 1, emptyGroup);
  const setGroups = (rows: GroupTransferRow[]) => change({ groups: rows });
  const error = transferAmountError(amount);
  const { pointAt, errorOf } = useMissingField<'amount' | 'number'>('PLEASE_ENTER_VALID_VALUES');
  const fill = (entry: Partial<{ amount: string; number: string }>) => {
    pointAt();
    change(entry);
  };
  const setNumber = (typed: string) => fill({ number: typed });
  const [isChoosing, setIsChoosing] = useState(false);
  const { owner, isLoading, failure, forget } = useOwner(numberType, number);
  const hasNoNumber = bareNumber(number) === '';
  const isEmpty = hasNoNumber && !amount;
  const hasWholeRow = amount !== '' && !error && owner !== undefined;
  useCopiedNumber(numberType, hasNoNumber, setNumber);

  /** All rows with the one in the fields, or nothing when that can't be sent. */
  const handleAdd = (): GroupTransferRow[] | undefined => {
    const hasAmount = amount !== '' && !error;
    if (!hasAmount || !owner) {
      pointAt(hasAmount ? 'number' : 'amount');
      return undefined;
    }
    if (!isDeposit && isPartnerIban(number)) {
      ToastItAlert(t('USE_INTERNAL_TRANSFER_FOR_ORSANA_DEPOSITS'));
      return undefined;
    }
    const rows = [
      ...groups,
      {
        amount,
        ibanNumber: isDeposit ? '' : number,
        depositNumber: isDeposit ? number : '',
        ownerFirstName: owner.firstName,
        ownerLastName: owner.lastName,
      },
    ];
    setGroups(rows);
    fill({ amount: '', number: '' });
    return rows;
  };
  const takeBack = (row: GroupTransferRow) => {
    // Adds the typed transfer first, so that it isn't lost.
    const rows = isEmpty ? groups : handleAdd();
    if (!rows) return;
    setGroups(rows.filter((one) => one !== row));
    fill({ amount: row.amount, number: row.ibanNumber || row.depositNumber });
  };
  const handleNext = () => {
    const rows = isEmpty ? groups : handleAdd();
    if (rows) {
      navigation.navigate('GroupTransferDetailsScreen', { type, groups: rows, sumOfGroups: sumOfRows(rows) });
    }
  };

  const field = {
    value: number,
    onChangeText: setNumber,
    placeholder: t(isDeposit ? 'DESTINATION_DEPOSIT' : 'DESTINATION_IBAN'),
    ...errorOf('number'),
    ...(failure && { hasError: true, errorText: failure }),
    containerStyle: { marginTop: 0 },
  };
  return (
    <>
      <StepFrame
        title={t('GROUP_TRANSFER')}
        onCancel={() => navigation.navigate('Tabs', { screen: 'BankStack' })}
        hasFlatlist
        step={1}
        steps={2}
        footer={
          groups.length ? (
            <View style={{ flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 }}>
              <AppText>{`${t('COUNT')}: ${groups.length}`}</AppText>
              <AppText style={{ fontWeight: '700' }}>{`${t('TOTAL')}: ${rialText(sumOfRows(groups))}`}</AppText>
            </View>
          ) : null
        }
        isNextOff={isEmpty && !groups.length}
        isBusy={isLoading}
        isHeld={false}
        onNext={handleNext}
      >
        <List
          data={groups}
          keyExtractor={(_, index) => String(index)}
          contentContainerStyle={{ gap: 12, padding: 16 }}
          ListHeaderComponent={
            <View style={{ gap: 16 }}>
              <FormattedAmountInput
                value={amount}
                onChangeText={(typed) => fill({ amount: typed })}
                placeholder={t('TRANSFER_AMOUNT')}
                currency={RIAL}
                {...errorOf('amount')}
                {...(error && { hasError: true, errorText: t(error) })}
                autoComplete="off"
                autoCorrect={false}
                containerStyle={{ marginTop: 0 }}
              />
              {isDeposit ? (
                <FloatingLabelInput
                  {...field}
                  keyboardType="number-pad"
                  autoComplete="off"
                  autoCorrect={false}
                  helperText={owner?.name}
                />
              ) : (
                <IbanInput {...field} onClear={forget} />
              )}
              {!isDeposit && (owner || isLoading) ? <OwnerBox type="IBAN" number={number} owner={owner} /> : null}
              <ButtonRow>
                <SecondaryButton title={t('CONTACT_BOOK')} onPress={() => setIsChoosing(true)} />
                <SecondaryButton
                  title={t('ADD')}
                  deactive={isEmpty}
                  isLoading={isLoading}
                  onPress={() => void handleAdd()}
                />
              </ButtonRow>
            </View>
          }
          renderItem={({ item }) => {
            const ownerName = fullName(item.ownerFirstName, item.ownerLastName);
            return (
              <GroupTransferCard
                amount={item.amount}
                accountNumber={item.ibanNumber || item.depositNumber}
                isDeposit={isDeposit}
                ownerName={ownerName}
                actions={
                  <View style={{ flexDirection: 'row' }}>
                    <IconButton
                      icon="edit"
                      label={`${t('edit')}, ${ownerName}`}
                      onPress={() => pressOnce(() => takeBack(item))}
                    />
                    <IconButton
                      icon="delete"
                      label={`${t('delete')}, ${ownerName}`}
                      onPress={() => setGroups(groups.filter((one) => one !== item))}
                    />
                  </View>
                }
              />
            );
          }}
          emptyState={<View />}
        />
      </StepFrame>
      <LeaveQuestion isAsked={groups.length > 0 || hasWholeRow} />
      <GroupDestinationListModal
        isModalVisible={isChoosing}
        setIsModalVisible={setIsChoosing}
        type={numberType}
        chosen={number}
        setSelectedDestination={(destination) => setNumber(shownNumber(destination))}
      />
    </>
  );
});
