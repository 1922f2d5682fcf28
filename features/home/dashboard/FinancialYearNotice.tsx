import { useContext } from 'react';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AuthContext } from '@/session/AuthContext';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { isTodayOutsideFinancialYearRange } from './isTodayOutsideFinancialYearRange';
import { NoticeCard } from './NoticeCard';

/**
 * Warns managers and accountants if today lies outside the selected financial year, whose reports would miss new
 * documents.
 */
export const FinancialYearNotice = observer(function FinancialYearNotice({
  navigation,
}: {
  navigation: AppNavigation;
}) {
  const { t } = useTranslation();
  const { isConnecting } = useContext(AuthContext);
  const { isManagerOrAccountant, selectedBusinessData, selectedFYId } = businessStore;
  const year = selectedBusinessData?.accountingSetting?.financialYear?.find(({ _id }) => _id === selectedFYId);
  // Waits for the session check, as the stored years may be out of date.
  if (isConnecting || !isManagerOrAccountant || !year || !isTodayOutsideFinancialYearRange(year)) return null;
  return (
    <NoticeCard
      icon={<AppIcon name="financial-year" size={24} isBlack />}
      text={t('TODAY_OUTSIDE_FINANCIAL_YEAR')}
      action={t('CHOOSE_FINANCIAL_YEAR')}
      backgroundColor={Palette.warningLight}
      onPress={() => navigation.navigate('BookKeepingStack', { screen: 'FinancialYearsScreen' })}
    />
  );
});
