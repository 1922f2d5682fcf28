/*
 * Edits an existing node at whichever level its slug gives. The form shows the node's own values
 * with the user's edits laid over them, and only those edits are sent with the slug. A failed save
 * leaves the page and its edits in place; a successful one returns to the chart if the user is
 * still here.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import type { AccountingRoutes } from '@/features/accounting/accountingRoutes';
import {
  useUpdateAccountSlug,
  useUpdateDetailType,
  useUpdateGeneralType,
  useUpdateSubsidiaryType,
} from '@/features/accounting/shared/coaChanges';
import { FormPage } from '@/ui/pages/frames/FormPage';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { AccountNodeForm, type NodeValues } from './AccountNodeForm';
import { coaLevels, levelOf } from './coaLevels';

/** Changes the name, the side and, of an account, the type. */
export default observer(function EditNodeScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<AccountingRoutes>>();
  // The edit routes all take the same params, so the type of the first serves for each of them.
  const { selectedLevel: node, fyId } = useRoute<RouteProp<AccountingRoutes, 'EditCoAFirstScreen'>>().params;
  const level = levelOf(node.apiSlug);
  const { selectedBusinessId } = businessStore;
  // All four hooks run on each render, and the level picks one result, so their order has to be
  // that of coaLevels. Level 2, for example, takes useUpdateDetailType.
  const { mutateAsync: update } = [
    useUpdateGeneralType(selectedBusinessId, fyId),
    useUpdateSubsidiaryType(selectedBusinessId, fyId),
    useUpdateDetailType(selectedBusinessId, fyId),
    useUpdateAccountSlug(selectedBusinessId, fyId),
  ][level];
  const { isBusy, run } = useBusy();
  /** Only what the user has touched. */
  const { formState: touched, updateFormState } = useFormState<Partial<NodeValues>>({});

  const shownName = t(node.name);
  // The default applies only to an untouched name. One that the user has emptied stays '' and
  // keeps the save button off.
  const { name = shownName, ...picked } = touched;
  // The name of a built-in account is a text key: sent back as it is shown, it would be lost in the other language.
  const changes = { ...picked, ...(name !== shownName && { name }) };
  // A name typed and then put back as it was is no change. A side that was picked counts as one
  // even if it equals the node's own.
  const hasChanged = Object.keys(changes).length > 0;

  const save = () =>
    run(async (isHere) => {
      try {
        await update({ apiSlug: node.apiSlug, ...changes });
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      if (isHere()) navigation.navigate('CoATabNavigator');
    });

  return (
    <FormPage
      title={t(coaLevels[level].editTitle)}
      saveTitle={t('save')}
      deactive={name === '' || (level !== 3 && !hasChanged)}
      isSaving={isBusy}
      onSave={() => void save()}
    >
      <AccountNodeForm
        nameLabel={t('name')}
        isNameMarked={level >= 2}
        values={{
          name,
          debitCredit: node.debitCredit,
          ...(level === 3 && { accountType: node.accountType ?? 'ACCOUNT' }),
          ...picked,
        }}
        onChange={updateFormState}
        isSideFixed={node.lock}
      />
    </FormPage>
  );
});
