import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { cardLine, InvoiceCardHead, InvoiceNumber } from '@/features/documents/InvoiceCardParts';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Panel } from '@/ui/cards/Panel';
import { displayDate } from '@/ui/dates/dates';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { successColour } from '@/ui/look/successColour';
import { themedStyles } from '@/ui/look/themedStyles';
import { drawText } from '@/ui/text/AppText';

interface DocumentCardProps {
  icon?: IconName;
  /** Whom it is for, or from. */
  name?: string;
  number: string;
  isVoided?: boolean;
  /** Somebody still has to look at it. */
  needsReview?: boolean;
  total?: number;
  /** The business pays the total. */
  isExpense?: boolean;
  createDate?: number;
  dueDate?: number;
  /** What the second date is; without it, when the document is due. */
  dueTitle?: string;
  onPress: () => void;
  /** How it stands. */
  children?: ReactNode;
}

const themed = themedStyles(({ backgroundBottom, border, errorRed }) => ({
  card: { gap: 10 },
  voided: { backgroundColor: backgroundBottom },
  total: { marginStart: 'auto', fontSize: 14, fontWeight: '700' },
  income: { color: successColour() },
  expense: { color: errorRed },
  dates: { justifyContent: 'space-between', paddingTop: 10, borderTopWidth: 1, borderColor: border },
  date: { fontSize: 12 },
}));

/** A document in a list: whose it is, what it comes to, its dates, and how it stands. */
export const DocumentCard = observer(function DocumentCard({
  icon,
  name,
  number,
  isVoided,
  needsReview = false,
  total,
  isExpense = false,
  createDate,
  dueDate,
  dueTitle,
  onPress,
  children,
}: DocumentCardProps) {
  const { t } = useTranslation();
  const styles = themed();
  const drawDate = (label: string, date: number) =>
    drawText({ style: styles.date, children: `${label}: ${displayDate(date, userAccountStore.language)}` });
  return (
    <Panel onPress={onPress} style={[styles.card, isVoided && styles.voided]}>
      <InvoiceCardHead icon={icon} name={name}>
        {needsReview ? (
          <View accessible accessibilityRole="image" accessibilityLabel={t('REVIEW_REQUIRED')}>
            <AppIcon name="triangle-alert-yellow" size={16} />
          </View>
        ) : null}
        <InvoiceNumber number={number} isVoided={isVoided} />
        {total === undefined ? null : (
          <CurrencyText style={[styles.total, isExpense ? styles.expense : styles.income]}>{total}</CurrencyText>
        )}
      </InvoiceCardHead>
      <View style={[cardLine, styles.dates]}>
        {createDate ? drawDate(t('CREATED'), createDate) : null}
        {dueDate ? drawDate(dueTitle ?? t('dueDate'), dueDate) : null}
      </View>
      {children}
    </Panel>
  );
});
