/*
 * Works out from the route params where a new node belongs, and joins the shared form fields to
 * useNewNode, which holds the values and saves them.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AccountingRoutes } from '@/features/accounting/accountingRoutes';
import { FormPage } from '@/ui/pages/frames/FormPage';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { AccountNodeForm } from './AccountNodeForm';
import { coaLevels, levelOf } from './coaLevels';
import { useNewNode } from './useNewNode';

/**
 * Two names cover all four routes, as the second to the fourth take the same params.
 */
type Params = RouteProp<AccountingRoutes, 'CreateCoAFirstScreen' | 'CreateCoAFourthScreen'>['params'];

/** Adds a general type, or a node below the one that the route names. */
export default observer(function CreateNodeScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<AccountingRoutes>>();
  const params = useRoute().params as Params;
  const { apiSlug: parentSlug, fyId } = 'apiSlug' in params ? params : { apiSlug: '', fyId: params.selectedFY._id };
  // A new node lies one level below its parent: under 'a/b', level 1, it gets level 2. An empty
  // slug needs its own case, because levelOf('') is 0 and would make a general type level 1.
  const level = parentSlug ? levelOf(parentSlug) + 1 : 0;
  const { form, canSave, isBusy, submit } = useNewNode({
    level,
    parentSlug,
    fyId,
    // The parent and the name let the chart tab bring the new node into sight.
    onCreated: (name) =>
      navigation.navigate('CoATabNavigator', { screen: 'CoAChartTab', params: { added: { parentSlug, name } } }),
  });
  const { createTitle, nameLabel } = coaLevels[level];
  return (
    <FormPage title={t(createTitle)} saveTitle={t('create')} deactive={!canSave} isSaving={isBusy} onSave={submit}>
      {level === 0 ? <AppText style={{ fontSize: 12 }}>{t('OWN_GROUP_HINT')}</AppText> : null}
      <AccountNodeForm {...form} nameLabel={t(nameLabel)} isNameMarked={level !== 1} />
    </FormPage>
  );
});
