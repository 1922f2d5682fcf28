import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import type { Company } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { LabeledInput } from '@/ui/fields/LabeledInput';
import type { BusinessDetails } from './BusinessBasicInfoSection';
import { SectionHeading } from './SectionHeading';

type ContactField = 'address' | 'postalCode' | 'phone' | 'mobile' | 'taxId' | 'nationalId' | 'website';
type Networks = NonNullable<Company['socialNetworks']>;

/** The entry of one network, which the server may have named in other letters. */
const findNetwork = (networks: Networks, title: string) =>
  networks.find((network) => network.title?.toLowerCase() === title.toLowerCase());

function withLink(networks: Networks, title: string, link: string): Networks {
  const known = findNetwork(networks, title);
  if (!known) return [...networks, { title, link }];
  return networks.map((network) => (network === known ? { ...network, link } : network));
}

/** Where a business is found: its address and numbers, its identifiers, and its pages. */
export const BusinessContactSection = observer(function BusinessContactSection({
  businessDetails,
  setBusinessDetails,
}: BusinessDetails) {
  const { t } = useTranslation();
  const disabled = businessStore.role !== 'MANAGER';

  const field = (name: ContactField, placeholder: string) => ({
    disabled,
    placeholder,
    value: businessDetails[name],
    onChangeText: (text: string) => setBusinessDetails((details) => ({ ...details, [name]: text })),
  });

  const network = (title: string, placeholder: string) => ({
    disabled,
    placeholder,
    value: findNetwork(businessDetails.socialNetworks, title)?.link,
    onChangeText: (link: string) =>
      setBusinessDetails((details) => ({ ...details, socialNetworks: withLink(details.socialNetworks, title, link) })),
  });

  const page = {
    shouldBeLTR: true,
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    containerStyle: { marginTop: 16 },
  } as const;

  return (
    <View>
      <SectionHeading title={t('BUSINESS_INFORMATION')} />
      <FloatingLabelInput {...field('address', t('address'))} multiline numberOfLines={3} />
      <FloatingLabelInput {...field('postalCode', t('postalCode'))} keyboardType="numeric" />
      <FloatingLabelInput {...field('phone', t('phoneNumber'))} keyboardType="phone-pad" />
      <FloatingLabelInput {...field('mobile', t('mobileNumber'))} keyboardType="phone-pad" />
      <FloatingLabelInput {...field('taxId', t('taxId'))} />
      <FloatingLabelInput {...field('nationalId', t('BUSINESS_NATIONAL_ID'))} />
      <FloatingLabelInput {...field('website', t('website'))} keyboardType="email-address" autoCapitalize="none" />
      <LabeledInput {...network('Instagram', t('instagramUsername'))} {...page} prefix="instagram.com/" />
      <FloatingLabelInput {...network('WhatsApp', t('whatsappNumber'))} keyboardType="phone-pad" />
      <LabeledInput {...network('Telegram', t('telegramUsername'))} {...page} prefix="t.me/" />
      <LabeledInput {...network('Twitter', t('twitterUsername'))} {...page} prefix="x.com/" />
    </View>
  );
});
