import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { StatementBean } from '@/api/bankDeposits';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { IconButton } from '@/ui/buttons/IconButton';
import { Line } from '@/ui/cards/Line';
import { Panel } from '@/ui/cards/Panel';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { Palette } from '@/ui/look/Palette';
import { successColour } from '@/ui/look/successColour';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { numbersInOrder } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { BankDateText } from './BankDateText';
import { shareStatement, splitDescription } from './statementText';

const BADGE = 44;

/** Whether money left the deposit or came in, by an icon on its own ground. */
export function DirectionBadge({ isDebit, size = BADGE }: { isDebit: boolean; size?: number }) {
  return (
    <Badge size={size} fill={isDebit ? '#fee0e0' : '#cbfbd6'} aria-hidden>
      <AppIcon name={isDebit ? 'bank-transfer-out' : 'bank-transfer-in'} size={size / 2} ink={Palette.neutralDarkest} />
    </Badge>
  );
}

export const directionColour = (isDebit: boolean) => (isDebit ? preferencesStore.NEWCOLORS.errorRed : successColour());

interface StatementRowProps {
  statementData: StatementBean;
  navigation: Pick<AppNavigation, 'navigate'>;
  /** The deposit that the line belongs to. */
  depositNumber: string;
}

/** A line of a deposit's statement. A press opens its details. */
export const StatementRow = observer(function StatementRow({
  statementData,
  navigation,
  depositNumber,
}: StatementRowProps) {
  const { t } = useTranslation();
  const { transferAmount, date, description } = statementData;
  const isDebit = transferAmount < 0;
  const { bankText, note = bankText } = splitDescription(description);
  const openDetails = () =>
    navigation.navigate('BankingStack', {
      screen: 'DepositStatementDetailsScreen',
      params: { statementData, depositNumber },
    });
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        onPress={openDetails}
        style={({ pressed }) => ({ opacity: pressed ? 0.5 : 1 })}
      >
        <RowFrame>
          {/* Leaves room for the button, which lies over the card. */}
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, paddingEnd: 40 }}>
            <DirectionBadge isDebit={isDebit} />
            <View style={{ flex: 1, gap: 4 }}>
              <RialAmountText style={{ fontSize: 14, fontWeight: '700', color: directionColour(isDebit) }}>
                {transferAmount}
              </RialAmountText>
              <BankDateText value={convertBankDateToMiliseconds(date)} />
            </View>
          </View>
          <Line />
          <AppText numberOfLines={1} style={{ fontSize: 12 }}>
            {numbersInOrder(note)}
          </AppText>
        </RowFrame>
      </Pressable>
      <IconButton
        icon="share"
        size={20}
        label={t('SHARE')}
        onPress={() => shareStatement(statementData)}
        style={{ position: 'absolute', top: 14, end: 8 }}
      />
    </View>
  );
});

/** What a line stands in, while it is on its way too. */
export const RowFrame = observer(function RowFrame({ children }: { children: ReactNode }) {
  return <Panel style={{ gap: 10 }}>{children}</Panel>;
});
