/*
 * Runs the first step of each kind of transfer from its entry in `transferKinds`, which supplies
 * the draft, the fields and the screens to open. Source, destination and reason are chosen on
 * other screens and come back through the session, which this observer reads while rendering. The
 * button waits until the draft is whole. `handleNext` then asks the kind for a fault, saves the
 * destination if that is wanted, and goes to the kind's next screen.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CardBean } from '@/api/bankCards';
import type { DepositBean } from '@/api/bankDeposits';
import { addDestinationToCompany } from '@/api/bankTransfers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { inGroups } from '@/features/banking/shared/numbers/bankNumbers';
import { useBalances } from '@/features/banking/shared/deposits/useBalances';
import { fullName } from '@/features/transfers/shared/receiptTexts';
import {
  transferKinds,
  write,
  type TransferField,
  type TransferKindName,
} from '@/features/transfers/shared/transferKinds';
import { transferAmountError } from '@/features/transfers/shared/transferRules';
import { useDraftsUntilLeft, useStepInput } from '@/features/banking/shared/orders/drafts';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { bankSession } from '@/session/bankSession';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CheckRow } from '@/ui/choices/CheckRow';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppIcon } from '@/ui/icons/AppIcon';
import { leftToRightText } from '@/ui/look/leftToRight';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { AccountBox } from './AccountBox';
import { AccountSign } from './AccountSign';
import { ChosenAccount } from './ChosenAccount';
import { ReasonField } from './ReasonField';

/**
 * Stands outside the component so that each render hands over the same object. Saving is on until
 * the user unticks it.
 */
const saving = { shouldSave: true };

/** The first step of a transfer: from where, to whom, how much and what for. */
export const TransferForm = observer(function TransferForm({ name }: { name: TransferKindName }) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const { isBusy, run } = useBusy();
  const kind = transferKinds[name];
  // The drafts live as long as this form does: opening a page to choose something keeps them,
  // leaving for another part of the app empties them.
  useDraftsUntilLeft(kind.drafts);
  const [{ shouldSave }, change] = useStepInput(kind.title, 1, saving);

  const draft: Record<string, unknown> & { amount: string } = bankSession.state[kind.draft];
  const textOf = (field: string) => (draft[field] as string | undefined) ?? '';
  const source = kind.source();
  const destination = kind.destination();
  const fields: readonly TransferField[] = kind.fields;
  // There is nothing to save without a destination, or when it is known to be saved already. This
  // decides both whether the checkbox is shown and whether a request is sent.
  const canSave = !draft.isSaved && destination.number !== '';
  const error = transferAmountError(draft.amount);
  // The reason counts only for kinds that have that field, and the comments are optional. An
  // amount such as '0' or '12.5' has an error and so keeps the button inactive.
  const isWhole =
    Boolean(source && draft.amount && destination.number) &&
    !error &&
    (!fields.includes('reason') || textOf('reasonCode') !== '');

  const handleNext = () =>
    run(async (isHere) => {
      // Checks what the single fields can't show, and only on a press. Between two deposits of one
      // customer, for example, a reason that isn't allowed there gives a toast, and the form
      // stays.
      const fault = kind.fault();
      if (fault) {
        ToastItAlert(t(fault));
        return;
      }
      // Saving is a side matter: a reply without success doesn't stop the transfer. `isSaved` then
      // stays false, so a later press tries again.
      if (canSave && shouldSave) {
        const { bankId } = businessStore.selectedBankDetailsObj;
        const reply = await addDestinationToCompany(bankId, kind.toSave());
        // The form may have been left during the request; a late reply must then neither write to
        // the draft nor navigate.
        if (!isHere()) return;
        // The user has changed the transfer meanwhile, and isn't done.
        const isChanged = bankSession.state[kind.draft] !== draft;
        // `isChanged` has to be settled before this write, which would itself make the draft
        // differ from the one this press started with.
        if (reply?.success) write(kind.draft, { isSaved: true });
        if (isChanged) return;
      }
      // Asked last, as the route depends on the finished draft: an external transfer goes on to
      // the choice of a method, or straight to the internal verification if its IBAN belongs to
      // the partner bank.
      navigation.navigate(kind.next());
    });

  const renderField = (field: TransferField) => {
    switch (field) {
      case 'amount':
        return (
          <FormattedAmountInput
            key={field}
            value={draft.amount}
            onChangeText={(amount) => write(kind.draft, { amount })}
            placeholder={t('TRANSFER_AMOUNT')}
            required
            currency={RIAL}
            hasError={error !== undefined}
            errorText={error && t(error)}
            {...plainTyping}
          />
        );
      case 'save':
        // The row disappears once the destination is saved, while `shouldSave` keeps its value in
        // the input of this step.
        return canSave ? (
          <CheckRow
            key={field}
            title={t('SAVE_TO_DESTINATIONS')}
            isChecked={shouldSave}
            onPress={() => change({ shouldSave: !shouldSave })}
          />
        ) : null;
      case 'reason':
        return (
          <ReasonField
            key={field}
            reasonTitle={textOf('reasonTitle')}
            onPress={() =>
              navigation.navigate('ExternalTransferReasonScreen', {
                transferType: name === 'internal' ? 'internal' : 'external',
              })
            }
          />
        );
      default:
        // The fields left over are plain texts, whose name is their key in the draft and in
        // `fieldTitles` alike.
        return (
          <FloatingLabelInput
            key={field}
            value={textOf(field)}
            onChangeText={(text) => write(kind.draft, { [field]: text })}
            placeholder={t(fieldTitles[field])}
            {...plainTyping}
          />
        );
    }
  };

  return (
    <ScreenContainer
      navigation={navigation}
      title={t(kind.title)}
      style={{ gap: 16 }}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t('next')} deactive={!isWhole} isLoading={isBusy} onPress={() => void handleNext()} />
        </View>
      }
    >
      <ChosenAccount
        title={t(kind.sourceTitle)}
        changeTitle={t('CHANGE_SOURCE')}
        isFixed={!hasOtherSources(name)}
        onPress={() => navigation.navigate(kind.sourceScreen)}
      >
        {source && <SourceBox source={source} />}
      </ChosenAccount>
      <ChosenAccount
        title={t(kind.destinationTitle)}
        changeTitle={t('CHANGE_DESTINATION')}
        onPress={() => navigation.navigate(kind.destinationScreen)}
      >
        {destination.number ? (
          <AccountBox
            sign={<AccountSign type={kind.destinationType} accountNumber={destination.number} />}
            title={destination.ownerName}
            subtitle={leftToRightText(name === 'card' ? inGroups(destination.number) : destination.number)}
          />
        ) : null}
      </ChosenAccount>
      {fields.map(renderField)}
    </ScreenContainer>
  );
});

/**
 * Read only during rendering, when the module has long been loaded, so it may stand below the
 * component that uses it.
 */
const plainTyping = { autoComplete: 'off', autoCorrect: false, containerStyle: { marginTop: 0 } } as const;

/**
 * Holds the fields that reach the `default` case of `renderField`. A new text field in
 * `TransferField` needs its title here, or the look-up there no longer type-checks.
 */
const fieldTitles = {
  transferDescription: 'TRANSFER_DESCRIPTION',
  sourceComment: 'SOURCE_COMMENT',
  destinationComment: 'DESTINATION_COMMENT',
} as const;

const hasOtherSources = (name: TransferKindName) =>
  name === 'card'
    ? bankSession.state.selectedAccountCards.length > 1
    : bankSession.state.selectedAccountDeposits.length > 0;

const SourceBox = observer(function SourceBox({ source }: { source: CardBean | DepositBean }) {
  // Only a card has a `pan`, so this check also narrows the type of `source` in the branches
  // below.
  const isCard = 'pan' in source;
  // `known` holds a balance back once the bank data has been refreshed after an order, so the box
  // doesn't show an amount that may be outdated.
  const { known } = useBalances(isCard ? 'cards' : 'deposits');
  return (
    <AccountBox
      sign={<AppIcon name={isCard ? 'card-info' : 'deposit'} size={24} />}
      title={leftToRightText(isCard ? inGroups(source.pan) : source.depositNumber)}
      subtitle={isCard ? fullName(source.customerFirstName, source.customerLastName) : source.depositTitle}
      balance={known(source.availableBalance)}
    />
  );
});
