import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { AppText } from '@/ui/text/AppText';

interface TooBigCheckProps {
  kind: 'receipt' | 'payment';
  onPress: () => void;
}

/** Tells that a cheque is for more than a document still asks for, and leads to where it can be entered. */
export const TooBigCheck = observer(function TooBigCheck({ kind, onPress }: TooBigCheckProps) {
  const { t } = useTranslation();
  const isPayment = kind === 'payment';
  return (
    <View role="alert" style={{ gap: 12, marginTop: 12 }}>
      <AppText style={{ color: preferencesStore.NEWCOLORS.errorRed }}>
        {t(isPayment ? 'CHECK_PAYS_MORE_THAN_PURCHASE' : 'CHECK_PAYS_MORE_THAN_INVOICE')}
      </AppText>
      <SecondaryButton
        title={t(isPayment ? 'WEB_REGISTER_MONEY_PAYMENT' : 'WEB_REGISTER_MONEY_RECEIPT')}
        onPress={onPress}
      />
    </View>
  );
});
