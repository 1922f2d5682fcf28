import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { cardLine, InvoiceCardHead, InvoiceNumber } from '@/features/invoices/shared/InvoiceCardParts';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Line } from '@/ui/cards/Line';
import { Panel } from '@/ui/cards/Panel';
import { DateText } from '@/ui/dates/DateText';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';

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
  onPress: () => void;
  /** How it stands. */
  children?: ReactNode;
}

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
  onPress,
  children,
}: DocumentCardProps) {
  const { t } = useTranslation();
  const { backgroundBottom, errorRed, major } = preferencesStore.NEWCOLORS;
  return (
    <Panel onPress={onPress} style={{ gap: 10, backgroundColor: isVoided ? backgroundBottom : major }}>
      <InvoiceCardHead icon={icon} name={name}>
        {needsReview ? (
          <View accessible accessibilityRole="image" accessibilityLabel={t('REVIEW_REQUIRED')}>
            <AppIcon name="triangle-alert-yellow" size={16} />
          </View>
        ) : null}
        <InvoiceNumber number={number} isVoided={isVoided} />
        {total === undefined ? null : (
          <CurrencyText
            style={{
              marginStart: 'auto',
              fontSize: 14,
              fontWeight: '700',
              color: isExpense ? errorRed : successColour(),
            }}
          >
            {total}
          </CurrencyText>
        )}
      </InvoiceCardHead>
      <Line />
      <View style={[cardLine, { justifyContent: 'space-between' }]}>
        {createDate ? <DateLine label={t('CREATED')} date={createDate} /> : null}
        {dueDate ? <DateLine label={t('dueDate')} date={dueDate} /> : null}
      </View>
      {children}
    </Panel>
  );
});

const DateLine = ({ label, date }: { label: string; date: number }) => (
  <View style={{ flexDirection: 'row' }}>
    <AppText style={{ fontSize: 12 }}>{`${label}: `}</AppText>
    <DateText value={date} style={{ fontSize: 12 }} />
  </View>
);
