import { Fragment, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { openAddress } from '@/core/platform/openAddress';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { mayOpen, type CatalogRoutes } from '@/features/catalogue/catalogRoutes';
import { catalogAddress } from '@/features/catalogue/records/catalogAddress';
import { selectedCatalog } from '@/session/selectedCatalog';
import { shareMessage } from '@/ui/files/shareMessage';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { RetriedWebPage } from '@/ui/pages/frames/RetriedWebPage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { useOnReturn } from '@/ui/pages/useOnReturn';
import { AppText } from '@/ui/text/AppText';

const pages: { icon: IconName; title: TextKey; screen: keyof CatalogRoutes }[] = [
  { icon: 'catalog-grid', title: 'CATALOG_ITEMS', screen: 'CatalogItemsScreen' },
  { icon: 'catalog-article', title: 'CATALOG_PAGE_INFO', screen: 'CatalogInfoScreen' },
  { icon: 'catalog-pencil', title: 'CATALOG_PAGE_DESIGN', screen: 'CatalogAppearanceScreen' },
  { icon: 'catalog-setting', title: 'CATALOG_SETTINGS', screen: 'CatalogSettingsScreen' },
  { icon: 'catalog-box-left', title: 'SHIPPING_METHODS', screen: 'CatalogDeliveryMethodsScreen' },
];

/** The catalogue's home: the ways to its pages, and what customers see of it. */
export const CatalogDashboard = observer(function CatalogDashboard({
  setShowQrModal,
}: {
  setShowQrModal: (isVisible: boolean) => void;
}) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const [visit, setVisit] = useState(0);
  // Loads the page again, to show changes made elsewhere.
  useOnReturn(() => setVisit((before) => before + 1));
  const catalog = selectedCatalog();
  if (!catalog) return null;
  const address = catalogAddress(catalog);
  const ownPages = pages.filter(({ screen }) => mayOpen(screen));

  const actions = [
    { title: t('VIEW'), icon: 'link-open', onPress: () => openAddress(`${address}?app=true`) },
    { title: t('SHARE'), icon: 'share', onPress: () => shareMessage(address) },
    { title: t('QRCODE'), icon: 'qr-code', onPress: () => setShowQrModal(true) },
  ] as const;

  return (
    <View style={{ flex: 1, padding: 16 }}>
      <View style={{ flexDirection: 'row', marginBottom: ownPages.length > 0 ? 16 : 0 }}>
        {ownPages.map(({ icon, title, screen }) => (
          <Pressable
            key={screen}
            accessibilityRole="button"
            accessibilityLabel={t(title)}
            onPress={() => navigation.navigate('CatalogStack', { screen })}
            style={({ pressed }) => ({ flex: 1, alignItems: 'center', gap: 8, opacity: pressed ? 0.3 : 1 })}
          >
            <AppIcon name={icon} size={28} />
            <AppText numberOfLines={2} style={{ fontSize: 12, fontWeight: '500', textAlign: 'center' }}>
              {t(title)}
            </AppText>
          </Pressable>
        ))}
      </View>
      <View style={{ flex: 1, borderWidth: 1, borderColor: preferencesStore.NEWCOLORS.border }}>
        <RetriedWebPage key={visit} url={address} label={t('CATALOG_PREVIEW')} scale={0.25} style={{ flex: 1 }} />
        <View
          style={{
            position: 'absolute',
            bottom: 16,
            start: 16,
            flexDirection: 'row',
            alignItems: 'center',
            paddingHorizontal: 8,
            borderRadius: 24,
            backgroundColor: 'black',
          }}
        >
          {actions.map(({ title, icon, onPress }, index) => (
            <Fragment key={icon}>
              {index > 0 ? <View style={{ width: 1, height: 16, backgroundColor: 'white' }} /> : null}
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={title}
                onPress={() => void onPress()}
                style={({ pressed }) => ({
                  minHeight: 44,
                  flexDirection: 'row',
                  alignItems: 'center',
                  gap: 6,
                  paddingHorizontal: 12,
                  opacity: pressed ? 0.5 : 1,
                })}
              >
                <AppText style={{ fontSize: 12, color: 'white' }}>{title}</AppText>
                <SvgIcon name={icon} size={12} isWhite />
              </Pressable>
            </Fragment>
          ))}
        </View>
      </View>
    </View>
  );
});
