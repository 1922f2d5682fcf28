import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { StatementBean } from '@/api/bankDeposits';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { IconButton } from '@/ui/buttons/IconButton';
import { Panel } from '@/ui/cards/Panel';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { Palette } from '@/ui/look/Palette';
import { successColour } from '@/ui/look/successColour';
import { themedStyles } from '@/ui/look/themedStyles';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { numbersInOrder } from '@/ui/look/leftToRight';
import { drawText } from '@/ui/text/AppText';
import { BankDateText } from './BankDateText';
import { splitDescription } from './statementNote';
import { shareStatement } from './statementText';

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

const themed = themedStyles(({ border }) => ({
  card: { gap: 10 },
  /** Leaves room for the button, which lies over the card. */
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingEnd: 40,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderColor: border,
  },
  facts: { flex: 1, gap: 4 },
  amount: { fontSize: 14, fontWeight: '700' },
  note: { fontSize: 12 },
  share: { position: 'absolute', top: 14, end: 8 },
}));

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
  const styles = themed();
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
      <Panel onPress={openDetails} style={styles.card}>
        <View style={styles.head}>
          <DirectionBadge isDebit={isDebit} />
          <View style={styles.facts}>
            <RialAmountText style={[styles.amount, { color: directionColour(isDebit) }]}>
              {transferAmount}
            </RialAmountText>
            <BankDateText value={convertBankDateToMiliseconds(date)} />
          </View>
        </View>
        {drawText({ numberOfLines: 1, style: styles.note, children: numbersInOrder(note) })}
      </Panel>
      <IconButton
        icon="share"
        size={20}
        label={t('SHARE')}
        onPress={() => shareStatement(statementData)}
        style={styles.share}
      />
    </View>
  );
});

/** What a line stands in, while it is on its way too. */
export const RowFrame = observer(function RowFrame({ children }: { children: ReactNode }) {
  return <Panel style={{ gap: 10 }}>{children}</Panel>;
});
