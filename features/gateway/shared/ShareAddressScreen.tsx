import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { shareMessage } from '@/ui/files/shareMessage';
import { EmptyList } from '@/ui/lists/EmptyList';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { useBusy } from '@/ui/waiting/useBusy';
import { AddressPanel } from './AddressPanel';

interface ShareAddressScreenProps {
  /** Of the page. */
  heading: string;
  /** Where customers pay; without one there is nothing to share. */
  address?: string;
  /** Stands before the title, such as "to pay to". */
  purpose: string;
  title: string;
  price?: number;
  /** Runs when the address is being shared. */
  onShare?: () => void;
}

/** A card that customers pay by, with the address for those who aren't here. */
export const ShareAddressScreen = observer(function ShareAddressScreen({
  heading,
  address,
  purpose,
  title,
  price,
  onShare,
}: ShareAddressScreenProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { isBusy, run } = useBusy();
  const handleShareLink = () =>
    run(async () => {
      onShare?.();
      await shareMessage(`${title}\n${address}`);
    });
  // The panel is light in both themes.
  const onPanel = { color: Palette.neutralDarkest, textAlign: 'center' } as const;
  return (
    <ScreenContainer
      navigation={navigation}
      title={heading}
      footer={
        address ? (
          <View style={{ padding: 16 }}>
            <PrimaryButton title={t('SHARE_LINK')} isLoading={isBusy} onPress={() => void handleShareLink()} />
          </View>
        ) : null
      }
    >
      {address ? (
        <AddressPanel address={address} title={title}>
          <Picture
            accessibilityLabel="Pelora"
            source={require('@/assets/images/logoName.svg')}
            contentFit="contain"
            style={{ width: 160, aspectRatio: 256 / 67 }}
          />
          {price ? (
            <RialAmountText style={[onPanel, { fontSize: 18, fontWeight: '900' }]}>{price}</RialAmountText>
          ) : null}
          <AppText style={onPanel}>{`${purpose}:`}</AppText>
          <AppText style={[onPanel, { fontSize: 16, fontWeight: '700' }]}>{title}</AppText>
        </AddressPanel>
      ) : (
        <EmptyList title={t('nothingToShow')} />
      )}
    </ScreenContainer>
  );
});
