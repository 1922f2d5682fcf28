/*
 * Lays out the figures of a report in one of two ways, depending on whether a text for an empty
 * list is given. Without it each figure has a card of its own; with it the figures share one card,
 * each under the heading and name of its leader. Both ways use the same row for label and value.
 * If the leaders are customers, pressing a name stores that leader, which opens the details dialog
 * until it is closed.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { CustomerDetailsModal } from '@/features/customers/shared/CustomerDetailsModal';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Card } from '@/ui/cards/Card';
import { figureText } from '@/ui/fields/typedAmount';
import { AppText } from '@/ui/text/AppText';
import type { ReportFigure } from './reportKinds';

interface ReportFiguresProps {
  figures: ReportFigure[];
  /** Given where the figures are those of leaders: then they share a card, which says so when there are none. */
  noData?: TextKey;
  /** Their names lead to what is known of them. */
  leadersAreCustomers?: boolean;
}

const strong = { fontSize: 14, fontWeight: '700' } as const;

/** The figures of a summary. */
export const ReportFigures = observer(function ReportFigures({
  figures,
  noData,
  leadersAreCustomers,
}: ReportFiguresProps) {
  // Doubles as the open state of the dialog: undefined means closed.
  const [customer, setCustomer] = useState<ReportFigure['leader']>();
  const { border } = preferencesStore.NEWCOLORS;
  // Cards are keyed by label, so labels must differ within a summary. An empty list shows nothing
  // at all here.
  if (!noData) {
    return figures.map((figure) => (
      <Card key={figure.label} style={{ padding: 16 }}>
        <FigureRow {...figure} />
      </Card>
    ));
  }
  if (figures.length === 0) {
    return (
      <Card style={{ padding: 24 }}>
        <AppText style={{ textAlign: 'center' }}>{t(noData)}</AppText>
      </Card>
    );
  }
  // A figure without a leader is skipped. The dividing line depends on the place in the whole
  // list, so only the figure at place 0 goes without one. Headings serve as keys and must differ
  // from each other.
  return (
    <Card style={{ paddingHorizontal: 16 }}>
      {figures.map(
        ({ leader, ...figure }, place) =>
          leader && (
            <View
              key={leader.heading}
              style={{ gap: 12, paddingVertical: 16, borderTopWidth: place ? 1 : 0, borderColor: border }}
            >
              <View style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 }}>
                <AppText style={{ flex: 1, ...strong }}>{t(leader.heading)}</AppText>
                {leadersAreCustomers ? (
                  <NamePill name={leader.title} onPress={() => setCustomer(leader)} />
                ) : (
                  <AppText style={{ maxWidth: '60%', fontSize: 14 }}>{leader.title}</AppText>
                )}
              </View>
              <FigureRow {...figure} />
            </View>
          ),
      )}
      {customer ? (
        <CustomerDetailsModal
          showCustomerDetails
          shouldLoadDetails
          selectedCustomer={{ customerId: customer.id, customerDisplayName: customer.title }}
          setShowCustomerDetails={(isShown) => !isShown && setCustomer(undefined)}
        />
      ) : null}
    </Card>
  );
});

/**
 * A figure is a number of things if it has a count, and money otherwise. The test is against
 * undefined, so a count of 0 is still shown as a count and doesn't fall through to the amount.
 */
const FigureRow = observer(function FigureRow({ label, amount, count }: ReportFigure) {
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 12 }}>
      <AppText style={{ flexShrink: 1, fontSize: 14 }}>{t(label)}</AppText>
      {count === undefined ? (
        <CurrencyText style={strong}>{amount}</CurrencyText>
      ) : (
        <AppText style={strong}>{figureText(count)}</AppText>
      )}
    </View>
  );
});

/**
 * The radius is half the minimum height, which makes the ends round for a name on one line. Longer
 * names are held to 60% of the row, so the heading beside them keeps its room.
 */
const NamePill = observer(function NamePill({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => ({
        maxWidth: '60%',
        minHeight: 44,
        justifyContent: 'center',
        paddingHorizontal: 16,
        paddingVertical: 4,
        borderWidth: 1,
        borderRadius: 22,
        borderColor: preferencesStore.NEWCOLORS.border,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <AppText style={{ fontSize: 14, fontWeight: '500' }}>{name}</AppText>
    </Pressable>
  );
});
