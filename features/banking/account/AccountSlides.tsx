import { useContext, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BankContext } from '@/session/BankContext';
import { EmptyList } from '@/ui/lists/EmptyList';
import { cardItems } from './accountItems';
import { RecentStatement } from './RecentStatement';
import { CardCarousel } from './slides/CardCarousel';
import { DepositCarousel } from './slides/DepositCarousel';

interface AccountSlidesProps {
  shows: 'DEPOSITS' | 'CARDS';
  /** Whether the user may do more than look. */
  isOwner: boolean;
}

/** Deposits or cards, and below them what happened lately on the deposit in front. */
export function AccountSlides({ shows, isOwner }: AccountSlidesProps) {
  const { t } = useTranslation();
  const { selectedAccountDeposits, selectedAccountCards, allCards } = useContext(BankContext);
  const [depositNumber, setSelectedDepositNumber] = useState<string>();
  const items =
    shows === 'DEPOSITS' ? selectedAccountDeposits : cardItems(selectedAccountCards, selectedAccountDeposits, allCards);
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
