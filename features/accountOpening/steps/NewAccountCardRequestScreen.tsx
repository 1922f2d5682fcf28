import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { cardAddressErrors, cardAddressRules, type CardAddress } from '@/features/banking/shared/cards/cardAddress';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { useRuledFields } from '@/ui/fields/useRuledFields';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { NewAccountStep } from './NewAccountStep';

/** The seventh step: where the bank sends the card. */
export default function NewAccountCardRequestScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  const { params } = useRoute<RouteProp<NewAccountRoutes, 'NewAccountCardRequestScreen'>>();
  const { address = '', postalCode = '' } = params.userInfo;
  const { form, field, isRight } = useRuledFields<CardAddress>(
    { address, postalCode, city: '', province: '' },
    cardAddressRules,
  );
  const addressField = (name: keyof CardAddress) => ({ ...field(name), errorText: t(cardAddressErrors[name]) });

  const handleNext = () => {
    if (!isRight) return;
    navigation.navigate('NewAccountVerificationScreen', { ...params, registerCardInfo: { activate: true, ...form } });
  };
  return (
    <NewAccountStep
      step={7}
      heading={t('CARD_INFO_RECEIVE')}
      description={t('CARD_INFO_RECEIVE_DESCRIPTION')}
      isNextOff={!isRight}
      onNext={handleNext}
    >
      <FloatingLabelInput {...addressField('province')} placeholder={t('PROVINCE')} />
      <FloatingLabelInput {...addressField('city')} placeholder={t('city')} />
      <FloatingLabelInput
        {...addressField('address')}
        placeholder={t('CARD_RECEIVE_ADDRESS')}
        multiline
        numberOfLines={3}
      />
      <FloatingLabelInput
        {...addressField('postalCode')}
        placeholder={t('postalCode')}
        keyboardType="numeric"
        selectTextOnFocus
      />
    </NewAccountStep>
  );
}
