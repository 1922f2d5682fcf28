import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { getTransactionReasons, type TransactionReasonItem } from '@/api/bankTransfers';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { bankQuery } from '@/features/banking/shared/connection/bankQuery';
import { List } from '@/ui/lists/List';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface TransactionReasonListProps {
  selectedReason: { reasonCode?: string };
  handleSelectReason: (reason: TransactionReasonItem) => void;
}

/** What money may be sent for, as the bank says. It scrolls by itself. */
export const TransactionReasonList = observer(function TransactionReasonList({
  selectedReason,
  handleSelectReason,
}: TransactionReasonListProps) {
  const { border, minor, lightLandlingGreen } = preferencesStore.NEWCOLORS;
  const { data, isLoading, error, refetch } = useQuery({
    ...bankQuery(['reasons'], () => getTransactionReasons(businessStore.selectedBankDetailsObj.bankId)),
    select: (reply) => reply.data?.result?.transactionReasons ?? [],
  });
  return (
    <List
      data={data}
      extraData={selectedReason.reasonCode}
      keyExtractor={({ code }) => code}
      isLoading={isLoading}
      hasFailed={Boolean(error)}
      failure={error?.message}
      onRetry={() => void refetch()}
      renderItem={({ item }) => {
        const isChosen = item.code === selectedReason.reasonCode;
        return (
          <Pressable
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => handleSelectReason(item)}
            style={({ pressed }) => ({
              minHeight: 48,
              justifyContent: 'center',
              paddingHorizontal: 16,
              borderBottomWidth: 1,
              borderColor: border,
              backgroundColor: isChosen ? lightLandlingGreen : undefined,
              opacity: pressed ? 0.5 : 1,
            })}
          >
            <AppText style={{ fontSize: 14, color: isChosen ? Palette.neutralDarkest : minor }}>
              {item.description}
            </AppText>
          </Pressable>
        );
      }}
    />
  );
});
