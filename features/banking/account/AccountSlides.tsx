import { useContext, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BankContext } from '@/session/BankContext';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { EmptyList } from '@/ui/lists/EmptyList';
import { leftToRightText } from '@/ui/look/leftToRight';
import { cardItems } from './accountItems';
import { RecentStatement } from './RecentStatement';
import { CardCarousel } from './slides/CardCarousel';
import { DepositCarousel } from './slides/DepositCarousel';

interface AccountSlidesProps {
  shows: 'DEPOSITS' | 'CARDS';
  /** Whether the user may do more than look. */
  isOwner: boolean;
  /** Opens what can be done with the account as a whole, where the user may do anything. */
  onManage?: () => void;
}

/** Deposits or cards, and below them what happened lately on the deposit in front. */
export function AccountSlides({ shows, isOwner, onManage }: AccountSlidesProps) {
  const { t } = useTranslation();
  const { selectedAccountDeposits, selectedAccountCards, allCards } = useContext(BankContext);
  const [depositNumber, setSelectedDepositNumber] = useState<string>();
  const items =
    shows === 'DEPOSITS' ? selectedAccountDeposits : cardItems(selectedAccountCards, selectedAccountDeposits, allCards);
  if (items.length === 0 && !isOwner) return <NothingShared onManage={onManage} />;
  if (items.length === 0) {
    return (
      <View style={{ alignItems: 'center', paddingVertical: 48 }}>
        <EmptyList title={t(shows === 'DEPOSITS' ? 'nothingToShow' : 'YOU_HAVE_NO_ACTIVE_CARD')} />
      </View>
    );
  }
  return (
    <View style={{ gap: 24 }}>
      {shows === 'DEPOSITS' ? (
        <DepositCarousel
          cards={selectedAccountDeposits}
          setSelectedDepositNumber={setSelectedDepositNumber}
          hasTransfers={isOwner}
        />
      ) : (
        <CardCarousel cards={selectedAccountCards} setSelectedDepositNumber={setSelectedDepositNumber} />
      )}
      <View style={{ paddingHorizontal: 16 }}>
        {depositNumber === undefined ? null : <RecentStatement key={depositNumber} depositNumber={depositNumber} />}
      </View>
    </View>
  );
}

/** Says whose account it is. Managers needn't wait for that colleague. */
const NothingShared = observer(function NothingShared({ onManage }: Pick<AccountSlidesProps, 'onManage'>) {
  const { t } = useTranslation();
  const customer = leftToRightText(businessStore.selectedBankDetailsObj.cif ?? '');
  return (
    <View style={{ alignItems: 'center', gap: 24, padding: 24, paddingTop: 48 }}>
      <View>
        <EmptyList title={t('NO_ACCOUNT_SHARED')} title2={`${t('CONNECTED_BY_COLLEAGUE')}: ${customer}`} />
      </View>
      {onManage ? <SecondaryButton title={t('MANAGE_MY_BANK')} onPress={onManage} /> : null}
    </View>
  );
});
