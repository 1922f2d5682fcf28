/*
 * Shows whom a document is for: a card with the chosen customer, or a search button while there is
 * none, and below it what that customer owes or is owed. An empty customerId decides between the
 * two and also hides the balance row. Card and button both lead to the same window for choosing.
 * The section keeps no state of its own: choice, balance and loading flag come in as props, while
 * colours and the language's direction are read from stores, which is why it is an observer.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CustomerInfo } from '@/api/invoices';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { wantsRightToLeft } from '@/core/texts/language';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { Card } from '@/ui/cards/Card';
import { AppIcon } from '@/ui/icons/AppIcon';
import { phoneNumbers } from '@/ui/look/leftToRight';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { SectionTitle } from './SectionTitle';

interface InvoiceCustomerSectionProps {
  /**
   * Empty while nobody is chosen; selectedCustomer is then left unread.
   */
  customerId: string;
  selectedCustomer: CustomerInfo;
  /**
   * Called by the card as well as by the search button, so that a choice can be changed later.
   */
  onOpenCustomerSelectModal: () => void;
  /** What the customer owes; below 0, what they are owed. No line without it. */
  customerRemainingBalance?: number | null;
  isLoadingCustomerBalance?: boolean;
  /** Whom the document is for, or from. */
  title: TextKey;
  selectTitle: TextKey;
}

/** Whom the document is for, and how they stand with the business before it. */
export const InvoiceCustomerSection = observer(function InvoiceCustomerSection({
  customerId,
  selectedCustomer,
  onOpenCustomerSelectModal,
  customerRemainingBalance,
  isLoadingCustomerBalance = false,
  title,
  selectTitle,
}: InvoiceCustomerSectionProps) {
  const { t } = useTranslation();
  // Lets 0 through, so that a settled customer still gets a row, while null and undefined leave it
  // out. The non-null marks further down rest on this check.
  const hasBalance = typeof customerRemainingBalance === 'number';
  return (
    <View style={{ gap: 12 }}>
      <SectionTitle title={t(title)} />
      {customerId ? (
        <CustomerCard customer={selectedCustomer} onPress={onOpenCustomerSelectModal} />
      ) : (
        <IconTitleButton icon="search" title={t(selectTitle)} onPress={onOpenCustomerSelectModal} />
      )}
      {customerId && (isLoadingCustomerBalance || hasBalance) ? (
        <View style={{ minHeight: 20, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 }}>
          {isLoadingCustomerBalance ? (
            <Skeleton width={180} height={16} />
          ) : (
            <>
              <AppText>{`${t('CUSTOMER_PREVIOUS_REMAINING')}:`}</AppText>
              <CurrencyText style={{ fontWeight: '700', color: balanceColour(customerRemainingBalance!) }}>
                {Math.abs(customerRemainingBalance!)}
              </CurrencyText>
            </>
          )}
        </View>
      ) : null}
    </View>
  );
});

/**
 * The amount is shown without its sign and under the same label either way, so the colour alone
 * tells debt from credit. Both 500 and -500 read as 500, the first in red, the second in the
 * success colour; 0 gets the minor colour.
 */
function balanceColour(balance: number): string {
  if (balance > 0) return preferencesStore.NEWCOLORS.errorRed;
  return balance < 0 ? successColour() : preferencesStore.NEWCOLORS.minor;
}

interface CustomerCardProps {
  customer: CustomerInfo;
  onPress: () => void;
}

const CustomerCard = observer(function CustomerCard({ customer, onPress }: CustomerCardProps) {
  // A customer of any type other than INDIVIDUAL gets the business icon.
  const { type, customerDisplayName, mobile, phone } = customer;
  const numbers = phoneNumbers(mobile, phone);
  // The arrow points to the end of the line, which is on the left in a right-to-left language.
  const isRightToLeft = wantsRightToLeft(userAccountStore.selectedLangDir);
  return (
    <Card onPress={onPress} style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 }}>
      <AppIcon name={type === 'INDIVIDUAL' ? 'client-individual' : 'client-business'} size={32} />
      <View style={{ flex: 1, gap: 4 }}>
        <AppText numberOfLines={1} style={{ fontSize: 14, lineHeight: 22, fontWeight: '700' }}>
          {customerDisplayName}
        </AppText>
        {numbers ? <AppText style={{ fontSize: 12 }}>{numbers}</AppText> : null}
      </View>
      <AppIcon name={isRightToLeft ? 'chevron-left' : 'chevron-right'} size={20} />
    </Card>
  );
});
