import { useContext, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BankContext } from '@/session/BankContext';
import { EmptyList } from '@/ui/lists/EmptyList';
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
  const { selectedAccountDeposits, selectedAccountCards } = useContext(BankContext);
  const [depositNumber, setSelectedDepositNumber] = useState<string>();
  const isEmpty = shows === 'DEPOSITS' && selectedAccountDeposits.length === 0;
  if (isEmpty) {
    return (
      <View style={{ alignItems: 'center', paddingVertical: 48 }}>
        <EmptyList title={t('nothingToShow')} />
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
