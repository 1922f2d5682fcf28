import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DestinationType } from '@/api/bankTransfers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useBalances } from '@/features/banking/shared/deposits/useBalances';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import { useOwner } from '@/features/transfers/shared/useOwner';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { bankSession } from '@/session/bankSession';
import { SelectField } from '@/ui/choices/SelectField';
import { CardNumberInput } from '@/ui/fields/CardNumberInput';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { IbanInput } from '@/ui/fields/IbanInput';
import { RetryRow } from '@/ui/lists/RetryRow';
import { beginAnew, type StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { DestinationPage } from './DestinationPage';
import { numberTitles } from './numberTitles';
import { useSaveDestination } from './useSaveDestination';

const types = Object.keys(numberTitles) as DestinationType[];
const typeTitles = Object.values(numberTitles);

/** Adds a card, an IBAN or a deposit to the saved destinations, once the bank has told whose it is. */
export default observer(function DestinationCreateScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const { params } = useRoute<RouteProp<TransferRoutes, 'DestinationCreateScreen'>>();
  const [{ type, number, title }, change] = useStepInput('ADD_SAVED_DESTINATION', 1, {
    type: params?.type ?? 'CARD',
    number: '',
    title: '',
  });
  const cards = useBalances('cards', type === 'CARD');
  const { owner, isLoading, failure, forget } = useOwner(type, number);
  const { isSaving, handleSaveDestination } = useSaveDestination({
    onSaved: () => {
      beginAnew(navigation, 'DestinationManagementScreen');
      navigation.popTo('DestinationManagementScreen', { type });
    },
    success: 'SUCCESSFUL',
  });

  const field = {
    value: number,
    onChangeText: (typed: string) => change({ number: typed }),
    placeholder: t(numberTitles[type]),
    required: true,
  };
  const fields = {
    CARD: (
      <CardNumberInput
        {...field}
        onClear={forget}
        hasError={failure !== ''}
        errorText={t(bankSession.state.allCards.length ? 'DESTINATION_ERROR' : 'YOU_HAVE_NO_ACTIVE_CARD')}
      />
    ),
    IBAN: <IbanInput {...field} onClear={forget} />,
    DEPOSIT: <FloatingLabelInput {...field} keyboardType="number-pad" autoComplete="off" autoCorrect={false} />,
  };
  return (
    <DestinationPage
      heading={t('ADD_SAVED_DESTINATION')}
      title={title}
      setTitle={(text) => change({ title: text })}
      canSave={Boolean(owner)}
      isSaving={isSaving}
      onSave={() =>
        owner &&
        void handleSaveDestination({
          type,
          accountNumber: number,
          ownerName: title,
          ownerFirstName: owner.firstName,
          ownerLastName: owner.lastName,
        })
      }
    >
      <SelectField
        selectorTitle={t('type')}
        items={typeTitles}
        defaultValueByIndex={types.indexOf(type)}
        handleSelect={(_title, index) => {
          // The number doesn't fit the new type.
          if (types[index] !== type) change({ type: types[index], number: '' });
        }}
      />
      {fields[type]}
      {cards.failure === undefined ? null : <RetryRow text={t(cards.failure)} onRetry={cards.retry} />}
      <View accessibilityLiveRegion="polite" style={{ marginTop: 8, marginHorizontal: 16 }}>
        {isLoading ? <Skeleton width="50%" height={20} /> : null}
        {owner ? <AppText style={{ fontSize: 12 }}>{owner.name}</AppText> : null}
      </View>
    </DestinationPage>
  );
});
