import { useEffect, useState } from 'react';
import { useFocusEffect, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BankingRoutes } from '@/features/banking/bankingRoutes';
import { CardAddressFields, PostalCodeField } from '@/features/banking/shared/cards/CardAddressFields';
import { cardAddressRules, joinAddress } from '@/features/banking/shared/cards/cardAddress';
import { newCardSubject, orderCard } from '@/features/banking/shared/cards/cardOrders';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import { useBankOrder } from '@/features/banking/shared/orders/useBankOrder';
import { usePreviousAddresses } from '@/features/banking/shared/cards/usePreviousAddresses';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { useRuledFields } from '@/ui/fields/useRuledFields';
import { OptionTile } from '@/ui/choices/OptionTile';
import { FormPage } from '@/ui/pages/frames/FormPage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { useOrderNotice } from './useOrderNotice';

const start = { mobile: '', postalCode: '', province: '', city: '', address: '' };
const rules = { ...cardAddressRules, mobile: (text: string) => text.length === 11 };

/** Orders a card for a deposit that has none. */
export default observer(function CardRequestScreen() {
  useFocusEffect(allowAndroidShare);
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { depositData } = useRoute<RouteProp<BankingRoutes, 'CardRequestScreen'>>().params;
  const [kept, keep] = useStepInput('REQUEST_CARD', 1, start);
  const { form, write, field, isRight } = useRuledFields(kept, rules);
  useEffect(() => keep(form), [form, keep]);
  const [chosenAddress, setChosenAddress] = useState<number>();
  const { notice, showNotice } = useOrderNotice(t('REQUEST_CARD'), t('CARD_REQUEST_REGISTERED'));
  const { addresses, isLoading } = usePreviousAddresses();
  const { isBusy, order } = useBankOrder({ subject: newCardSubject(depositData) });

  const handleRequestCard = () => {
    if (!depositData.depositNumber || !depositData.referenceCif || !isRight) return;
    order(() => orderCard(depositData, `${joinAddress(form)} - ${form.mobile}`, form.postalCode), showNotice);
  };

  return (
    <FormPage
      title={t('REQUEST_CARD')}
      noBack
      onCancel={() => navigation.navigate('Tabs', { screen: 'BankStack' })}
      onSave={handleRequestCard}
      saveTitle={t('SUBMIT_REQUEST')}
      isSaving={isBusy}
      deactive={!isRight}
    >
      <Heading>{t('SELECT_ADDRESS')}</Heading>
      <AppText style={{ marginTop: 8 }}>{t('SELECT_ADDRESS_DESCRIPTION')}</AppText>
      <FloatingLabelInput {...field('mobile')} keyboardType="numeric" selectTextOnFocus placeholder={t('mobile')} />
      <PostalCodeField field={field} />
      {isLoading ? (
        <Skeleton width="100%" height={123} style={{ marginTop: 16 }} />
      ) : (
        <CardAddressFields field={field} />
      )}
      {addresses.length > 0 ? (
        <View accessibilityRole="radiogroup" style={{ gap: 8, marginTop: 24 }}>
          <AppText style={{ fontSize: 14, fontWeight: '700' }}>{t('YOUR_PREVIOUS_ADDRESSES')}</AppText>
          {addresses.map((address, index) => (
            <OptionTile
              key={index}
              isChosen={chosenAddress === index}
              onPress={() => {
                setChosenAddress(index);
                write('address', address);
              }}
            >
              <AppText>{address}</AppText>
            </OptionTile>
          ))}
        </View>
      ) : null}
      {notice}
    </FormPage>
  );
});
