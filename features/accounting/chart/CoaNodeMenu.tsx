/*
 * Offers the actions that fit one node of the chart, judged by its level and its lock. Editing and
 * adding a child navigate to the route that coaLevels names for the level, and deleting is passed
 * to the parent, which asks first. Pinning is the one action carried out here: the menu stays open
 * and busy until the reply.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AccountingRoutes } from '@/features/accounting/accountingRoutes';
import { useToggleAccountSlugPin, useToggleDetailTypePin } from '@/features/accounting/shared/coaChanges';
import type { SelectedLevel } from '@/features/accounting/shared/coaTree';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { coaLevels, levelOf } from './coaLevels';

interface CoaNodeMenuProps {
  node: SelectedLevel;
  /** The financial year of the chart. */
  fyId: string;
  onClose: () => void;
  /** Asks whether the node is to be deleted. */
  onDelete: () => void;
}

/** What can be done with a node of the chart. Each node has a menu of its own, as a pin may still be on its way. */
export const CoaNodeMenu = observer(function CoaNodeMenu({ node, fyId, onClose, onDelete }: CoaNodeMenuProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<AccountingRoutes>>();
  const { selectedBusinessId } = businessStore;
  // Both pin hooks run on each render, as hooks must not depend on a condition; togglePin then
  // picks one by level.
  const pinDetailType = useToggleDetailTypePin(selectedBusinessId, fyId);
  const pinAccount = useToggleAccountSlugPin(selectedBusinessId, fyId);
  const { isBusy, run } = useBusy();
  const { apiSlug, slug, lock, pin } = node;
  const name = t(node.name);
  // Counted from the slug's parts: 'a/b/c' is level 2, which has a pin and can take a child.
  const level = levelOf(apiSlug);
  const { child, editRoute } = coaLevels[level];

  const togglePin = () =>
    run(async (isHere) => {
      try {
        await (level === 3 ? pinAccount : pinDetailType).mutateAsync({ apiSlug });
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        // The menu stays open after a failure, so the user can try again.
        return;
      }
      // Asked after the wait, since the user may have moved on by then, and onClose would close a
      // menu opened since for another node.
      if (isHere()) onClose();
    });

  // Entries that do not apply come out as false or undefined: levels 0 and 1 have no pin, accounts
  // have no child, and locked nodes cannot be deleted.
  return (
    <ActionSheet
      title={`${slug} - ${name}`}
      onClose={onClose}
      actions={[
        level >= 2 && {
          label: t(pin ? 'UNPIN' : 'PIN'),
          onPress: () => void togglePin(),
          isBusy,
          staysOpen: true,
        },
        { label: t('edit'), onPress: () => navigation.navigate(editRoute, { selectedLevel: node, fyId }) },
        child && {
          label: `${t(child.title)} ${name}`,
          onPress: () => navigation.navigate(child.route, { apiSlug, fyId }),
        },
        !lock && { label: t('delete'), isDangerous: true, onPress: onDelete },
      ]}
    />
  );
});
