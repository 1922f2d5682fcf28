import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { LayoutAnimation, View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AddressFields } from '@/features/customers/form/AddressFields';
import type { FormPartProps } from '@/features/customers/form/formSection';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/cards/Card';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';

/** Where invoices and goods go, which few need to write at once. */
export const AddressesCard = observer(function AddressesCard({ formState, updateFormState }: FormPartProps) {
  const { t } = useTranslation();
  const [isExpanded, setIsExpanded] = useState(false);
  const { billingAddress, shippingAddress } = formState;
  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsExpanded(!isExpanded);
  };
  return (
    <Card>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 10 }}>
        <SvgIcon name="location" size={20} />
        <Heading size={14} style={{ flex: 1 }}>
          {t('BILLING_N_SHIPPING')}
        </Heading>
        <IconButton
          icon={isExpanded ? 'minus-circle-mono' : 'plus-circle-mono'}
          label={t('BILLING_N_SHIPPING')}
          onPress={toggle}
        />
      </View>
      <View style={{ paddingHorizontal: 10, paddingBottom: 16 }}>
        {isExpanded ? (
          <>
            <AppText style={{ marginTop: 8, fontWeight: '700' }}>{t('billingAddress')}:</AppText>
            <AddressFields
              hasPhone
              address={billingAddress}
              onChange={(address) => updateFormState({ billingAddress: address })}
            />
            <View
              style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 16 }}
            >
              <AppText style={{ fontWeight: '700' }}>{t('shippingAddress')}:</AppText>
              <TextButton
                title={t('copyBilling')}
                titleStyle={{ textDecorationLine: 'underline' }}
                onPress={() => updateFormState({ shippingAddress: billingAddress })}
              />
            </View>
            <AddressFields
              hasPhone
              address={shippingAddress}
              onChange={(address) => updateFormState({ shippingAddress: address })}
            />
          </>
        ) : (
          <AppText style={{ marginTop: 8, textAlign: 'center' }}>{t('CHOOSE_PLUS_ADD_ADDRESS')}</AppText>
        )}
      </View>
    </Card>
  );
});
