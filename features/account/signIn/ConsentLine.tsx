/*
 * Builds a sentence of translated words and underlined links that open pages of the website
 * outside the app. The build flag decides between one link to the rules and three separate texts.
 */
import { observer } from 'mobx-react-lite';
import { Linking } from 'react-native';
import { BuildFlags } from '@/core/buildFlags';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppText } from '@/ui/text/AppText';

/** What the user agrees to by signing in, with links to the texts. */
export const ConsentLine = observer(function ConsentLine() {
  const { t } = useTranslation();
  const { websiteUrl, NEWCOLORS } = preferencesStore;
  // `page` starts with a slash because it is put straight behind `websiteUrl`. If the device can't
  // open the address, the rejection is swallowed and the tap does nothing.
  const link = (title: string, page: string) => (
    <AppText
      accessibilityRole="link"
      onPress={() => void Linking.openURL(`${websiteUrl}${page}`).catch(() => undefined)}
      style={{ fontSize: 12, fontWeight: '500', textDecorationLine: 'underline' }}
    >
      {title}
    </AppText>
  );
  return (
    <AppText style={{ marginTop: 12, fontSize: 12, lineHeight: 20, textAlign: 'center', color: NEWCOLORS.darkGray }}>
      {t('BY_SINGING_UP_YOU_AGREE')}{' '}
      {BuildFlags.isPersianVersion ? (
        link(t('RULES_N_TOS'), '/rules')
      ) : (
        <>
          {link(t('privacyPolicy'), '/privacy-policy')}, {link(t('termsOfService'), '/terms-of-service/')} {t('and')}{' '}
          {link(t('permissionDisclosure'), '/permission-disclosure/')}.
        </>
      )}
    </AppText>
  );
});
