import type { ReactNode } from 'react';
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from '@/app/platform/keyboard';
import { preferencesStore } from '@/app/stores/preferences';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { AppText } from '@/ui/AppText';
import { Palette } from '@/ui/Palette';
import type { AppNavigation } from '@/ui/pageNavigation';
import { ScreenFrame } from '@/ui/ScreenFrame';
import { TextButton } from '@/ui/TextButton';

interface AddBusinessPageProps {
  isFromModal: boolean | undefined;
  children: ReactNode;
  footer?: ReactNode;
}

/** Where the steps of adding a business lead when they end. */
export function useLeaveSteps(isFromModal: boolean | undefined) {
  const navigation = useNavigation<AppNavigation>();
  return () => navigation.navigate(isFromModal ? 'Tabs' : 'BusinessListScreen');
}

/** The frame of each step of adding a business. */
export const AddBusinessPage = observer(function AddBusinessPage({
  isFromModal,
  children,
  footer,
}: AddBusinessPageProps) {
  const { t } = useTranslation();
  const { landingGreen, bottomGreen, major, errorRed } = preferencesStore.NEWCOLORS;
  const leave = useLeaveSteps(isFromModal);
  return (
    <ScreenFrame>
      <LinearGradient colors={[landingGreen, bottomGreen]} style={StyleSheet.absoluteFill} />
      <View style={{ height: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 }}>
        <View style={{ flex: 1 }} />
        <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '700', color: Palette.neutralDarkest }}>
          {t('BUSINESS_CREATE')}
        </AppText>
        <View style={{ flex: 1, alignItems: 'flex-end' }}>
          <TextButton title={t('CANCEL')} titleStyle={{ color: errorRed }} onPress={leave} />
        </View>
      </View>
      <View
        style={{
          flex: 1,
          borderTopStartRadius: 24,
          borderTopEndRadius: 24,
          overflow: 'hidden',
          backgroundColor: major,
        }}
      >
        <KeyboardAwareScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ flexGrow: 1, padding: 16 }}
        >
          {children}
        </KeyboardAwareScrollView>
        {footer}
      </View>
    </ScreenFrame>
  );
});
