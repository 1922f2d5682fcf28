import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { StepButtons, type StepButtonsProps } from '@/ui/pages/frames/StepButtons';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

interface PayingStepProps extends StepButtonsProps {
  /** Rials, shown above the buttons. */
  total?: number;
  /** What the close button does; it leads to the bank tab without this. */
  onClose?: () => void;
  /** The children scroll by themselves. */
  hasFlatlist?: boolean;
  children: ReactNode;
}

/** The frame of each step in which bills are paid. */
export const PayingStep = observer(function PayingStep({
  total,
  onClose,
  hasFlatlist,
  children,
  ...buttons
}: PayingStepProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('BILL_PAYMENT')}
      noBack
      hasSecondBtn
      secondBtnIcon="close-circle"
      secondBtnPress={onClose ?? (() => navigation.navigate('Tabs', { screen: 'BankStack' }))}
      hasFlatlist={hasFlatlist}
      footer={
        <View>
          {total === undefined ? null : (
            <View
              style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 8, padding: 16, paddingBottom: 0 }}
            >
              <AppText>{t('AMOUNT_TO_PAY')}</AppText>
              <CurrencyText currency={RIAL} style={{ fontSize: 14, fontWeight: '700' }}>
                {total}
              </CurrencyText>
            </View>
          )}
          <StepButtons {...buttons} />
        </View>
      }
    >
      {children}
    </ScreenContainer>
  );
});
