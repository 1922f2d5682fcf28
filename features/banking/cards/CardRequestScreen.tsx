import { useState } from 'react';
import { useFocusEffect, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BankingRoutes } from '@/features/banking/bankingRoutes';
import { orderCard } from '@/features/banking/shared/cards/cardOrders';
import { useBankOrder } from '@/features/banking/shared/orders/useBankOrder';
import { usePreviousAddresses } from '@/features/banking/shared/cards/usePreviousAddresses';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { OptionTile } from '@/ui/choices/OptionTile';
import { FormPage } from '@/ui/pages/frames/FormPage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { AppText } from '@/ui/text/AppText';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { useOrderNotice } from './useOrderNotice';
import { canRequest, requestRules, wholeAddress, type RequestForm } from './requestRules';

const errorTexts: Partial<Record<keyof RequestForm, TextKey>> = {
  postalCode: 'ENTER_VALID_POSTAL_CODE_WITH_EN_NUMBERS',
  province: 'ADDRESS_SHOULD_NOT_CONTAIN_SPECIAL_CHARACTERS',
  city: 'ADDRESS_SHOULD_NOT_CONTAIN_SPECIAL_CHARACTERS',
  address: 'ADDRESS_SHOULD_NOT_CONTAIN_SPECIAL_CHARACTERS',
};

const numeric = { keyboardType: 'numeric', selectTextOnFocus: true } as const;

/** Orders a card for a deposit that has none. */
export default observer(function CardRequestScreen() {
  useFocusEffect(allowAndroidShare);
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { depositData } = useRoute<RouteProp<BankingRoutes, 'CardRequestScreen'>>().params;
  const [form, setForm] = useState<RequestForm>({ mobile: '', postalCode: '', province: '', city: '', address: '' });
  const [focused, setFocused] = useState<keyof RequestForm>();
  const [chosenAddress, setChosenAddress] = useState<number>();
  const { notice, tellOrder } = useOrderNotice(t('REQUEST_CARD'), t('CARD_REQUEST_REGISTERED'));
  const { addresses, isLoading } = usePreviousAddresses();
  const { isBusy, order } = useBankOrder();

  const write = (name: keyof RequestForm, text: string) => setForm((current) => ({ ...current, [name]: text }));
  const field = (name: keyof RequestForm) => ({
    value: form[name],
    onChangeText: (text: string) => write(name, text),
    onFocus: () => setFocused(name),
    onBlur: () => setFocused((current) => (current === name ? undefined : current)),
    // While somebody is writing, nothing is wrong yet.
    hasError: focused !== name && form[name] !== '' && !requestRules[name](form[name]),
    errorText: t(errorTexts[name]),
    required: true,
    autoCorrect: false,
    autoComplete: 'off' as const,
  });

  const handleRequestCard = () => {
    if (!depositData.depositNumber || !depositData.referenceCif || !canRequest(form)) return;
    order(
      () => orderCard(depositData, wholeAddress(form), form.postalCode),
      (_reply, isHere) => tellOrder(isHere),
    );
  };

  return (
    <FormPage
      title={t('REQUEST_CARD')}
      noBack
      onCancel={() => navigation.navigate('Tabs', { screen: 'BankStack' })}
      onSave={handleRequestCard}
      saveTitle={t('SUBMIT_REQUEST')}
      isSaving={isBusy}
      deactive={!canRequest(form)}
    >
      <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '700' }}>
        {t('SELECT_ADDRESS')}
      </AppText>
      <AppText style={{ marginTop: 8 }}>{t('SELECT_ADDRESS_DESCRIPTION')}</AppText>
      <FloatingLabelInput {...field('mobile')} {...numeric} placeholder={t('mobile')} />
      <FloatingLabelInput {...field('postalCode')} {...numeric} placeholder={t('postalCode')} />
      {isLoading ? (
        <Skeleton width="100%" height={123} style={{ marginTop: 16 }} />
      ) : (
        <>
          <FloatingLabelInput {...field('province')} placeholder={t('PROVINCE')} />
          <FloatingLabelInput {...field('city')} placeholder={t('city')} />
          <FloatingLabelInput
            {...field('address')}
            placeholder={t('CARD_RECEIVE_ADDRESS')}
            multiline
            numberOfLines={3}
          />
        </>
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
