import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { businessStore } from '@/app/stores/business';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { AppIcon } from '@/ui/AppIcon';
import { AppText } from '@/ui/AppText';
import type { AppNavigation } from '@/ui/pageNavigation';
import { Palette } from '@/ui/Palette';
import { isTodayOutsideFinancialYearRange } from '../helpers/isTodayOutsideFinancialYearRange';

/** Warns whoever keeps the books that today's documents would miss the selected financial year. */
export const FinancialYearNotice = observer(function FinancialYearNotice({
  navigation,
}: {
  navigation: AppNavigation;
}) {
  const { t } = useTranslation();
  const { role, selectedBusinessData, selectedFYId } = businessStore;
  const year = selectedBusinessData?.accountingSetting?.financialYear?.find(({ _id }) => _id === selectedFYId);
  if (role !== 'MANAGER' && role !== 'ACCOUNTANT') return null;
  if (!year || !isTodayOutsideFinancialYearRange(year)) return null;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.navigate('BookKeepingStack', { screen: 'FinancialYearsScreen' })}
      style={({ pressed }) => ({
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        marginHorizontal: 16,
        padding: 16,
        borderRadius: 20,
        backgroundColor: Palette.warningLight,
        opacity: pressed ? 0.7 : 1,
      })}
    >
      <AppIcon name="financial-year" size={24} isBlack />
      <View style={{ flex: 1, gap: 4 }}>
        <AppText style={{ fontSize: 12, color: Palette.neutralDarkest }}>{t('TODAY_OUTSIDE_FINANCIAL_YEAR')}</AppText>
        <AppText style={{ fontSize: 14, fontWeight: '700', color: Palette.neutralDarkest }}>
          {t('CHOOSE_FINANCIAL_YEAR')}
        </AppText>
      </View>
    </Pressable>
  );
});
