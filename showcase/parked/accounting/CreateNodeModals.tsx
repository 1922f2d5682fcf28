/*
 * Builds three sheets for adding a node to the chart of accounts from one factory. The level picks
 * the texts from `coaLevels` and goes to `useNewNode`, which supplies the form, the busy flag and
 * the submit action, and gets the closing callback as `onCreated`.
 */
import { View } from 'react-native';
import type { AccountSide } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AccountNodeForm } from '@/features/accounting/chart/AccountNodeForm';
import { coaLevels } from '@/features/accounting/chart/coaLevels';
import { useNewNode } from '@/features/accounting/chart/useNewNode';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CreateSheet } from '@/ui/dialogs/CreateSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Loading } from '@/ui/waiting/Loading';

interface CreateNodeModalProps {
  onModalClose: () => void;
  /** Leads to the node that takes the new one. */
  apiSlug: string;
  /** The side of that node, which the new one starts with. */
  debitCredit?: AccountSide;
  fyId: string;
}

/**
 * Call it at module level, as below: each call makes a new component type, so calling it during a
 * render would remount the sheet and lose what was typed. `level` indexes `coaLevels` and needs an
 * entry there. The cast just satisfies the key type of `t`; at run time the title is whatever the
 * table holds.
 */
const createNodeModal = (level: number, title = coaLevels[level].createTitle as 'CREATE_ACCOUNT_SLUG') =>
  whileOpen(function CreateNodeModal({ apiSlug, debitCredit, fyId, onModalClose }: CreateNodeModalProps) {
    const { t } = useTranslation();
    const { form, canSave, isBusy, submit } = useNewNode({
      level,
      parentSlug: apiSlug,
      fyId,
      debitCredit,
      onCreated: onModalClose,
    });
    return (
      <CreateSheet onClose={onModalClose} isBusy={isBusy} title={t(title)}>
        <AccountNodeForm {...form} isInSheet nameLabel={t(coaLevels[level].nameLabel)} />
        <View style={{ marginTop: 16 }}>
          {isBusy ? <Loading /> : <PrimaryButton title={t('create')} deactive={!canSave} onPress={submit} />}
        </View>
      </CreateSheet>
    );
  });

/*
 * Add a node below another one without leaving the screen that shows the chart.
 */
export const CreateSubsidiaryTypeModal = createNodeModal(1);
export const CreateDetailTypeModal = createNodeModal(2);
/**
 * Passes its title itself, so the default from `coaLevels[3].createTitle` is not evaluated, while
 * the name label still comes from that entry.
 */
export const CreateAccountSlugModal = createNodeModal(3, 'CREATE_ACCOUNT_SLUG');
