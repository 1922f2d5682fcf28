/*
 * Takes the address for the card and adds it to the parameters as `registerCardInfo`. The form,
 * its rules and its fields come from the shared card address code; the same `isRight` steers both
 * the button and the handler.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { CardAddressFields, PostalCodeField } from '@/features/banking/shared/cards/CardAddressFields';
import { cardAddressRules, type CardAddress } from '@/features/banking/shared/cards/cardAddress';
import { useRuledFields } from '@/ui/fields/useRuledFields';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { NewAccountStep } from './NewAccountStep';

/** The seventh step: where the bank sends the card. */
export default function NewAccountCardRequestScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  const { params } = useRoute<RouteProp<NewAccountRoutes, 'NewAccountCardRequestScreen'>>();
  // What the identity module knows of the address is filled in beforehand. A missing value becomes
  // an empty text, and the city and the province start empty.
  const { address, postalCode } = params.userInfo;
  const { form, field, isRight } = useRuledFields<CardAddress>(
    { address: address ?? '', postalCode: postalCode ?? '', city: '', province: '' },
    cardAddressRules,
  );

  const handleNext = () => {
    if (!isRight) return;
    // `activate` is set here and not asked of the customer; the four typed fields are laid beside
    // it.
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
      <CardAddressFields field={field} />
      <PostalCodeField field={field} />
    </NewAccountStep>
  );
}
