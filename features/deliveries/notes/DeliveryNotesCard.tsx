import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DeliveryNote } from '@/api/deliveryNotes';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { InvoiceCardHead } from '@/features/documents/InvoiceCardParts';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Line } from '@/ui/cards/Line';
import { Panel } from '@/ui/cards/Panel';
import { figureText } from '@/ui/fields/typedAmount';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { noteFigures } from './noteFigures';

interface DeliveryNotesCardProps {
  note: DeliveryNote;
  navigation: AppNavigation;
}

/** A delivery in a list: who gets it, how much of the lines it holds, and what that is worth. */
export const DeliveryNotesCard = observer(function DeliveryNotesCard({ note, navigation }: DeliveryNotesCardProps) {
  const { t } = useTranslation();
  const { neutralDarker } = preferencesStore.NEWCOLORS;
  const { delivered, ordered, packagePrice } = noteFigures(note.submittedItems);
  return (
    <Panel
      onPress={() =>
        navigation.navigate('DeliveryNoteStack', { screen: 'DeliveryNoteDetailsScreen', params: { noteData: note } })
      }
      style={{ gap: 10 }}
    >
      <InvoiceCardHead icon="delivery-note" iconBox={53} name={note.customerInfo?.customerDisplayName}>
        <AppText style={{ fontSize: 12, color: neutralDarker }}>{note.referenceNumber}</AppText>
        <AppText style={{ marginStart: 'auto', fontSize: 12 }}>
          {delivered && ordered
            ? `${figureText(delivered)} ${t('OF')} ${figureText(ordered)} ${t('WAS_DELIVERED')}`
            : ''}
        </AppText>
      </InvoiceCardHead>
      {packagePrice ? (
        <>
          <Line />
          <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 }}>
            <AppText>{t('TOTAL_PACKAGE_PRICE')}</AppText>
            <CurrencyText style={{ fontSize: 14, fontWeight: '700' }}>{packagePrice}</CurrencyText>
          </View>
        </>
      ) : null}
    </Panel>
  );
});
