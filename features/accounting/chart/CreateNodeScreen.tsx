import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AccountingRoutes } from '@/features/accounting/accountingRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AccountNodeForm } from './AccountNodeForm';
import { coaLevels, levelOf } from './coaLevels';
import { NodeScreen } from './NodeScreen';
import { useNewNode } from './useNewNode';

type Params = RouteProp<AccountingRoutes, 'CreateCoAFirstScreen' | 'CreateCoAFourthScreen'>['params'];

/** Adds a general type, or a node below the one that the route names. */
export default observer(function CreateNodeScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<AccountingRoutes>>();
  const params = useRoute().params as Params;
  const { apiSlug: parentSlug, fyId } = 'apiSlug' in params ? params : { apiSlug: '', fyId: params.selectedFY._id };
  const level = parentSlug ? levelOf(parentSlug) + 1 : 0;
  const { form, ...saving } = useNewNode({
    level,
    parentSlug,
    fyId,
    onCreated: () => navigation.navigate('CoATabNavigator'),
  });
  const { createTitle, nameLabel } = coaLevels[level];
  return (
    <NodeScreen title={t(createTitle)} saveTitle={t('create')} {...saving}>
      <AccountNodeForm {...form} nameLabel={t(nameLabel)} isNameMarked={level !== 1} />
    </NodeScreen>
  );
});
