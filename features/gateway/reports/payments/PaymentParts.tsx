import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { EventDetail, GatewayAmount, GatewayPayment, LinkItem, PaymentStatus } from '@/api/gateway';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { eventKindOf } from '@/features/gateway/shared/eventKind';
import { questionText } from '@/features/gateway/shared/payerQuestions';
import { RialAmountText, rialText } from '@/ui/amounts/RialAmountText';
import { FieldGroup } from '@/ui/cards/FieldGroup';
import { GreyRow } from '@/ui/cards/GreyRow';
import { formatDate, type DateValue } from '@/ui/dates/dates';
import { DateText } from '@/ui/dates/DateText';
import { readOnlyColour } from '@/ui/fields/fieldColours';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { StatePill } from '@/ui/text/StatePill';
import { Heading } from '@/ui/text/Heading';

/* What the cards and sheets of payments through the gateway are put together from. All amounts are rials. */

/** One payment in a list. */
export const PaymentCard = observer(function PaymentCard({ children }: { children: ReactNode }) {
  const { major } = preferencesStore.NEWCOLORS;
  return (
    <FieldGroup style={{ marginTop: 0, gap: 12, borderRadius: 16, backgroundColor: major }}>{children}</FieldGroup>
  );
});

/** A frame around a part of a payment. */
const PaymentBox = ({ title, children }: { title?: string; children: ReactNode }) => (
  <FieldGroup style={{ marginTop: 0, gap: 8 }}>
    {title ? <Heading size={14}>{title}</Heading> : null}
    {children}
  </FieldGroup>
);

/** A line with something at its other end. */
const Ends = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 }}>
    {children}
  </View>
);

export function StatusBadge({ status }: { status: PaymentStatus | undefined }) {
  const { t } = useTranslation();
  return status ? <StatePill text={t(status)} look={{ fill: Palette.neutralBody }} /> : null;
}

/** Whether the money has reached the business. */
function SettledBadge({ settled }: { settled: boolean | undefined }) {
  const { t } = useTranslation();
  return settled ? (
    <StatePill text={t('TRANSACTION_SETTLED')} look={{ fill: Palette.primaryLighter }} />
  ) : (
    <StatePill text={t('TRANSACTION_NOT_SETTLED')} look={{ fill: Palette.neutralBody }} />
  );
}

/** When a payment was made, with what `children` put at the line's other end. */
export const PaymentDate = ({ value, children }: { value: DateValue; children?: ReactNode }) => (
  <Ends>
    <DateText value={value} showTime style={{ flexShrink: 1, fontSize: 14 }} />
    {children}
  </Ends>
);

interface PaymentAmountProps {
  amount: GatewayAmount | undefined;
  settled: boolean | undefined;
  /** For cards without their own status: a payment that has failed must not look like one on its way. */
  status?: PaymentStatus;
}

export const PaymentAmount = ({ amount, settled, status = 'PAID' }: PaymentAmountProps) => (
  <Ends>
    <RialAmountText style={{ flexShrink: 1, fontSize: 16, fontWeight: '700' }}>{amount}</RialAmountText>
    {status === 'PAID' ? <SettledBadge settled={settled} /> : <StatusBadge status={status} />}
  </Ends>
);

/** The gateway's fee and what is left; nothing where there is no fee. */
export function FeeRows({ fee, share }: { fee: GatewayAmount | undefined; share: number }) {
  const { t } = useTranslation();
  if (!Number(fee)) return null;
  const row = (title: string, amount: GatewayAmount | undefined) => (
    <Ends>
      <AppText style={{ flexShrink: 1, fontSize: 14 }}>{title}</AppText>
      <RialAmountText style={{ fontSize: 14, fontWeight: '500' }}>{amount}</RialAmountText>
    </Ends>
  );
  return (
    <>
      {row(t('TRANSACTION_FEE'), fee)}
      {row(t('MERCHANT_SHARE'), share)}
    </>
  );
}

/** Numbers with signs in them, such as a partly hidden card number, keep their order after Persian words. */
const inOrder = (value: string) => (/\p{L}/u.test(value) ? value : leftToRightText(value));

interface AnswerRowsProps extends Pick<GatewayPayment, 'pan' | 'requiredData'> {
  /** Left out, there is no such row; an empty reference still shows one. */
  reference?: string;
}

/** The payer's card and answers, in their frame; nothing where there are none. */
export function AnswerRows({ pan, requiredData = [], reference }: AnswerRowsProps) {
  const { t } = useTranslation();
  const asked = requiredData.map(({ title, value }) => ({ title: questionText(title), value }));
  const answers = [{ title: t('CARD_NUM'), value: pan }, ...asked].filter(({ value }) => value);
  if (reference !== undefined) answers.push({ title: t('REFERENCE_ID'), value: reference });
  if (!answers.length) return null;
  return (
    <PaymentBox>
      {answers.map(({ title, value = '' }, position) => (
        <GreyRow key={position} title={title} value={inOrder(value)} />
      ))}
    </PaymentBox>
  );
}

/** What was sold by a payment; nothing where it was nothing in particular. */
export const SoldItemRows = observer(function SoldItemRows({ items }: { items: LinkItem[] | undefined }) {
  const { t } = useTranslation();
  if (!items?.length) return null;
  return (
    <PaymentBox title={t('SOLD_ITEMS')}>
      {items.map(({ title, count, totalUnitPrice }, position) => (
        <View
          key={position}
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'space-between',
            gap: 8,
            padding: 12,
            borderRadius: 10,
            backgroundColor: readOnlyColour(),
          }}
        >
          <View style={{ flex: 1, gap: 4 }}>
            <AppText style={{ fontSize: 14 }}>{title}</AppText>
            <AppText style={{ fontSize: 12 }}>{`${t('COUNT')}: ${count}`}</AppText>
          </View>
          <AppText style={{ flexShrink: 0, fontSize: 14, fontWeight: '500' }}>{rialText(totalUnitPrice)}</AppText>
        </View>
      ))}
    </PaymentBox>
  );
});

/** The event that was paid for; nothing where there is none. */
export const EventRows = observer(function EventRows({ event }: { event: EventDetail | undefined }) {
  const { t } = useTranslation();
  const { language } = userAccountStore;
  const { type, startDate, startTime, endDate, endTime } = event ?? {};
  const dayOf = (value: DateValue) =>
    formatDate(value, language === 'fa' ? 'DD MMMM YYYY' : 'MMM DD YYYY', { language });
  const rows = [
    { title: t('EVENT_TYPE'), value: t(eventKindOf(type) ?? type) },
    { title: t('START_DATE'), value: dayOf(startDate) },
    { title: t('START_TIME'), value: startTime },
    { title: t('END_DATE'), value: dayOf(endDate) },
    { title: t('END_TIME'), value: endTime },
  ].filter(({ value }) => value);
  if (!rows.length) return null;
  return (
    <PaymentBox title={t('EVENT_DETAILS')}>
      {rows.map(({ title, value }) => (
        <GreyRow key={title} title={title} value={value} />
      ))}
    </PaymentBox>
  );
});
