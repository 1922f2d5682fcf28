import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { CardBean } from '@/api/bankCards';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { inGroups } from '@/features/banking/shared/numbers/bankNumbers';
import { MyDepositCard } from '@/features/banking/shared/deposits/MyDepositCard';
import { useBalances } from '@/features/banking/shared/deposits/useBalances';
import { fullName } from '@/features/transfers/shared/receiptTexts';
import { transferKinds, write } from '@/features/transfers/shared/transferKinds';
import { isSameNumber } from '@/features/transfers/shared/transferRules';
import { bankSession } from '@/session/bankSession';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { ChoicePage } from './ChoicePage';

const canPay = ({ cardStatus }: CardBean) => cardStatus === 'OK';

/** The card that a transfer is paid from. */
export default observer(function CardToCardSourceScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { known, isLoading, failure, retry } = useBalances('cards');
  const cards = bankSession.state.selectedAccountCards;
  const [pressed, setPressed] = useState<CardBean>();
  const chosen = pressed ?? transferKinds.card.source() ?? (cards.length === 1 ? cards.find(canPay) : undefined);

  const choose = () => {
    if (!chosen) return;
    if (isSameNumber(bankSession.state.cardToCardData.destination, chosen.pan)) {
      ToastItAlert(t('CANT_TRANSFER_TO_SAME_CARD'));
      return;
    }
    write('cardToCardData', { sourceCard: chosen });
    navigation.goBack();
  };
  return (
    <ChoicePage title={t('SOURCE_CARD')} canChoose={Boolean(chosen)} onChoose={choose}>
      <List
        accessibilityRole="radiogroup"
        data={cards}
        extraData={[chosen, known]}
        isLoading={isLoading}
        hasFailed={failure !== undefined}
        failure={failure}
        onRetry={retry}
        keyExtractor={({ pan }) => pan}
        renderItem={({ item }) => (
          <MyDepositCard
            deposit={{
              depositNumber: inGroups(item.pan),
              depositTitle: fullName(item.customerFirstName, item.customerLastName),
              depositStatus: item.cardStatus,
              availableBalance: known(item.availableBalance),
            }}
            shows="availableBalance"
            isChosen={item.pan === chosen?.pan}
            isUnavailable={!canPay(item)}
            onPress={() => (canPay(item) ? setPressed(item) : ToastItAlert(t('CANT_TRANSFER_FROM_THIS_CARD')))}
          />
        )}
        emptyState={<EmptyPage title={t('YOU_HAVE_NO_ACTIVE_CARD')} />}
        contentContainerStyle={{ gap: 12, padding: 16 }}
      />
    </ChoicePage>
  );
});
