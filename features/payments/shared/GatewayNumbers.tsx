import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { PaymentGateway } from '@/api/payments';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

/** The numbers to which customers can pay, each under a line. */
export const GatewayNumbers = observer(function GatewayNumbers({ gateway }: { gateway: PaymentGateway }) {
  const { t } = useTranslation();
  const numbers = [
    [t('CARD'), gateway.cardNumber],
    [t('DEPOSIT'), gateway.accountNumber],
    [t('IBAN_NUMBER'), gateway.iban],
  ].filter(([, number]) => number);
  return numbers.map(([name, number]) => (
    <View
      key={name}
      style={{
        flexDirection: 'row',
        flexWrap: 'wrap',
        justifyContent: 'space-between',
        columnGap: 8,
        marginTop: 8,
        paddingTop: 8,
        borderTopWidth: 1,
        borderColor: preferencesStore.NEWCOLORS.border,
      }}
    >
      <AppText>{name}</AppText>
      <AppText>{leftToRightText(number)}</AppText>
    </View>
  ));
});
