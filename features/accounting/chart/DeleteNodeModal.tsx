/*
 * Asks before a node of the chart is deleted and sends the request once the user agrees. The
 * question depends on the node's level and also lists the posting roles that currently resolve to
 * the node or to something below it. Those come from the posting health of the same business and
 * year.
 */
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useDeleteCoAItem } from '@/features/accounting/shared/coaChanges';
import { slugsOf, type SelectedLevel } from '@/features/accounting/shared/coaTree';
import { useCoaPostingHealth } from '@/features/accounting/shared/postingHealth';
import { friendlyRoleKey } from '@/features/accounting/shared/postingRoles';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { coaLevels, levelOf } from './coaLevels';

interface DeleteNodeModalProps {
  node: SelectedLevel;
  /** The financial year of the chart. */
  fyId: string;
  onClose: () => void;
}

/** Deletes a node of the chart, after a question, which stays when the server refuses. */
export const DeleteNodeModal = observer(function DeleteNodeModal({ node, fyId, onClose }: DeleteNodeModalProps) {
  const { t } = useTranslation();
  const { mutateAsync: deleteNode } = useDeleteCoAItem(businessStore.selectedBusinessId, fyId);
  const { isBusy, run } = useBusy();
  // Without an answer yet there are no roles, and the plain question is shown.
  const { roles = [] } = useCoaPostingHealth(businessStore.selectedBusinessId, fyId).data ?? {};
  /** What is entered here by default. */
  const led = roles.filter(({ ok, resolvedPath }) => {
    // The slash at the end keeps the comparison to whole slugs: 'a/b/' begins 'a/b/c/' and 'a/b/'
    // itself, but not 'a/bc/'.
    const path = resolvedPath && slugsOf(resolvedPath).join('/');
    return ok && `${path}/`.startsWith(`${node.apiSlug}/`);
  });
  const question = t(coaLevels[levelOf(node.apiSlug)].deleteAlert);

  const confirm = () =>
    run(async () => {
      // Parts below the node's own level stay undefined: 'a/b' fills only gtSlug and stSlug.
      const [gtSlug, stSlug, dtSlug, asSlug] = node.apiSlug.split('/');
      try {
        await deleteNode({ gtSlug, stSlug, dtSlug, asSlug });
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        // Returning before onClose is what keeps the question open after a failure.
        return;
      }
      onClose();
    });

  return (
    <ConfirmModal
      onModalClose={onClose}
      modalMessage={
        led.length
          ? [question, t('DELETES_DEFAULT_ACCOUNT'), ...led.map(({ role }) => `• ${t(friendlyRoleKey(role))}`)].join(
              '\n',
            )
          : question
      }
      actionButtonText={t('delete')}
      cancelButtonText={t('cancel')}
      isLoading={isBusy}
      handleConfirm={() => void confirm()}
    />
  );
});
