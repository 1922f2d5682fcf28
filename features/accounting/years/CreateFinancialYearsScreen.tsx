import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { Loading } from '@/ui/waiting/Loading';
import { NewYearFields } from './NewYearFields';
import { useNewYear } from './useNewYear';

/** Adds a financial year. The business goes on in the one where it is. */
export default observer(function CreateFinancialYearsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { year, change, chart, canCreate, isCreating, create } = useNewYear({ default: false }, navigation.goBack);
  const { isLoading } = chart;
  return (
    <ScreenContainer
      isHeld={isCreating}
      navigation={navigation}
      title={t('CREATE_FINANCIAL_YEAR')}
      noBack
      footer={
        isLoading ? null : (
          <View style={{ flexDirection: 'row', gap: 16, paddingHorizontal: 16, paddingVertical: 12 }}>
            <SecondaryButton
              title={t('cancel')}
              onPress={navigation.goBack}
              deactive={isCreating}
              style={{ flex: 1 }}
            />
            <PrimaryButton
              title={t('create')}
              onPress={create}
              deactive={!canCreate}
              isLoading={isCreating}
              style={{ flex: 1 }}
            />
          </View>
        )
      }
    >
      {isLoading ? <Loading /> : <NewYearFields year={year} change={change} chart={chart} />}
    </ScreenContainer>
  );
});
