/*
 * Lets the user pick whom a transfer goes to by typing a number, taking over a copied one or
 * tapping one in the book. All three ways end in the same `number`, which is held as the input of
 * step 2 and not yet in the transfer. `useOwner` looks up whose number it is, and the page can be
 * confirmed only once an owner is there. `choose` then writes number and owner to the draft of the
 * transfer kind and goes to its form.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import { DestinationBook } from '@/features/transfers/shared/DestinationBook';
import { shownNumber } from '@/features/transfers/shared/destinationNumbers';
import { transferKinds, write, type TransferKindName } from '@/features/transfers/shared/transferKinds';
import { bareNumber } from '@/features/transfers/shared/transferRules';
import { useDestinationBook } from '@/features/transfers/shared/useDestinationBook';
import { useOwner } from '@/features/transfers/shared/useOwner';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { bankSession } from '@/session/bankSession';
import { CardNumberInput } from '@/ui/fields/CardNumberInput';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { IbanInput } from '@/ui/fields/IbanInput';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { AnimatedLoadingIndicator } from '@/ui/waiting/AnimatedLoadingIndicator';
import { ChoicePage } from './ChoicePage';
import { OwnerBox } from './OwnerBox';
import { sourceNumber } from './sourceNumber';
import { useCopiedNumber } from './useCopiedNumber';

/** Whom a transfer goes to: a number that is typed, was copied before, or stands in the book. */
export const DestinationScreen = observer(function DestinationScreen({ name }: { name: TransferKindName }) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const kind = transferKinds[name];
  const type = kind.destinationType;
  const chosen = shownNumber({ type, accountNumber: kind.destination().number });
  // The draft's number is only what the field starts with. Typing changes the input of this step,
  // so the draft keeps its old destination until `choose` runs.
  const [{ number }, change] = useStepInput(kind.title, 2, { number: chosen });
  const setNumber = (typed: string) => change({ number: typed });
  // Compared in its bare form, so a field that holds nothing but what `bareNumber` strips still
  // counts as empty and may take the copied number.
  const isEmpty = bareNumber(number) === '';
  useCopiedNumber(type, isEmpty, setNumber);

  const source = kind.source();
  // The source is left out of the book under the number it would have as a destination, so the
  // list doesn't offer a deposit to pay itself. Without a source nothing is left out.
  const book = useDestinationBook(type, { hasOwn: true, leftOut: source && sourceNumber(type, source) });
  // Picks the error text of the card field: without a single card in the session the user reads
  // that, and not that the number is wrong.
  const hasNoCard = type === 'CARD' && bankSession.state.allCards.length === 0;
  const { owner, isLoading, failure, forget } = useOwner(type, number, { isTold: type !== 'DEPOSIT' && !hasNoCard });

  const choose = () => {
    if (!owner) return;
    kind.chooseDestination(number, owner);
    // A number that is already in the book counts as saved, which keeps the form from offering to
    // save it again.
    write(kind.draft, { isSaved: book.has(number) });
    navigation.navigate(kind.form);
  };

  // The look-up is forgotten together with its number; emptying the number alone could leave the
  // old failure standing.
  const clear = () => {
    forget();
    setNumber('');
  };
  const field = {
    value: number,
    // Deleting the last character has to do the same as the clear button, so an empty text goes
    // through `clear`.
    onChangeText: (text: string) => (text ? setNumber(text) : clear()),
    placeholder: t(kind.destinationTitle),
    required: true,
    hasError: failure !== '',
    containerStyle: { marginTop: 0 },
  };
  // Only the entry under `type` is put on the page; the other two elements are created but not
  // mounted.
  const fields = {
    CARD: (
      <CardNumberInput
        {...field}
        onClear={clear}
        errorText={t(hasNoCard ? 'YOU_HAVE_NO_ACTIVE_CARD' : 'DESTINATION_CARD_ERROR')}
      />
    ),
    IBAN: <IbanInput {...field} onClear={clear} />,
    DEPOSIT: (
      <FloatingLabelInput
        {...field}
        keyboardType="number-pad"
        autoComplete="off"
        autoCorrect={false}
        // A lost answer doesn't mean that the deposit doesn't exist.
        errorText={failure === t('problem') ? failure : t('NO_DEPOSIT_FOUND')}
        helperText={owner?.name}
      />
    ),
  };
  // A card or an IBAN shows its waiting and its owner in the box below the field. A deposit has no
  // such box: its owner's name is the helper text of the field, and its look-up covers the page.
  return (
    <>
      <ChoicePage title={t(kind.destinationTitle)} canChoose={Boolean(owner)} onChoose={choose}>
        <DestinationBook
          book={book}
          chosen={number}
          onChoose={(destination) => setNumber(shownNumber(destination))}
          header={
            <View style={{ gap: 16 }}>
              <AppText style={{ fontSize: 14, textAlign: 'center' }}>{t(kind.destinationHint)}</AppText>
              {fields[type]}
              {type !== 'DEPOSIT' && (owner || isLoading) ? (
                <OwnerBox type={type} number={number} owner={owner} />
              ) : null}
            </View>
          }
        />
      </ChoicePage>
      {type === 'DEPOSIT' && isLoading ? <LookingUp /> : null}
    </>
  );
});

/** Covers the screen without taking the focus, as the user may still be typing the deposit's number. */
const LookingUp = observer(function LookingUp() {
  const { t } = useTranslation();
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={t('LOADING_INFO')}
      style={{
        position: 'absolute',
        inset: 0,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: 'rgba(0,0,0,0.5)',
      }}
    >
      <View
        style={{
          alignItems: 'center',
          gap: 16,
          padding: 24,
          borderRadius: 16,
          backgroundColor: preferencesStore.NEWCOLORS.major,
        }}
      >
        <AppText style={{ fontSize: 14 }}>{t('LOADING_INFO')}</AppText>
        <AnimatedLoadingIndicator />
      </View>
    </View>
  );
});
