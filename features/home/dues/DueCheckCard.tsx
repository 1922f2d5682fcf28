/*
 * Shows a cheque as a card that unfolds in place. Closed, it tells the amount, the issuing bank
 * and the status; open, it adds the branch and the dates, and an edit button for users who may
 * enter payments. The button leads to the cheque editor and hands it the whole record.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Check } from '@/api/checks';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { mayEnterPayments } from '@/features/figures/canBePaid';
import { IconButton } from '@/ui/buttons/IconButton';
import { displayDate } from '@/ui/dates/dates';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { AmountLine, DueCard } from './DueCard';

interface DueCheckCardProps {
  checkData: Check;
  navigation: AppNavigation;
}

/** A cheque, which a press opens for its further details and the way to its editor. */
export const DueCheckCard = observer(function DueCheckCard({ checkData, navigation }: DueCheckCardProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // Belongs to this one row, so several cheques can be open at once, and one that the list
  // unmounts comes back closed.
  const [isOpen, setIsOpen] = useState(false);
  // The status is also the key of its translation. An amount of zero is left out just like a
  // missing one.
  const { customerDisplayName, number, amount, issuerBank, issuerBranch, status } = checkData;
  // Called while rendering, so the observer notices a change of language and writes the dates
  // anew.
  const dateOf = (value?: number | null) => displayDate(value, userAccountStore.language);
  // Pairs without a value are skipped when drawn. The label serves as the key, so no two pairs may
  // share one.
  const details: [label: string, value?: string][] = [
    [t('issuerBranch'), issuerBranch],
    [t('dueDate'), dateOf(checkData.dueDate)],
    [t('receivedDate'), dateOf(checkData.receivedDate)],
    [t('sendToBankDate'), dateOf(checkData.sendToBankDate)],
  ];
  // The outer view is the frame that the edit button is placed in, 2 from the top and the end. The
  // header leaves 44 at its end under the same condition that shows the button; otherwise
  // undefined lets DueCard fall back to its 12.
  return (
    <View>
      <DueCard
        name={customerDisplayName}
        number={`#${number}`}
        icon="check-book"
        headerEnd={isOpen && mayEnterPayments() ? 44 : undefined}
        isOpen={isOpen}
        onPress={() => setIsOpen(!isOpen)}
      >
        {amount ? <AmountLine label={t('amount')} amount={amount} /> : null}
        {issuerBank ? <AppText>{`${t('issuerBank')}: ${issuerBank}`}</AppText> : null}
        {isOpen
          ? details.map(([label, value]) => (value ? <AppText key={label}>{`${label}: ${value}`}</AppText> : null))
          : null}
        {status ? (
          <AppText style={{ paddingTop: 8, borderTopWidth: 1, borderColor: NEWCOLORS.border }}>
            {`${t('status')}: ${t(status)}`}
          </AppText>
        ) : null}
      </DueCard>
      {isOpen && mayEnterPayments() ? (
        // Beside the card, not in it: a button can't hold another one.
        <View style={{ position: 'absolute', top: 2, end: 2 }}>
          <IconButton
            icon="edit-circle"
            size={14}
            ink={NEWCOLORS.grassGreen}
            label={t('edit')}
            onPress={() =>
              navigation.navigate('BookKeepingStack', { screen: 'EditCheckScreen', params: { checkData } })
            }
          />
        </View>
      ) : null}
    </View>
  );
});
