import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useFeatureFlag } from '@/core/flags';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { calculateTransactionFee, isMethodActive } from '@/features/transfers/shared/draftMethod';
import { transferMethods, type TransferMethod } from '@/features/transfers/shared/transferMethods';
import { rialText } from '@/ui/amounts/RialAmountText';
import { OptionTile } from '@/ui/choices/OptionTile';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';

interface MethodTileProps {
  method: TransferMethod;
  isChosen: boolean;
  onChoose: () => void;
}

/** One way to another bank, with its fee if it carries the amount. */
export const MethodTile = observer(function MethodTile({ method, isChosen, onChoose }: MethodTileProps) {
  const { t } = useTranslation();
  const { flag, description } = transferMethods[method];
  const isSwitchedOff = useFeatureFlag(flag);
  const isActive = isMethodActive(method);
  const press = () => (isSwitchedOff ? ToastItAlert(t('THIS_FEATURE_IS_NOT_AVAILABLE_RIGHT_NOW')) : onChoose());
  return (
    <OptionTile isChosen={isChosen} isOff={!isActive || isSwitchedOff} onPress={isActive ? press : undefined}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <AppIcon name="bank-transfer" size={24} />
        <View style={{ flex: 1, gap: 4 }}>
          <AppText style={{ fontSize: 14, fontWeight: '700' }}>{t(method)}</AppText>
          <AppText style={{ fontSize: 12 }}>{t(description)}</AppText>
          {isActive ? (
            <AppText style={{ fontSize: 12 }}>
              {`${t('TRANSACTION_FEE')}: ${rialText(calculateTransactionFee(method))}`}
            </AppText>
          ) : null}
        </View>
      </View>
    </OptionTile>
  );
});
