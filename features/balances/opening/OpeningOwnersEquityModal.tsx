/*
 * Lists the owners with the equity each has in the opening balance, for reading only. The amounts
 * are not stored with the owners but are worked out on each render from the voucher lines passed
 * in.
 */
import { View } from 'react-native';
import type { CompanyOwner } from '@/api/registers';
import type { VoucherItem } from '@/api/vouchers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Card } from '@/ui/cards/Card';
import { ListSheet } from '@/ui/dialogs/ListSheet';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { AppText } from '@/ui/text/AppText';
import { balanceOn, summaryOf } from './openingLines';

interface OpeningOwnersEquityModalProps {
  onClose: () => void;
  ownersList: readonly CompanyOwner[];
  /** The owners' lines. */
  openingOwners: readonly VoucherItem[];
}

/** What each owner has in the business as the year begins. */
export function OpeningOwnersEquityModal({ onClose, ownersList, openingOwners }: OpeningOwnersEquityModalProps) {
  const { t } = useTranslation();
  // Picks the lines whose accountSlug2 is the owner's account code, sums them up and takes the
  // balance on the credit side, where equity stands. Both codes are compared as text, so that 12
  // and '12' match. An owner may have several lines, which are summed together, or none, in which
  // case the summary is made from an empty list.
  const getOwnerEquity = ({ accCode }: CompanyOwner) =>
    balanceOn(
      'CREDIT',
      summaryOf(openingOwners.filter(({ accountSlug2 }) => String(accountSlug2) === String(accCode))),
    );
  return (
    <ListSheet label={t('OWNER_S_EQUITY')} onClose={onClose}>
      <List
        data={ownersList}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          <Card style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 }}>
            <AppText numberOfLines={1} style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>
              {item.customerDisplayName}
            </AppText>
            <View style={{ flexShrink: 1 }}>
              <CurrencyText isFitted style={{ fontSize: 14 }}>
                {getOwnerEquity(item)}
              </CurrencyText>
            </View>
          </Card>
        )}
        style={{ flex: 1 }}
        contentContainerStyle={{ flexGrow: 1, gap: 8, padding: 16, paddingTop: 4 }}
        emptyState={<EmptyList title={t('NO_OWNER_ACCOUNT')} />}
      />
    </ListSheet>
  );
}
